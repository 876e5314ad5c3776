import { DAY } from './clock';
import type { Player } from './Player';
import { stateOf } from './stateOf';

const chargesOf = stateOf('charges', (_: Player): { time: number; yuan: number }[] => []);

/** The growth that each VIP level takes, from level 1 on. */
export const VIP_GROWTH = [10, 50, 200, 500, 1000, 2000, 5000, 10_000, 20_000, 50_000];
export const GROWTH_PER_YUAN = 10;
/** How many percent more diamonds a purchase brings, from level 1 on. */
export const VIP_DIAMOND_BONUS = [0, 0, 2, 3, 4, 5, 6, 8, 10, 12];
/** In percent, from level 1 on: what he gets of the gold that he wins in a game. */
export const VIP_WINNINGS = [100, 100, 100, 100, 100, 100, 101, 102, 103, 105];
/** The same of the points that he wins in the audition; 0 where his level adds none. */
export const VIP_MATCH_POINTS = [0, 0, 0, 105, 110, 120, 130, 150, 170, 200];

export const vipOf = stateOf('vipGrowth', (_: Player) => ({ growth: 260 }));

export const vipLevel = (player: Player): number =>
  VIP_GROWTH.filter(least => vipOf(player).growth >= least).length;

/** Counts money that a player has paid. */
export function recordCharge(player: Player, yuan: number): void {
  chargesOf(player).push({ time: player.world.clock.now(), yuan });
  vipOf(player).growth += Math.floor(yuan * GROWTH_PER_YUAN);
}

/** The money paid within the last days, in yuan: in all, how often, and the most at once. */
export function chargesWithin(player: Player, days: number) {
  const since = player.world.clock.now() - days * DAY;
  const sums = chargesOf(player).flatMap(({ time, yuan }) => (time > since ? [yuan] : []));
  return { total: sums.reduce((a, b) => a + b, 0), count: sums.length, most: Math.max(0, ...sums) };
}
