import type { Payment } from './Bank';
import type { Entry } from './Ledger';
import type { Seen } from './Shopper';
import type { Wish } from './wishes';

/** What came of a wish: the servers' book and the store's, and what the player has seen. */
export interface Pursuit {
  /** When he first tapped the price, in seconds. */
  since: number;
  player: number;
  wish: Pick<Wish, 'price' | 'reward' | 'bringsNothing' | 'isPresent'>;
  entries: readonly Entry[];
  payments: readonly Payment[];
  seen: readonly Seen[];
}

export interface Fault {
  /** The same each time that this fault happens. */
  what: string;
  details?: string;
}

const FAILURE = /失败|超时|请检查您的网络|未开启|稍后再试/;
const SUCCESS = /恭喜|成功/;
const LOOK_YOURSELF = /查看余额/;

/** Cards and marks among his props, of which a popup may tell or not. */
const UNTOLD = /^(120177|120178|120315|120345|called .*|head .*)$/;
/** What a reward popup names beside the rewards: its own settings, and rights that no purse holds. */
const NO_AWARDS = /^(isOrder|adAward|forceNotClose|1\d{7})$/;
/** What his VIP level lets him wear is his as soon as the wardrobe is asked for, and coupons end when he asks for them. */
const BY_ITSELF = /PropsData|PlayerConnect/;

/** Seconds. */
const FILLING = 1;

type Sums = Record<string, number>;

function add(sums: Sums, name: string, amount: number): void {
  if (!UNTOLD.test(name) && Number.isFinite(amount)) sums[name] = (sums[name] ?? 0) + amount;
}

const UNTIL = /^until (.*)/;
const dressIn = (name: string): string | undefined => UNTIL.exec(name)?.[1];

/** Of gold and diamonds each change counts. Of a prop what is left: one that is used at once needs no word. */
const MONEY = ['gold', 'zuanshi'];
/** With what he can pay inside the game. */
const PURSE = [...MONEY, '130042'];

/** What has come, or with a `sign` of -1 gone. A dress counts as one, for however many days it is. */
function sumOf(entries: readonly Entry[], sign = 1): Sums {
  const sums: Sums = {};
  for (const { cause, changes } of entries)
    for (const [name, change] of BY_ITSELF.test(cause) ? [] : Object.entries(changes))
      if (sign * change > 0) add(sums, dressIn(name) ?? name, dressIn(name) ? 1 : sign * change);
  return sums;
}

function gainedIn(entries: readonly Entry[]): Sums {
  const [gained, spent] = [sumOf(entries), sumOf(entries, -1)];
  for (const name of Object.keys(gained)) if (!MONEY.includes(name)) gained[name] -= spent[name] ?? 0;
  return gained;
}

function shownIn({ seen, entries }: Pursuit): Sums {
  const sums: Sums = {};
  const dresses = entries.flatMap(({ changes }) => Object.keys(changes).map(dressIn));
  for (const [name, amount] of seen.flatMap(({ awards = {} }) => Object.entries(awards).map(awardIn)))
    if (!NO_AWARDS.test(name)) add(sums, name, dresses.includes(name) ? 1 : amount);
  return sums;
}

/** They come by their names, or as a list of records with a key. */
function awardIn([name, value]: [string, unknown]): [name: string, amount: number] {
  const award = Object(value) as { key?: unknown; value?: unknown };
  return [String(award.key ?? name), Number(award.value ?? value)];
}

/** Whether he knows that he has what he wanted. */
export function isTold(pursuit: Pursuit): boolean {
  const { seen, entries, wish } = pursuit;
  if (wish.isPresent) return paymentsIn(pursuit).length > 0;
  const hasLooked = seen.some(({ text = '' }) => LOOK_YOURSELF.test(text)) && entries.length > 0;
  const isToldBy = ({ awards, text = '' }: Seen) =>
    awards || SUCCESS.test(text) || (wish.reward && text.includes(wish.reward));
  return hasLooked || seen.some(isToldBy);
}

/** What a player would call wrong. */
export function judge(pursuit: Pursuit): Fault[] {
  return [...wrongCharges(pursuit), ...wrongRewards(pursuit), ...wrongWords(pursuit)];
}

const paymentsIn = ({ payments, since }: Pursuit) =>
  payments.filter(({ begun, paid, isRefunded }) => begun >= since && paid && !isRefunded);

