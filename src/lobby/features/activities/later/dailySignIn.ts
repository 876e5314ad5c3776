import { OFF, type OnReply } from '#lobby/base/requests/answers';

/** The reward for each day's first visit: not offered. */
export const dailySignInController = {
  getActivePageInfo: (answer: OnReply): void => answer(OFF),
};
