import type { Component } from '#engine';
import { playClick } from '../../data/soundConfig';
import { comingSoon, replays } from '../../later';
import type { BoxRoomRecord, GoldRecord, Replay } from './gameRecords';

/** Has the lobby show a recorded game at its table. Those of a private table have a number. */
export function playReplay(
  row: Component,
  file: Replay | null | undefined,
  record: GoldRecord | BoxRoomRecord | null,
  round?: number,
): void {
  playClick();
  if (replays.canBeShown()) row.emit('hall', 'playFupan', file, record, round);
  else comingSoon();
}
