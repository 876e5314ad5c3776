import { GameIDList } from '#lobby/base/data/gameIDList';
import type { Award, ShopEntry } from './records';

const { NXWTB, GorvaMah, VQSK, TPMJ } = GameIDList;

export const AWARD_PREFIX = { PREFIX_1: '1', PREFIX_2: '2', PREFIX_3: '3', PREFIX_4: '4' } as const;

/** The token shop's labels, in the order of the grades whose look they have. */
export const EXCHANGE_PREFIX = ['限量', '极品', '热门', '其他'];

/** For each day, or for the whole activity. */
export const TASK_CYCLE = { CYCLE_1: 1, CYCLE_2: 2 } as const;

/** Of tasks and thresholds. */
export const TASK_STATUS = { NO: -1, AVAILABLE: 0, RECEIVED: 1 } as const;

export const LOTTERY_TYPE = { ONE: 1, TEM: 10 } as const;

/** Which draw the player wanted when he was sent to buy boxes. */
export const AutoDraw = { NONE: 0, ONE: 1, TEN: 2 } as const;
export type AutoDraw = (typeof AutoDraw)[keyof typeof AutoDraw];

/** A task of these types is of use only while one of its games is there. */
export const TaskBindGameids: Partial<Record<string, readonly number[]>> = {
  wtbgame: [NXWTB],
  wtb800: [NXWTB],
  mjgame: [GorvaMah],
  goldwin: [VQSK, TPMJ],
  supergame: [VQSK, TPMJ],
  game: [VQSK],
};

export const BoxName = '新春礼盒';
export const BeadPropUrl = 'res/texture/treasure/bead';
export const FOR_EVER_DAYS = 10_000;
export const LOG_LENGTH = 30;

export const isTopPrize = ({ prefix }: Award): boolean =>
  prefix === AWARD_PREFIX.PREFIX_1 || prefix === AWARD_PREFIX.PREFIX_2;

export const isSoldOut = ({ current_times, times }: ShopEntry): boolean => current_times >= times;
