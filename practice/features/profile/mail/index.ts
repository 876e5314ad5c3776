import { GameConfig } from '#framework/config/gameConfig';
import type { Sent } from '#framework/format/read';
import type { readReply } from '#lobby/features/profile/mail/mailController';
import { CMD_ID, MAIL_SCRIPT, normalMailType } from '#lobby/features/profile/mail/mails';
import type { Feature } from '../../../gateway/Feature';
import { grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { reply, type Script, type ScriptRequest } from '../../../gateway/scripts';
import { isClaimable, type Mail, mailboxOf, mailSubtype, mailsOf } from './mailbox';
import { onTheWire } from './onTheWire';

type Answer = Sent<typeof readReply>;

const DONE: Answer = { flag: 0 };
const refused = (errMsg: string): Answer => ({ flag: 1, errMsg });
const UNKNOWN = refused('邮件不存在');

interface Asked {
  player: Player;
  /** Those of the kinds that were asked for. */
  mails: Mail[];
  /** The one that the request names. */
  mail?: Mail;
  parameters: ScriptRequest['parameters'];
}

function page({ mails, parameters: { beginpos, endpos } }: Asked): Answer {
  const found = mails.slice(Number(beginpos), Number(endpos) + 1).map(onTheWire);
  return { ...DONE, total: mails.length, mail: found.length ? JSON.stringify(JSON.stringify(found)) : '' };
}

function markRead({ mail, player }: Asked) {
  if (!mail) return UNKNOWN;
  mail.readAt ??= player.world.clock.now();
  return DONE;
}

function remove({ mail, player }: Asked) {
  if (!mail) return UNKNOWN;
  if (isClaimable(mail)) return refused('请先领取附件');
  mailboxOf(player).mails = mailsOf(player).filter(other => other !== mail);
  return DONE;
}

function claim(asked: Asked) {
  const { mail, player } = asked;
  if (!mail) return UNKNOWN;
  if (!mail.items?.length) return refused('这封邮件没有附件');
  if (mail.claimedAt) return refused('附件已经领取过了');
  mail.claimedAt = player.world.clock.now();
  grant(player, mail.items);
  return markRead(asked);
}

const countWaiting = ({ mails }: Asked): Answer => ({
  count: mails.filter(mail => !mail.readAt || isClaimable(mail)).length,
});

const commands: Record<number, [replyName: string, answer: (asked: Asked) => Answer] | undefined> = {
  [CMD_ID.REQ_GETXITONGMAIL]: ['MAIL_GETXTMAIL', () => DONE],
  [CMD_ID.REQ_REDPOINT]: ['MAIL_REDPOINT', countWaiting],
  [CMD_ID.REQ_PULLMAILS]: ['MAIL_PULLMAILS', page],
  [CMD_ID.REQ_READMAIL]: ['MAIL_READMIAL', markRead],
  [CMD_ID.REQ_DELETEMAIL]: ['MAIL_DELETEMAIL', remove],
  [CMD_ID.REQ_GETMAILAWARD]: ['MAIL_GETMAILAWARD', claim],
};

const script: Script = ({ gameid, parameters, player }) => {
  const command = gameid === GameConfig.lobby_old_id && commands[Number(parameters.cmdid)];
  if (!command) return undefined;
  const [name, answer] = command;
  const id = parameters.mailid;
  // The client files a reply under the kinds that it names, so its "null" must not come back.
  const named = /^[\d,]+$/.exec(String(parameters.mailSubtype))?.[0];
  const kinds = (named ?? normalMailType).split(',').map(Number);
  const mails = mailsOf(player).filter(({ subtype = mailSubtype.normalMail }) => kinds.includes(subtype));
  const mail = mailsOf(player).find(one => one.id === Number(id));
  return reply<typeof readReply>(name, {
    ...answer({ player, mails, mail, parameters }),
    id,
    mailSubtype: named,
  });
};

export const mail: Feature = { scripts: { [MAIL_SCRIPT]: script } };
