import { GameIDList } from '#lobby/base/data/gameIDList';
import { cardGames } from '#lobby/base/data/gameInfoList';
import type { HandEnded, OrderDelivered } from '../../gateway/notices';
import type { Player } from '../../gateway/Player';
import type { World } from '../../gateway/World';

/** How far a hand or a purchase brings a task. */
export interface Goal {
  hand?(hand: HandEnded): number | boolean;
  order?(order: OrderDelivered): number | boolean;
  /** For a purchase that needs no order. */
  exchange?: number;
}

/** The level of 高级房. */
const HIGH_ROOM = 2;

/** Without a game, any one counts. A task that says 双扣 leads to one variant, and counts all of them. */
const isOf = (game: number | undefined, hand: HandEnded): boolean =>
  game === GameIDList.VQSK ? cardGames.includes(hand.game) : !game || hand.game === game;

export const hands = (game?: number): Goal => ({ hand: hand => isOf(game, hand) });
export const wins = (game?: number): Goal => ({ hand: hand => hand.won && isOf(game, hand) });
export const handsInHighRooms: Goal = { hand: ({ level }) => level >= HIGH_ROOM };
export const purchases: Goal = { order: () => true, exchange: 1 };
export const charges: Goal = { order: ({ paidWith }) => paidWith === 'money' };
export const yuanPaid: Goal = { order: ({ yuan, paidWith }) => paidWith === 'money' && yuan };

/** How far something that a player has just done brings each goal. */
export type Step = (goal: Goal) => number;

/** Hears of all that tasks count: the purchases, and the hands from which the player has not run away. */
export function onSteps({ notices }: World, advance: (player: Player, step: Step) => void): void {
  notices.handEnded.on(hand => {
    if (!hand.ranAway) advance(hand.player, goal => Number(goal.hand?.(hand) ?? 0));
  });
  notices.orderDelivered.on(order => advance(order.player, goal => Number(goal.order?.(order) ?? 0)));
  notices.exchanged.on(player => advance(player, goal => goal.exchange ?? 0));
}
