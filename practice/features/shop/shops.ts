import { reply, type Scripts } from '../../gateway/scripts';
import { productAnswer } from '../../orders/productAnswer';

/** What the shops sell; the order server takes the orders. */
export const shops: Scripts = {
  2001: ({ data }) => productAnswer(data),
  // An offer that the lobby asks for without looking at the answer.
  7761: () => reply('respSkNone', {}),
  // Gold that is free once a day.
  7803: () => reply('respShopAwardInfo', { awardCnt: 1, totalCnt: 1 }),
  // Coupons that end within three days.
  7837: () => reply('respSkGetCoupon', { near3DayTimeLimit: 2 }),
};
