import type { Feature } from '../../gateway/Feature';
import { reply, type Scripts } from '../../gateway/scripts';

const FETCH = 1;

/** The player's mailbox, which knows how many mails he has not read. */
const scripts: Scripts = {
  5025: ({ parameters: { cmdid, mailSubtype } }) =>
    cmdid === FETCH
      ? reply('MAIL_GETXTMAIL', { mailSubtype })
      : reply('MAIL_REDPOINT', { count: 3, mailSubtype }),
};

export const mail: Feature = { scripts };
