import { OFF, type Reply } from '#lobby/base/requests/answers';

type Answer<T> = (reply: Reply<T> & { message?: string }) => void;

/** What is known of the player's sign-up for the online match. */
export const SignUp = { unknown: 0, missing: 1, done: 2 } as const;
export type SignUp = (typeof SignUp)[keyof typeof SignUp];

/** The online match: none runs. */
export const shuangKouRankController = {
  /** 1 when its rooms have told of it within the last week. */
  getShuangKouRankRoomTipOnce: (): number => 0,
  setShuangKouRankRoomTipOnce(): void {},
  getShuangKouRankApply: (): SignUp => SignUp.unknown,
  setShuangKouRankApply(_state: SignUp): void {},
  /** `status` 1: signed up; `applyend` 1: too late for it. */
  getInfo: (answer: Answer<{ status: number; applyend: number }>): void => answer({ code: OFF }),
  apply: (answer: Answer<unknown>): void => answer({ code: OFF }),
};
