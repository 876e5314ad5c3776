import { vipOf } from '../../gateway/charges';
import { DAY } from '../../gateway/clock';
import type { Feature } from '../../gateway/Feature';
import type { Player } from '../../gateway/Player';
import { stateOf } from '../../gateway/stateOf';
import { begunFor } from './offerTimes';

/** The longer of two beginnings comes first. */
const KINDS = ['newbroke', 'new', 'broke', 'back', 'oldhand'] as const;
export type Kind = (typeof KINDS)[number] | 'regular';

/** Enough for the lowest rooms, until a hand is lost. */
const LAST_GOLD = 620;
const LONG_AGO = 1719800000;
/** These have played before their first login here. */
const VETERANS: readonly Kind[] = ['broke', 'back', 'oldhand'];
const DAYS_OLD: Partial<Record<Kind, number>> = { new: 0, newbroke: 1, broke: 60 };

/** The start of an account's name decides which of the lobby's programmes the player meets. Guests are new. */
export const kindOf = ({ account }: Player): Kind =>
  account.startsWith('游客') ? 'new' : (KINDS.find(kind => account.startsWith(kind)) ?? 'regular');

export const isNewcomer = (player: Player): boolean => ['new', 'newbroke'].includes(kindOf(player));

/** These get no lucky sign, which would make them rich again. */
export const isBroke = (player: Player): boolean => ['broke', 'newbroke'].includes(kindOf(player));

/** He has been away for 30 days. */
export const hasComeBack = (player: Player): boolean => kindOf(player) === 'back';

export function registeredAt(player: Player): number {
  const days = DAYS_OLD[kindOf(player)];
  return days === undefined ? LONG_AGO : begunFor(player) - days * DAY;
}

const pastOf = stateOf('past', (_: Player) => ({ isGiven: false }));

/** At his first login a player gets the records, the purse and the rank of his kind. */
export function givePast(player: Player): void {
  if (pastOf(player).isGiven) return;
  pastOf(player).isGiven = true;
  if (VETERANS.includes(kindOf(player))) player.record = { jy: 4200, win: 412, lost: 388, peace: 6 };
  if (isBroke(player)) player.gold = LAST_GOLD;
  if (isBroke(player) || hasComeBack(player)) vipOf(player).growth = 0;
}

export const kinds: Feature = {
  start: world => world.notices.loggingIn.on(({ player }) => givePast(player)),
};
