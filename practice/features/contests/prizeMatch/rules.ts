import { cardGames } from '#lobby/base/data/gameInfoList';
import { REMINDER_PERCENT } from '#lobby/features/contests/prizeMatch/replies';
import type { Room } from '../../../gateway/rooms/roomTable';

/** What a won hand gives, times its multiplier, by the levels of the rooms that count. */
export const BASE: Readonly<Record<number, number>> = { 2: 100, 3: 150, 4: 200, 5: 300 };
export const LOSS_POINTS = 10;
export const HANDS_PER_ENTRY = 3;

/** Of every entry but the day's first. */
export const FEE = { name: '20钻石', count: 20, addition: 0.1 };
export const GIFT = { pid: 3401, shopid: 1046, price: 6, diamonds: 100, gold: 60_000, addition: 0.05 };
export const REMINDER_ADDITION = REMINDER_PERCENT / 100;

/** All variants of the card game have it, for the table's panel looks at the room's level alone. */
export const countsIn = ({ game, level }: Room): boolean => cardGames.includes(game) && level in BASE;

/** What a player has done in one match. */
export interface Entrant {
  signtimes: number;
  /** The hands and points of his latest entry. */
  gamenum: number;
  count: number;
  /** The best of his earlier entries. */
  best: number;
}

export const NOT_ENTERED: Readonly<Entrant> = { signtimes: 0, gamenum: 0, count: 0, best: 0 };

export const isPlaying = ({ signtimes, gamenum }: Entrant): boolean =>
  signtimes > 0 && gamenum < HANDS_PER_ENTRY;

/** An entry ranks from its first hand on. */
export const bestOf = ({ best, count }: Entrant): number => Math.max(best, count);

/** What he is shown: the entry under way, else his best. */
export const scoreOf = (entrant: Entrant): number => (isPlaying(entrant) ? entrant.count : bestOf(entrant));

export const pointsFor = (hand: { won: boolean; level: number; multiplier: number }, bonus: number): number =>
  Math.round((hand.won ? BASE[hand.level] * hand.multiplier : LOSS_POINTS) * (1 + bonus));
