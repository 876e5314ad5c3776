import { isAndroidGW } from '#framework/util/builds';
import { OFF } from '#lobby/base/requests/answers';

export interface AuditionScore {
  score: number;
  /** How often it can still be put back this season. */
  lefttimes: number;
}

type Answer = (code: number, data?: unknown, message?: string) => void;

export const AuditionRankConfig = {
  /** Pages of the help screen. */
  ITEM_TYPE: { TYPE_APPLY: 0 },
  /** Milliseconds between two offers to put the score back. */
  INTERVAL_RANK: 604_800_000,
  DEFAULT_RANK_SCORE: 10_000,
  getOsType: (): number => (isAndroidGW() ? 1 : 2),
};

/** The auditions for the televised match: there are none. */
export const auditionRankController = {
  getAllInfo(): void {},
  getAwardRed: (_os: number, answer: Answer): void => answer(OFF),
  getResetScoreInfo: (answer: Answer): void => answer(OFF),
  postResetScore: (_os: number, answer: Answer): void => answer(OFF),
};

/** What the service has told of the player. */
export const auditionRankData = {
  /** Null until he has signed up. */
  getApplyInfo: (): object | null => null,
  getScoreInfo: (): AuditionScore | null => null,
  /** Above 0 while prizes wait for him. */
  getRankAwardRed: (): number => 0,
};
