import type { Card } from '#lobby/features/shop/cards/cardPage';
import { gold, sell, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { hasDress } from '../../../gateway/props';
import { stateOf } from '../../../gateway/stateOf';
import { month, type Plan, week } from './plans';

const SHOP = 1043;

/** `first` is what the first period of a subscription costs. */
const GOODS: { id: number; plan: Plan; yuan: number; store: 'common' | 'huawei'; first?: number }[] = [
  { id: 1583, plan: week, yuan: 10, store: 'common' },
  { id: 1608, plan: week, yuan: 8, store: 'common' },
  { id: 2202, plan: week, yuan: 10, store: 'huawei', first: 6 },
  { id: 1581, plan: month, yuan: 30, store: 'common' },
  { id: 2203, plan: month, yuan: 30, store: 'huawei' },
];

/** The ids of the cards that he has bought. */
const boughtOf = stateOf('cardPurchases', (_: Player): number[] => []);
const isFirst = (player: Player, id: number): boolean => !boughtOf(player).includes(id);

/** With flag 0 his first period of the card has a price of its own, in fen. */
export function firstPeriodOf(player: Player, plan: Plan): Card['channel'] {
  const offer = GOODS.find(goods => goods.plan === plan && goods.first && isFirst(player, goods.id));
  return offer ? { flag: 0, price: 100 * offer.first! } : { flag: 1, price: 0 };
}

/** By store and by price. */
export const payConfigs: Record<'common' | 'huawei', Record<number, { pid: number; shopid: number }>> = {
  common: {},
  huawei: {},
};

for (const { id, plan, yuan, store, first = yuan } of GOODS) {
  const { name, days, awardNow } = plan.config;
  payConfigs[store][yuan] = { pid: id, shopid: SHOP };
  sell({
    id,
    shops: [SHOP],
    name,
    yuan: player => (isFirst(player, id) ? first : yuan),
    items: [gold(awardNow.now), timed(plan.prop, days)],
    refusal: player => (hasDress(player, plan.prop) ? `您已拥有${name}` : undefined),
    bought(player) {
      if (isFirst(player, id)) boughtOf(player).push(id);
    },
  });
}
