import * as GameProtocol from '#net/game/gameMessages';
import type { Message } from '#net/messages/Message';
import { goldAfterTopUp } from '../../features/activities/playPass/pass';
import type { Cancel } from '../../gateway/clock';
import { Player } from '../../gateway/Player';
import { type Computer, computerGold } from '../../gateway/rooms/computers';
import type { Sitter } from '../../gateway/rooms/Table';
import { visitOf } from '../../gateway/rooms/visits';
import type { Company } from './Company';

/** Seconds in which a player in a gold room must be ready. */
export const READY_LIMIT = 60;

/** Both games number these two of their reasons for a kick alike. */
export const GOLD_KICK = { tooLittle: 2, tooMuch: 3 } as const;

/** The reason for which the sitter's gold no longer belongs in the room. What his pass will refill counts as his. */
export function goldKick({ table }: Company, sitter: Sitter): number | undefined {
  const [least, most = Number.POSITIVE_INFINITY] = table.room.entry;
  if (sitter.gold > most) return GOLD_KICK.tooMuch;
  const gold = sitter instanceof Player ? goldAfterTopUp(sitter) : sitter.gold;
  return gold < least ? GOLD_KICK.tooLittle : undefined;
}

/** Takes the player's seat. The messages are his last, and `company.farewell(player)` belongs among them. */
export function sendAway(company: Company, player: Player, ...messages: Message[]): void {
  if (company.seatOf(player) < 0) return;
  company.tell(player, ...messages);
  company.world.rooms.leave(player);
}

/** The guest leaves the room, and gets what takes him to the lobby. */
function roomClosed(company: Company, player: Player): Message[] {
  visitOf(player).room = undefined;
  // The reply for which he has not asked starts his countdown.
  return [company.farewell(player, '房主解散房间'), new GameProtocol.RespLeaveRoom({ flag: 0 })];
}

/** A private room ends with its owner, and his guests go to the lobby. */
export function closeRoom(company: Company): void {
  const { players } = company.table;
  for (const player of players) company.tell(player, ...roomClosed(company, player));
  // Nobody is to hear of the others' leaving: that notice would cover the one that leads him to the lobby.
  for (const player of players) company.forget(player);
  for (const player of players) company.world.rooms.leave(player);
}

/** The same for a guest who doesn't wait for it. */
export const closeRoomTo = (company: Company, player: Player): void =>
  sendAway(company, player, ...roomClosed(company, player));

/** Does something about a player who is still there and not ready by then. Cancel it when a hand begins. */
export const unlessReady = (company: Company, player: Player, seconds: number, action: () => void): Cancel =>
  company.timers.after(seconds, () => {
    if (!company.isPlaying && !company.ready.has(player) && company.seatOf(player) >= 0) action();
  });

const unfitComputers = (company: Company): Computer[] =>
  company.sitters.filter(
    (sitter): sitter is Computer => !(sitter instanceof Player) && !!goldKick(company, sitter),
  );

function dismiss(company: Company, computer: Sitter): void {
  company.table.seats[company.seatOf(computer)] = undefined;
  company.forget(computer);
  company.tellAll(company.farewell(computer));
}

/** Computers whose gold no longer fits the room leave. Others come when the players are ready again. */
export function dismissComputers(company: Company): void {
  for (const computer of unfitComputers(company)) dismiss(company, computer);
}

/** A computer leaves, if there is one. */
export function dismissOne(company: Company): void {
  const computer = company.sitters.find(sitter => !(sitter instanceof Player));
  if (computer) dismiss(company, computer);
}

/** Computers below the room's least gold get new gold. */
export function topUpComputers(company: Company): void {
  const { table, world } = company;
  for (const computer of unfitComputers(company))
    computer.gold = Math.max(computer.gold, computerGold(table.room, world.random));
}
