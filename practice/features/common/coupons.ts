import { AuditionRankConfig } from '#lobby/features/contests/audition/config';

/** What is worth so many yuan in welfare coupons, as a prize and in the exchange. */
export const inCoupons = (yuan: number): number => yuan * AuditionRankConfig.EXCHANGE_RATIO;
