import { GameConfig } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import * as read from '#framework/format/read';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readPayload, type ScriptReply } from '#lobby/base/requests/payload';
import { takeOtherReplies } from '#lobby/base/requests/replies';
import { keepAsking } from '#session/links/keepAsking';
import { visitState } from '#session/visit';
import {
  CMD_ID,
  inReadingOrder,
  isSameId,
  MAIL_SCRIPT,
  type MailId,
  type MailRecord,
  normalMailType,
  readMail,
} from './mails';
import { addPage, emptyPile, FIRST_PAGE, type Pile } from './paging';

/** Each reply has some of these fields. */
export const readReply = read.record({
  /** 0 for success. */
  flag: read.maybe(read.code),
  mailSubtype: read.maybe(read.text),
  count: read.maybe(read.number),
  total: read.optional(read.number),
  mail: read.maybe(read.text),
  id: read.maybe(read.text),
  isRemove: read.maybe(read.number),
  errMsg: read.maybe(read.text),
});

type Reply = read.Read<typeof readReply>;

export interface Claim {
  mailid: MailId;
  flag: number;
  errMsg?: string;
}

/** Each name ends in the kinds of mails that it is about, such as "redPoint1,2,5". */
type MailMessages = {
  [name: `redPoint${string}`]: [count: number];
  [name: `mailList${string}`]: [last: { flag: number }];
  [name: `mailInfo${string}`]: [claims: Claim[]];
};

/** Fetches the player's mails page by page, and claims what they bring. `key` names the kinds of mails, as "1,2,5". */
class MailController extends ControllerChannel<MailMessages> {
  readonly className = 'MailController';
  private readonly known = visitState(() => ({ piles: new Map<string, Pile>() }));

  private readonly replies = new Map<string, (key: string, reply: Reply) => unknown>(
    Object.entries({
      MAIL_GETXTMAIL: key => this.getRedPoint(key),
      MAIL_REDPOINT: (key, { count }) => this.HandleMsg(`redPoint${key}`, count),
      MAIL_READMIAL: (key, { flag, id, isRemove }) =>
        flag === 0 && isRemove === 1 && this.removeMail(id, key),
      MAIL_GETMAILAWARD: (key, { flag, id, errMsg }) =>
        this.HandleMsg(`mailInfo${key}`, [{ mailid: id, flag, errMsg }]),
    }),
  );

  init(): void {
    this.clear();
    this.known.piles.clear();
  }

  /** Has the server deliver new mails, and counts them then. */
  getXiTongMail(key: string = normalMailType): void {
    this.ask(CMD_ID.REQ_GETXITONGMAIL, { mailSubtype: key });
  }

  getRedPoint(key: string = normalMailType): void {
    this.ask(CMD_ID.REQ_REDPOINT, { mailSubtype: key });
  }

  pullAllMails(key: string = normalMailType): void {
    this.pullMails(1, FIRST_PAGE, key);
  }

  /** Counts from 1, and asks for two at least. Further pages follow by themselves. */
  pullMails(begin: number, end: number, key: string = normalMailType): void {
    if (!begin || !end) return;
    const pile = this.pileOf(key);
    const endpos = Math.max(end, begin + 1) - 1;
    this.ask(CMD_ID.REQ_PULLMAILS, { beginpos: begin - 1, endpos, mailSubtype: key }, pieces => {
      const payload = payloadOf(pieces);
      // A page that was asked for before the list was reset belongs to the old one.
      if (payload && pile === this.pileOf(key)) this.takePage(key, pile, readReply(payload));
    });
  }

  readMail(mailid: MailId, mailType: string | null = null, mailSubtype: string | null = null): void {
    this.ask(CMD_ID.REQ_READMAIL, { mailid, mailType, mailSubtype });
  }

  getMailAward(mailid: MailId, mailSubtype?: string): void {
    this.ask(CMD_ID.REQ_GETMAILAWARD, { mailid, mailSubtype }, undefined, 'claim');
  }

  getAllMailsInfo(key: string = normalMailType): MailRecord[] {
    return inReadingOrder(this.pileOf(key).mails);
  }

  removeMail(mailid: MailId, key: string = normalMailType): void {
    const pile = this.pileOf(key);
    const place = pile.mails.findIndex(mail => isSameId(mail.mailid, mailid));
    if (place < 0) return;
    pile.mails.splice(place, 1);
    pile.total--;
  }

  resetMailList(key: string = normalMailType): void {
    this.known.piles.delete(key);
  }

  /** Gets the script replies that the lobby itself doesn't know. Null for one that is unknown here, too. */
  onCallBack(pieces: ScriptReply): boolean | null {
    const take = this.replies.get(pieces[0]);
    if (!take) return null;
    const payload = payloadOf(pieces);
    if (!payload) return false;
    const reply = readReply(payload);
    return take(reply.mailSubtype || normalMailType, reply) === true;
  }

  private takePage(key: string, pile: Pile, { flag, mail, total }: Reply): void {
    const records = mail ? readPayload(['MAIL_PULLMAILS', mail], parseTwice) : [];
    if (!records) return;
    const page = read.list(readMail)(records);
    const hasMore = addPage(pile, page, total);
    if (flag !== 0 || !hasMore) this.HandleMsg(`mailList${key}`, { flag });
    else
      keepAsking({ isValid: true }, () =>
        this.pullMails(pile.mails.length + 1, pile.mails.length + page.length, key),
      );
  }

  private pileOf(key: string): Pile {
    const { piles } = this.known;
    if (!piles.has(key)) piles.set(key, emptyPile());
    return piles.get(key)!;
  }

  private ask(
    cmdid: number,
    more: object,
    callback?: (pieces: ScriptReply) => void,
    send: 'onReqLobbyAward' | 'claim' = 'onReqLobbyAward',
  ): void {
    const { gameid: lobbygameid, lobby_old_id } = GameConfig;
    lobbyAwardController[send](
      { cmdid, ...more, forJson: 1, lobbygameid },
      MAIL_SCRIPT,
      lobby_old_id,
      callback,
    );
  }
}

/** The script writes an empty text as "[[]]". */
const parse = (payload: string): unknown => JSON.parse(payload.replaceAll('[[]]', ''));

const parseTwice = (text: string): unknown => JSON.parse(JSON.parse(text));

/** The reply was cut at every "|", also at those within a mail. */
function payloadOf([name, ...pieces]: ScriptReply): unknown {
  try {
    return parse(pieces[0] ?? '{}');
  } catch {
    return readPayload([name, pieces.join('|')], parse);
  }
}

export const mailController = new MailController();

takeOtherReplies(reply => mailController.onCallBack(reply));
