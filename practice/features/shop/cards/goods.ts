import { gold, sell, timed } from '../../../gateway/goods';
import { hasDress } from '../../../gateway/props';
import { month, week } from './plans';

const SHOP = 1043;

const GOODS = [
  { id: 1583, plan: week, yuan: 10, store: 'common' },
  { id: 1608, plan: week, yuan: 8, store: 'common' },
  { id: 2202, plan: week, yuan: 10, store: 'huawei' },
  { id: 1581, plan: month, yuan: 30, store: 'common' },
  { id: 2203, plan: month, yuan: 30, store: 'huawei' },
] as const;

/** By store and by price. */
export const payConfigs: Record<'common' | 'huawei', Record<number, { pid: number; shopid: number }>> = {
  common: {},
  huawei: {},
};

for (const { id, plan, yuan, store } of GOODS) {
  const { name, days, awardNow } = plan.config;
  payConfigs[store][yuan] = { pid: id, shopid: SHOP };
  sell({
    id,
    shops: [SHOP],
    name,
    yuan,
    items: [gold(awardNow.now), timed(plan.prop, days)],
    refusal: player => (hasDress(player, plan.prop) ? `您已拥有${name}` : undefined),
  });
}
