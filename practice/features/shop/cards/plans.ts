import type { Award } from '#lobby/features/shop/cards/cardPage';
import { type CardConfig, MonthCardConfig, WeekCardConfig } from '#lobby/features/shop/cards/monthConfig';
import { MONTH_CARD, WEALTH_FRAME, WEEK_CARD } from '../../../gateway/props';

const gold = (count: number): Award => ({ type: 'gold', count, id: undefined });
const diamonds = (count: number): Award => ({ type: 'diamond', count, id: undefined });

/** What a card brings on which day. It adds up to the totals that the client promises. */
export interface Plan {
  type: 'week' | 'month';
  config: CardConfig;
  /** The card is held while this timed prop runs. */
  prop: number;
  login(day: number): Award;
  task: Award;
  /** By the number of days whose task was claimed. */
  accumulated: Readonly<Record<number, Award>>;
}

export const week: Plan = {
  type: 'week',
  config: WeekCardConfig,
  prop: WEEK_CARD,
  login: day => (day % 3 ? gold(20_000) : diamonds(25)),
  task: gold(30_000),
  accumulated: { 1: gold(40_000), 3: diamonds(100), 7: gold(100_000) },
};

export const month: Plan = {
  type: 'month',
  config: MonthCardConfig,
  prop: MONTH_CARD,
  login: day => (day % 6 ? gold(20_000) : diamonds(30)),
  task: gold(30_000),
  accumulated: {
    1: gold(100_000),
    3: gold(200_000),
    7: diamonds(400),
    15: { type: 'head', id: WEALTH_FRAME, count: 7 },
    30: gold(300_000),
  },
};
