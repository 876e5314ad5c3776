import type { Player } from '../Player';
import { stateOf } from '../stateOf';
import type { Rooms } from './Rooms';
import type { Room } from './roomTable';

/** The room that the player has entered, and what he wants of the private table that he opens next. */
export const visitOf = stateOf((_: Player) => ({
  room: undefined as Room | undefined,
  server: 0,
  password: '',
  rule: '',
}));

/** Frees the player's seat. False when his game needs him, and he isn't made to go. */
export function standUp(player: Player, rooms: Rooms, isForced = false): boolean {
  const mayGo = (rooms.tableOf(player)?.play?.leave(player) ?? true) || isForced;
  if (mayGo) rooms.leave(player);
  return mayGo;
}
