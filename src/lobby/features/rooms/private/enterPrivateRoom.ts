import type { Component } from '#engine';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { type BoxRoomJoin, RoomData } from '#session/rooms/roomData';
import type { RoomItem } from '#session/rooms/roomTable';

/** The live table's room of a kind. The player is told when there is none. */
export function findPrivateRoom(kind: number): RoomItem | null {
  const room = RoomData.getRoomInfo().Friend?.[kind];
  if (!room) showMessage('该房间不存在!');
  return room ?? null;
}

/** Notes how to join, for the join and for the table's screen, and has the lobby enter the room. */
export function enterPrivateRoom(view: Component, room: RoomItem, join: BoxRoomJoin): void {
  RoomData.setPassword(join.tablepwd);
  RoomData.setBoxRoomJoinInfo(join);
  view.emit('hall', 'enterGame', room);
}
