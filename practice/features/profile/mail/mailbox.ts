import { mailSubtype } from '#lobby/features/profile/mail/mails';
import type { Item } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { firstMails } from './firstMails';

export { mailSubtype };

export interface Letter {
  subject: string;
  content: string;
  /** The player gets them when he claims them. */
  items?: Item[];
  /** The system, unless named. */
  sender?: string;
  /** One of `mailSubtype`; an ordinary mail unless given. */
  subtype?: number;
}

export interface Mail extends Letter {
  id: number;
  sentAt: number;
  readAt?: number;
  claimedAt?: number;
}

function withFirstMails({ world }: Player) {
  const first = firstMails(world.clock.now());
  return { mails: first.map((mail, i): Mail => ({ ...mail, id: first.length - i })), lastId: first.length };
}

/** Waiting mail opens a notice in the lobby, so where nothing is to open by itself the mailbox begins empty. */
export const mailboxOf = stateOf('mailbox', (player: Player) =>
  player.world.options.popups ? withFirstMails(player) : { mails: [], lastId: 0 },
);

/** For the tests, which run without popups. */
export const giveFirstMails = (player: Player): void =>
  void Object.assign(mailboxOf(player), withFirstMails(player));

/** The newest first. */
export const mailsOf = (player: Player): readonly Mail[] => mailboxOf(player).mails;

/** How any service writes to a player. He learns of it when his client next asks. */
export function sendMail(player: Player, letter: Letter): void {
  const mailbox = mailboxOf(player);
  mailbox.mails.unshift({ ...letter, id: ++mailbox.lastId, sentAt: player.world.clock.now() });
}

export const isClaimable = ({ items, claimedAt }: Mail): boolean => !!items?.length && !claimedAt;
