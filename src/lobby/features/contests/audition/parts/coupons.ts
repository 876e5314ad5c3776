import { deployment } from '#framework/config/deployment';
import { AuditionRankConfig } from '../config';
import type { AwardItem } from '../records';

const { EXCHANGE_RATIO, PROP_ID_COUPON } = AuditionRankConfig;

export const COUPONS = '福利券';

export const isCoupons = ({ type, id }: AwardItem): boolean => type === 'prop' && id === PROP_ID_COUPON;

/** The gift card or the phone credit for which coupons stand, by their name; nothing for plain ones. */
export const standsFor = ({ name }: AwardItem): string | undefined =>
  [deployment.giftCard, '话费'].find(word => name.includes(word));

export const yuanOf = ({ count }: AwardItem): number => Math.max(1, Math.floor(count / EXCHANGE_RATIO));
