import { Format } from '#framework/format/format';
import { storedRecord, storeRecord } from '#framework/util/jsonRecord';
import { UserData } from '#session/userData';
import { perSeat } from '../config/seats';
import type { GLProtocol2 as GL } from '../messages/GLProtocol2';
import { boxRoomCode, type RoomRule } from '../table/room';
import { totalsOf } from '../table/scoreSheet';
import { TableData2 } from '../table/TableData2';

const MOST_ENTRIES = 30;

function append(prefix: string, entry: object): void {
  const key = prefix + UserData.numid;
  const stored = storedRecord(key)?.record;
  const earlier = Array.isArray(stored) ? stored : [];
  const dated = { ...entry, game_name: 'Tupalo', date: Format.date(Date.now(), 'YYYY-MM-DD hh:mm:ss') };
  try {
    storeRecord(key, { record: [...earlier, dated].slice(-MOST_ENTRIES) });
  } catch (error) {
    console.warn(`${key} was not stored`, error);
  }
}

export function recordGameResult({ nWinLost }: GL.msgResult): void {
  const score = nWinLost[TableData2.getSelfSeat()];
  const wonOrNot = score > 0 ? 1 : -1;
  const rlt = nWinLost.some(amount => amount !== 0) ? wonOrNot : 0;
  append('user_normal_record_', { room_type: TableData2.getJokerType(), score, rlt });
}

export function recordBoxGameResult(rule: RoomRule, games: GL.msgGameTimeInfo): void {
  append('user_box_record_', {
    rule,
    room_code: boxRoomCode(rule),
    seat: TableData2.getSelfSeat(),
    winlost: games,
    user_info: perSeat(seat => ({
      name: games.username[seat],
      url: TableData2.getPlayerURL(seat),
      score: totalsOf(games)[seat],
    })),
  });
}
