import { numberTozh } from '#framework/format/chineseNumbers';
import { NO_END } from '#session/rooms/limits';
import { listsRoom, numberOf, type RoomItem } from '#session/rooms/roomTable';

/** Whether two rows mean one room: of the same game and level, with a server in common. */
export const isSameRoom = (a: RoomItem, b: RoomItem): boolean =>
  numberOf(a.gameId) === numberOf(b.gameId) &&
  a.vrRoomLv === b.vrRoomLv &&
  !!a.roomId?.some(id => listsRoom(b, id));

export const baseText = ({ base, float }: RoomItem): string => `${base ?? ''}${float === 1 ? '以上' : ''}`;

/** The gold with which a player may enter. */
export function entryText({ minscore, maxscore }: RoomItem): string {
  if (maxscore === NO_END) return `${numberTozh(minscore)}以上`;
  return maxscore ? `${numberTozh(minscore)}-${numberTozh(maxscore)}` : '';
}

/** The players who are online, and as many more from the span as make the room look lively. */
export function shownPlayers(online: unknown, [from = 0, to = 0]: number[] = []): number {
  const more = to > from ? from + (Math.floor(10_000 * Math.random()) % (to - from)) : 0;
  return (Number(online) || 0) + more;
}
