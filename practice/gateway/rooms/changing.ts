import type { Player } from '../Player';
import { Timers } from '../Timers';
import { arrive, seatInfo } from './arriving';
import { objection } from './limits';
import { openWithComputers, visitOf } from './visits';

/** Seconds in which the player sees the old table empty. */
const BETWEEN_TABLES = 0.8;

/** Why the player can't have another table. He needs no seat for it: he may just have lost his. */
export function objectionToChange(player: Player): string | undefined {
  const { room } = visitOf(player);
  if (!room || room.privateKind !== undefined) return '该房间不能换桌';
  const mayGo = player.world.rooms.tableOf(player)?.play?.release(player, false) ?? true;
  return mayGo ? objection(room, player) : '对局中不能换桌';
}

/** His screen stays, so the game is not opened anew. */
export function changeTable(player: Player): void {
  const { world, links } = player;
  const link = links.lobby;
  world.rooms.tableOf(player)?.play?.seeOff(player);
  world.rooms.leave(player);
  const table = openWithComputers(player);
  if (!table) return;
  new Timers(world).pause(BETWEEN_TABLES, () => {
    // On a new link he asks for the table himself.
    if (world.rooms.tableOf(player) !== table || links.lobby !== link) return;
    player.send(seatInfo(table, player));
    arrive(table, player, true);
  });
}

/** Before the game at a private table, a guest may move to a free seat. */
export function changeSeat(player: Player, seat: number): boolean {
  const table = player.world.rooms.tableOf(player);
  if (!table?.isPrivate || table.isClosed || player === table.owner) return false;
  if (!(seat in table.seats) || table.seats[seat]) return false;
  table.seats[table.seats.indexOf(player)] = undefined;
  table.seats[seat] = player;
  for (const each of table.players) each.send(seatInfo(table, player));
  return true;
}
