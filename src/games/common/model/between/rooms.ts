import { RoomData } from '#session/rooms/index';
import { NO_END } from '#session/rooms/limits';
import type { RoomItem } from '#session/rooms/roomTable';
import type { Side } from './side';

export const currentRoom = (side: Side): RoomItem | undefined =>
  RoomData.getCurRoomData(side.playerGameId(), side.roomId()) ?? undefined;

export const roomsOf = (side: Side): RoomItem[] =>
  RoomData.getRoomInfo().info?.[side.playerGameId()]?.data ?? [];

/** How gold stands to the limits of a room. Both limits still fit. */
export function checkSrToStart(room: RoomItem | undefined, gold: number): 'tooPoor' | 'fits' | 'tooRich' {
  if (room && gold < room.minscore) return 'tooPoor';
  return room && room.maxscore !== NO_END && gold > room.maxscore ? 'tooRich' : 'fits';
}

/** The first of those that the gold fits and that ask for most. One that asks for nothing is never chosen. */
function dearest(rooms: RoomItem[], gold: number): RoomItem | undefined {
  const fitting = rooms.filter(room => room.minscore > 0 && checkSrToStart(room, gold) === 'fits');
  return fitting.sort((a, b) => b.minscore - a.minscore)[0];
}

/** The room to advise, of any group. */
export const higherRoom = (rooms: RoomItem[], here: RoomItem, gold: number): RoomItem | undefined =>
  dearest(
    rooms.filter(({ upDownLv = 0 }) => upDownLv > Number(here.upDownLv)),
    gold,
  );

/** The room to move to: of the same group, and if possible of another level, or with `server` of this one. */
export function suitableRoom(
  rooms: RoomItem[],
  here: RoomItem,
  gold: number,
  server?: number,
): RoomItem | undefined {
  const group = rooms.filter(room => room.group === here.group);
  const others = group.filter(({ upDownLv }) => upDownLv === undefined || upDownLv !== here.upDownLv);
  const alike = group.filter(
    ({ upDownLv, roomId }) => upDownLv && upDownLv === here.upDownLv && roomId.some(id => id === server),
  );
  return dearest(alike, gold) ?? dearest(others, gold) ?? dearest(group, gold);
}
