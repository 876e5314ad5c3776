import type { Player } from '../../../gateway/Player';
import { type Room, roomTable } from '../../../gateway/rooms/roomTable';
import { visitOf } from '../../../gateway/rooms/visits';
import { passingStateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';

const entries = roomTable.flatMap(({ rooms }) => rooms.map(({ entry: [least] }) => least));

/** The room in which his last hand has left him too little gold. */
const ruinOf = passingStateOf((_: Player): { room?: Room } => ({}));

export function noteRuins({ notices }: World): void {
  notices.handEnded.on(({ player, room }) => {
    ruinOf(player).room = player.gold < room.entry[0] ? room : undefined;
  });
}

/**
 * Whether a player has run out of gold. In a room his gold decides, whatever he says; no private room asks for any. What
 * he gets after his ruin changes nothing until his next hand: the table leads him from one help to the next, and waits
 * for each. In the lobby nobody knows where he wants to play: there it is any room that `help` would open to him.
 */
export function hasRunOut(player: Player, help = Number.POSITIVE_INFINITY): boolean {
  const { room } = visitOf(player);
  const { gold } = player;
  if (room) return gold < room.entry[0] || ruinOf(player).room === room;
  return entries.some(least => gold < least && least <= gold + help);
}
