import { OFF, type OnReply } from './answers';

/** The reward for each day's first visit: not offered. */
export const dailySignInController = {
  getActivePageInfo: (answer: OnReply): void => answer(OFF),
};
