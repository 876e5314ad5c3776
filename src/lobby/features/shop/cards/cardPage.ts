import * as read from '#framework/format/read';
import { type CardType, CardTypeString } from './monthConfig';

/** The `typeid` of each request, which is also the end of its address. */
export const CardRequest = { page: 721, login: 722, task: 723, accumulated: 724, history: 725 } as const;

export const AwardStatus = { notYet: -1, due: 0, claimed: 1 } as const;

const readType: read.Reader<CardType, CardType> = value =>
  Object.hasOwn(CardTypeString, read.text(value)) ? (value as CardType) : 'gold';

/** Of the head frame `count` is the days, and `id` its prop. */
const readAward = read.record({ type: readType, count: read.number, id: read.optional(read.number) });
export type Award = read.Read<typeof readAward>;

const readDaily = read.record({
  award: readAward,
  status: read.code,
  title: read.maybe(read.text),
  need: read.maybe(read.number),
  done: read.optional(read.number),
});
export type Daily = read.Read<typeof readDaily>;

const readMilestone = read.record({ day: read.number, id: read.number, award: readAward, status: read.code });
export type Milestone = read.Read<typeof readMilestone>;

const readCard = read.record({
  isBuy: read.code,
  /** Not 0 while a reward waits. */
  redDot: read.numberOr(1),
  /** The day of the period, from 1, and the seconds that are left of it. */
  sort: read.maybe(read.number),
  countdown: read.maybe(read.number),
  login: read.maybe(readDaily),
  task: read.maybe(readDaily),
  /** On how many days the task's reward was claimed, and what that brings. */
  accumulatedDays: read.maybe(read.number),
  accumulated: read.maybe(read.list(readMilestone)),
  /** With flag 0 the first period of a subscription has this price, in fen. */
  channel: read.maybe(read.record({ flag: read.code, price: read.number })),
});
export type Card = read.Read<typeof readCard>;

/** Which goods of which shop, by their price in yuan. */
const readPayEntry = read.record({ pid: read.number, shopid: read.number });
export type PayEntry = read.Read<typeof readPayEntry>;
const readPayEntries = read.table(readPayEntry);

export const readCardPage = read.record({
  showTab: read.text,
  weekCard: read.optional(readCard),
  monthCard: read.optional(readCard),
  /** Only the full page has any. */
  payConfigs: read.maybe(read.record({ common: readPayEntries, huawei: readPayEntries })),
});
export type CardPage = read.Read<typeof readCardPage>;

/** By `TableKey`. One of which the page tells nothing is not held. */
export const cardsOf = ({ weekCard, monthCard }: CardPage): Card[] =>
  [weekCard, monthCard].map(card => card ?? readCard({}));

/** `first`: the player's first claim ever. */
export const readClaim = read.record({ award: read.optional(readAward), first: read.boolean });
export type Claim = read.Read<typeof readClaim>;

/** `state` 1: claimed. */
const readPast = read.record({ award: readAward, state: read.number });
export const readHistory = read.record({ list: read.list(read.record({ login: readPast, task: readPast })) });
export type History = read.Read<typeof readHistory>;
