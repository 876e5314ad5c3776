import type { AwardKind } from '#lobby/base/tasks/taskAwards';
import { ChargeItemType } from '#lobby/base/tools/chargeItems';
import type { Item } from '../../../gateway/goods';

const KINDS: Record<number, AwardKind> = {
  [ChargeItemType.GOLD]: 'gold',
  [ChargeItemType.ZUANSHI]: 'yb',
  [ChargeItemType.PROP_NORMAL]: 'prop',
  [ChargeItemType.PROP_TIME]: 'proptime',
};

/** As the task services tell of awards. The last two parameters are a stock and a game, which nobody reads. */
export const awardList = (items: readonly Item[]) =>
  items.map(({ type, propid, value }) => ({
    type: KINDS[type],
    params: [value, ...(propid ? [propid] : []), 0, 0].join(),
  }));
