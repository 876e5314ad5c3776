import * as read from '#framework/format/read';
import { readLocalDataByNumid, saveLocalDataByNumid } from '#framework/util/playerRecords';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import type { Side } from './side';

const readCounts = read.partial({
  date: read.text,
  /** Hands of the day, since the last move up. */
  gameNum: read.number,
  /** Hands since the advice was last declined. */
  unSelectNum: read.number,
  /** The threshold of the last advice that was taken. */
  lastScoreLimit: read.number,
});

/** What the device remembers of a player in one room. */
export type HandCounts = read.Read<typeof readCounts>;

const keyOf = (side: Side): string =>
  `UPORDOWNUSERDATA${side.roomId()}${RoomData.getJoinRoomData().hardware_flag ?? 0}`;

const isKept = (side: Side): boolean => side.countsWithoutSeat || !!side.seat();

function today(): string {
  const now = new Date();
  return `${now.getFullYear()}/${now.getMonth()}/${now.getDate()}`;
}

/** Empty until something has been stored today. */
export function handCounts(side: Side): HandCounts {
  const stored = readCounts(isKept(side) && readLocalDataByNumid(UserData.numid, keyOf(side)));
  return stored.date === today() ? stored : {};
}

/** The other counts keep their stored values, also those of an earlier day. */
export function storeCounts(side: Side, counts: HandCounts): void {
  if (isKept(side)) saveLocalDataByNumid(UserData.numid, keyOf(side), { ...counts, date: today() });
}

/** In this order only `gameNum` begins anew each day: storing it makes the rest of the record today's. */
export function countHand(side: Side): void {
  for (const count of ['gameNum', 'unSelectNum'] as const)
    storeCounts(side, { [count]: (handCounts(side)[count] ?? 0) + 1 });
}
