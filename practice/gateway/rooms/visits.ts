import type { Player } from '../Player';
import { passingStateOf } from '../stateOf';
import type { Rooms } from './Rooms';
import type { Room } from './roomTable';
import type { Table } from './Table';

/** The room that the player has entered, and what he wants of the private table that he opens next. */
export const visitOf = passingStateOf((_: Player) => ({
  room: undefined as Room | undefined,
  server: 0,
  password: '',
  rule: '',
}));

/** Frees the player's seat. False when his game needs him. */
export function standUp(player: Player, rooms: Rooms, isForced = false): boolean {
  const mayGo = rooms.tableOf(player)?.play?.release(player, isForced) ?? true;
  if (mayGo) rooms.leave(player);
  return mayGo;
}

/** A new table in the player's room, with computers in the other seats. */
export function openWithComputers(player: Player): Table | undefined {
  const { room, server } = visitOf(player);
  const table = room && player.world.rooms.open(room, server, player);
  table?.fill();
  return table;
}
