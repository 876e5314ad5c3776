import { reply, type Scripts } from './Script';

const FETCH = 1;

/** The player's mailbox, which knows how many mails he has not read. */
export const mail: Scripts = {
  5025: ({ parameters: { cmdid, mailSubtype } }) =>
    cmdid === FETCH
      ? reply('MAIL_GETXTMAIL', { mailSubtype })
      : reply('MAIL_REDPOINT', { count: 3, mailSubtype }),
};
