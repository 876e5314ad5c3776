import type { Feature } from '../../gateway/Feature';
import { reply, type Scripts } from '../../gateway/scripts';

/** The customer service: 1 when it has answered the player. */
const scripts: Scripts = { 7832: () => reply('respSkFeedbackRed', { flag: 0, info: 1 }) };

export const service: Feature = { scripts };
