import { NO_END } from './limits';
import type { RoomItem } from './roomTable';

/** Why no room suits: too little gold for every room, too much for every room, or it falls between rooms. */
export const NoRoom = { tooPoor: -1, tooRich: 1, between: -2 } as const;
export type NoRoom = (typeof NoRoom)[keyof typeof NoRoom];

/** Above every real amount, so that an empty list is too dear for everybody. */
const DEAREST = 999_999_999;

const upperEnd = ({ qsMaxScore }: RoomItem): number => (qsMaxScore === NO_END ? Infinity : qsMaxScore);

/** The room with the lowest entry; of equal ones the first. */
export const cheapest = (rooms: RoomItem[]): RoomItem | undefined =>
  rooms.reduce<RoomItem | undefined>(
    (best, room) => (best && best.qsMinScore <= room.qsMinScore ? best : room),
    undefined,
  );

/** The cheapest room for which the gold is neither too little nor too much. */
export function recommend(rooms: RoomItem[], gold: number): RoomItem | NoRoom {
  const room = cheapest(rooms.filter(item => item.qsMinScore <= gold && gold <= upperEnd(item)));
  if (room) return room;
  if (gold < Math.min(DEAREST, ...rooms.map(item => item.qsMinScore))) return NoRoom.tooPoor;
  return gold > Math.max(0, ...rooms.map(upperEnd)) ? NoRoom.tooRich : NoRoom.between;
}
