import { byId, type PropTable } from './prop';

export const COUPON_PICTURE = 'res/texture/public/Prop/coupon';

/** Coupons for so many yuan each; the ids follow each other. */
const coupons = (first: number, ...amounts: number[]): PropTable =>
  byId(
    ...amounts.map((yuan, i) => ({
      id: first + i,
      name: `${yuan}元优惠券`,
      pic: COUPON_PICTURE,
      productType: 'coupon' as const,
    })),
  );

const amounts = [1, 3, 6, 12, 25, 50, 98, 198, 328, 648, 998];

export const shopCoupons = { ...coupons(2542, ...amounts), ...coupons(2605, 18) };

/** Issued by the activities on the web. */
export const webCoupons = coupons(173, ...amounts, 18, 648, 648, 328, 198, 98);
