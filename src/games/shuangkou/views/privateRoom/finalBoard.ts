import { roomNumber } from '../../model/controllers/roomNumber';
import type { PlayerData } from '../../model/table/PlayerData';
import { SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { signed } from '../result/endKinds';
import { type Tally, tallyOf } from './tally';

export interface BoardEntry extends Tally {
  player: PlayerData;
  isHost: boolean;
  /** All who share the highest total are. */
  isBigWinner: boolean;
}

/** By server seat; nothing for an empty one. */
export function finalBoard(): (BoardEntry | undefined)[] {
  const { boxRecordList } = TableData;
  const players = SEATS.map(seat => TableData.getPlayerBySeat(seat));
  const tally = ({ numid }: PlayerData) => tallyOf(numid, boxRecordList?.boxRecord ?? []);
  const highest = Math.max(...players.flatMap(player => (player ? tally(player).total : [])));
  return players.map(
    player =>
      player && {
        ...tally(player),
        player,
        isHost: TableData.isHost(player),
        isBigWinner: tally(player).total === highest,
      },
  );
}

/** The board as a text to paste into a chat. */
export function recordText(board: readonly (BoardEntry | undefined)[], now: Date): string {
  const lines = [
    '游戏：双扣',
    `局数：${TableData.boxRecordList?.nCurRound ?? 0}局`,
    `房号：${roomNumber()}`,
    `时间：${now.toLocaleString('zh-CN', { hourCycle: 'h23' })}`,
    ...board.flatMap(entry =>
      entry ? `${entry.player.nickname}(ID:${entry.player.numid})${signed(entry.total)}` : [],
    ),
  ];
  return `${lines.join('\n')}\n`;
}
