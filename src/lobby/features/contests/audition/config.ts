import { isAndroidGW } from '#framework/util/builds';
import { FIRST_SCORE } from '../common/records';

/** The pages of the help screen. */
export const ITEM_TYPE = { TYPE_APPLY: 0, TYPE_RULE: 1, TYPE_AWARD_CONF: 2 } as const;
export type HelpPage = (typeof ITEM_TYPE)[keyof typeof ITEM_TYPE];

export const SELECT_TYPE = { TYPE_YEAR: 0, TYPE_MONTH: 1 } as const;
export type Period = (typeof SELECT_TYPE)[keyof typeof SELECT_TYPE];
export const PERIODS: readonly Period[] = Object.values(SELECT_TYPE);

/** The running board, or the one before it. */
export const RANK_TYPE = { CUR_TYPE: 0, HIS_TYPE: 1 } as const;
export type Generation = (typeof RANK_TYPE)[keyof typeof RANK_TYPE];

/** Which prizes a claim asks for. The prize flag is the sum of those that wait. */
export const POST_AWARD_TYPE = { TYPE_MONTH: 1, TYPE_YEAR: 2, TYPE_ALL: 3 } as const;

const OS_TYPE = { TYPE_AD_GW: 1, TYPE_OTHER: 2 } as const;

export const AuditionRankConfig = {
  /** No board shows more rows. */
  MAX_RANK: 50,
  /** Milliseconds for which the past boards are not fetched again. */
  RANK_INTERVAL: 300_000,
  /** Prizes in a row of the help screen. */
  MAX_AWARD_CONF_NUM: 2,
  PROP_ID_COUPON: 130042,
  /** Coupons for one yuan. */
  EXCHANGE_RATIO: 150,
  /** With this a player begins, and to this he is put back. */
  DEFAULT_RANK_SCORE: FIRST_SCORE,
  /** Milliseconds between two offers to put the score back. */
  INTERVAL_RANK: 604_800_000,
  getOsType: (): number => (isAndroidGW() ? OS_TYPE.TYPE_AD_GW : OS_TYPE.TYPE_OTHER),
};