const countCharges = ({ entries }: Pursuit, purse: readonly string[]): number =>
  entries.filter(({ changes }) => purse.some(name => changes[name] < 0)).length;

/** The store knows of payments of which the servers have not heard, and theirs knows of those on other ways. */
const countPayments = (pursuit: Pursuit): number =>
  Math.max(paymentsIn(pursuit).length, countCharges(pursuit, ['yuan']));

const isFree = ({ wish: { price } }: Pursuit): boolean => !!price && !Object.keys(price).length;

function wrongCharges(pursuit: Pursuit): Fault[] {
  if (isFree(pursuit))
    return Object.keys(sumOf(pursuit.entries, -1)).length ? [{ what: 'charged for what was free' }] : [];
  // With money he may buy diamonds for something that he gets at once.
  const spent = pursuit.wish.price ? countCharges(pursuit, PURSE) : 0;
  const charges = spent + countPayments(pursuit);
  return charges > 1 ? [{ what: 'charged twice', details: `${charges} times` }] : [];
}

/** How often the servers have done what he wanted. */
function countDeeds(pursuit: Pursuit): number {
  if (!pursuit.wish.price) return countPayments(pursuit);
  if (!isFree(pursuit)) return countCharges(pursuit, PURSE);
  return pursuit.entries.filter(({ changes }) => Object.values(changes).some(change => change > 0)).length;
}

/** How often he has read something. A box may still be filling. */
function wordsIn(seen: readonly Seen[], words: string): number {
  const told = seen.filter(({ text }) => text?.includes(words));
  return told.filter(({ time }, i) => !(time - told[i - 1]?.time < FILLING)).length;
}

function wrongRewards(pursuit: Pursuit): Fault[] {
  const { wish, seen, entries, player } = pursuit;
  const { reward } = wish;
  if (seen.some(({ awards, numid }) => awards && numid !== player))
    return [{ what: 'somebody else was told' }];
  if (reward) {
    const [words, deeds] = [wordsIn(seen, reward), countDeeds(pursuit)];
    const details = `"${reward}" ${words} times for ${deeds}`;
    if (words < deeds) return [{ what: 'never told', details }];
    return words > deeds ? [{ what: 'told twice', details }] : [];
  }
  const [gained, shown] = [gainedIn(entries), shownIn(pursuit)];
  return [...new Set([...Object.keys(gained), ...Object.keys(shown)])].flatMap(name => {
    const [has = 0, sees = 0] = [gained[name], shown[name]];
    const details = `${name}: ${sees} for ${has}`;
    if (sees === has) return [];
    return {
      what: sees > has ? 'told of more than he has' : sees ? 'told of less than he has' : 'never told',
      details,
    };
  });
}

function wrongWords(pursuit: Pursuit): Fault[] {
  const { entries, seen } = pursuit;
  const hasPaid = entries.length > 0 || paymentsIn(pursuit).length > 0;
  const delivery = entries.find(({ changes }) => Object.values(changes).some(change => change > 0));
  return seen.flatMap(({ time, text = '' }) => {
    if (hasPaid && LOOK_YOURSELF.test(text)) return { what: 'he is to look for himself', details: text };
    const isWrong = delivery && time >= delivery.time && FAILURE.test(text);
    return isWrong ? { what: '"failed", and he has it', details: text } : [];
  });
}

/** All that has happened, in its order, in seconds since his first tap. */
export function storyOf({ since, entries, payments, seen }: Pursuit): string {
  const lines = [
    ...entries.map(({ time, cause, changes }) => ({ time, text: `${cause}: ${JSON.stringify(changes)}` })),
    ...seen.map(({ time, text, awards, box }) => ({
      time,
      text: awards ? `he sees ${JSON.stringify(awards)}` : `he reads ${box}: ${text}`,
    })),
    ...payments.flatMap(({ begun, paid, manner }) => [
      { time: begun, text: `the store ${manner}` },
      ...(paid ? [{ time: paid, text: 'he has paid' }] : []),
    ]),
  ];
  return lines
    .filter(({ time }) => time >= since)
    .sort((a, b) => a.time - b.time)
    .map(({ time, text }) => `${(time - since).toFixed(1)} ${text}`)
    .join('\n');
}
