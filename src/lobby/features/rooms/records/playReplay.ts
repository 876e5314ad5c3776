import type { Component } from '#engine';
import { playClick } from '#lobby/base/data/soundConfig';
import type { BoxRoomRecord, GoldRecord, Replay } from '#session/rooms/gameRecords';

/** Has the lobby show a recorded game at its table. Those of a private table have a number. */
export function playReplay(
  row: Component,
  file: Replay | null | undefined,
  record: GoldRecord | BoxRoomRecord | null,
  round?: number,
): void {
  playClick();
  if (record) row.emit('hall', 'playFupan', file ?? null, record, round);
}
