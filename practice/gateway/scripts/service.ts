import { reply, type Scripts } from './Script';

/** The customer service: 1 when it has answered the player. */
export const service: Scripts = { 7832: () => reply('respSkFeedbackRed', { flag: 0, info: 1 }) };
