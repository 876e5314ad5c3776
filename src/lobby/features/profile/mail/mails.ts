import * as read from '#framework/format/read';

export const MAIL_SCRIPT = 5025;

export const CMD_ID = {
  REQ_GETXITONGMAIL: 1,
  REQ_REDPOINT: 2,
  REQ_PULLMAILS: 3,
  REQ_READMAIL: 4,
  REQ_DELETEMAIL: 5,
  REQ_GETMAILAWARD: 6,
} as const;

export const MailStatus = { unRead: 0, read: 1 } as const;

/** The kinds of attachments. */
export const mailType = {
  silver: 1,
  coupon: 2,
  prop: 3,
  score_gameid: 4,
  gold: 5,
  time_prop: 8,
  yb: 10,
} as const;

/** The kinds of mails. */
export const mailSubtype = {
  normalMail: 1,
  exchangeShop: 2,
  tuiGuangYuan: 3,
  nNobilityAct: 4,
  likeRank: 5,
} as const;

/** The kinds that the lobby's mailbox holds. */
export const normalMailType =
  `${mailSubtype.normalMail},${mailSubtype.exchangeShop},${mailSubtype.likeRank}` as const;

const readAttachment = read.record({
  type: read.number,
  /** The id of a prop. */
  subtype: read.number,
  /** Of a timed prop the days. */
  count: read.number,
  couponid: read.maybe(read.number),
});

export type Attachment = read.Read<typeof readAttachment>;

const readFields = read.record({
  id: read.id,
  subject: read.text,
  content: read.text,
  showsender: read.text,
  begintime: read.text,
  readtime: read.text,
  revtime: read.text,
  annex: read.list(readAttachment),
});

/** The server gets an id back as it has given it. */
export type MailId = number | string;

export const isSameId = (a: MailId, b: MailId): boolean => String(a) === String(b);

export const readMail = read.made(readFields, ({ id, begintime, readtime, revtime, ...mail }) => ({
  ...mail,
  mailid: id,
  recvtime: begintime,
  status: readtime ? MailStatus.read : MailStatus.unRead,
  /** 1 once the attachments are claimed. */
  annexstatus: revtime ? 1 : 0,
}));

export type MailRecord = read.Read<typeof readMail>;

export const isClaimable = ({ annex, annexstatus }: MailRecord): boolean => annex.length > 0 && !annexstatus;

const wantsAttention = (mail: MailRecord): boolean => mail.status === MailStatus.unRead || isClaimable(mail);

export const inReadingOrder = (mails: readonly MailRecord[]): MailRecord[] => [
  ...mails.filter(wantsAttention),
  ...mails.filter(mail => !wantsAttention(mail)),
];
