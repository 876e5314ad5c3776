import { Status } from '#lobby/features/activities/newPlayers/welfare';
import { dayStart, daysBetween } from '../../../gateway/calendar';
import type { Player } from '../../../gateway/Player';
import { isNewcomer, registeredAt } from '../../common/kinds';

export const DAYS = 7;

/** The day of his registration is day 1. */
export const dayOf = (player: Player): number =>
  daysBetween(registeredAt(player), player.world.clock.now()) + 1;

export const endOf = (player: Player): number => dayStart(registeredAt(player), DAYS);

/** In seconds; 0 for whoever is not new. */
export const timeLeft = (player: Player): number =>
  isNewcomer(player) ? Math.max(0, endOf(player) - player.world.clock.now()) : 0;

export const countClaimable = (awards: readonly { status: number }[]): number =>
  awards.filter(({ status }) => status === Status.canGet).length;
