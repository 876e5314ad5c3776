import * as read from '#framework/format/read';

export const MatchState = { early: 0, running: 1, over: 2 } as const;

/** So many players of a day have a rank. */
export const RANKED = 100;

/** What a reminder adds to the points of every hand of the day. */
export const REMINDER_PERCENT = 5;

/** Codes of the service. */
export const NO_RANKING = -3;
export const TOO_FEW_DIAMONDS = -7;

const { number, text } = read;

/** `type` is "gold", "ticket", or with an `id` "prop" or "tprop". */
const readAward = read.record({ type: text, id: number, count: number });

const entry = {
  /** 0 for one who is not ranked. */
  rank: number,
  nickname: text,
  /** Points. */
  count: number,
  /** Below 0 for no head. */
  sex: read.code,
  awards: read.list(readAward),
  signtimes: read.optional(number),
};
const readEntry = read.record(entry);

const readPerson = read.record({
  ...entry,
  /** Hands that he has played in this entry, and those that count. */
  gamenum: number,
  total: number,
  /** The fee of the next entry, and the share by which its points grow. */
  nextpay: read.optional(read.record({ name: text, count: number, addition: number })),
});

const ranking = { date: text, ranklist: read.list(readEntry), person: read.optional(readPerson) };
export const readRanking = read.record(ranking);

const readGift = read.record({
  /** 1 once it has been bought today. */
  state: read.optional(number),
  shopid: number,
  pid: number,
  /** In yuan. */
  price: number,
  gold: number,
  addition: number,
});

export const readMatchInfo = read.record({
  ...ranking,
  state: read.code,
  /** Seconds until it begins. */
  countdown: number,
  today2: text,
  stime: text,
  etime: text,
  bag: readGift,
  /** `date` is the key of a past day's ranking, `date2` its caption. */
  history: read.list(read.record({ date: text, date2: text })),
});

export const readSignUp = read.record({ state: read.code, countdown: number, signtimes: number });

export type Award = read.Read<typeof readAward>;
export type RankEntry = read.Read<typeof readEntry>;
export type Person = read.Read<typeof readPerson>;
export type Ranking = read.Read<typeof readRanking>;
export type Gift = read.Read<typeof readGift>;
export type MatchInfo = read.Read<typeof readMatchInfo>;
export type SignUpResult = read.Read<typeof readSignUp>;
