import type { Seller } from '#lobby/features/sellers.fixture';
import type { Payment } from './Bank';
import type { Entry } from './Ledger';
import type { Seen } from './Shopper';

/** What came of a wish: the servers' book and the store's, and what the player has seen. */
export interface Pursuit {
  /** When he first tapped the price, in seconds. */
  since: number;
  player: number;
  seller: Pick<Seller, 'price' | 'reward' | 'bringsNothing'>;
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
const UNTOLD = ['120177', '120178', '120315', '120345'];
/** What a reward popup names beside the rewards: its own settings, and rights that no purse holds. */
const NO_AWARDS = /^(isOrder|adAward|forceNotClose|1\d{7})$/;
/** What his VIP level lets him wear is his as soon as the wardrobe is asked for. */
const WARDROBE = /PropsData/;

type Sums = Record<string, number>;

function add(sums: Sums, name: string, amount: number): void {
  if (!UNTOLD.includes(name)) sums[name] = (sums[name] ?? 0) + amount;
}

const UNTIL = /^until (.*)/;
const dressIn = (name: string): string | undefined => UNTIL.exec(name)?.[1];

/** Of gold and diamonds each change counts. Of a prop what is left: one that is used at once needs no word. */
const MONEY = ['gold', 'zuanshi'];
/** In what a player can pay. */
const PRICED = [...MONEY, '130042'];

/** What has come, or with a `sign` of -1 gone. A dress counts as one, for however many days it is. */
function sumOf(entries: readonly Entry[], sign = 1): Sums {
  const sums: Sums = {};
  for (const { cause, changes } of entries)
    for (const [name, change] of WARDROBE.test(cause) ? [] : Object.entries(changes))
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
export function isTold({ seen, entries, seller: { reward = '' } }: Pursuit): boolean {
  const hasLooked = seen.some(({ text = '' }) => LOOK_YOURSELF.test(text)) && entries.length > 0;
  return (
    hasLooked ||
    seen.some(({ awards, text }) => awards || (reward && text?.includes(reward)) || SUCCESS.test(text ?? ''))
  );
}

/** What a player would call wrong. */
export function judge(pursuit: Pursuit): Fault[] {
  return [...wrongCharges(pursuit), ...wrongRewards(pursuit), ...wrongWords(pursuit)];
}

const paymentsIn = ({ payments, since }: Pursuit) =>
  payments.filter(({ begun, paid, isRefunded }) => begun >= since && paid && !isRefunded);

function wrongCharges(pursuit: Pursuit): Fault[] {
  const { entries, seller } = pursuit;
  const paid = paymentsIn(pursuit).length;
  // Diamonds that he buys can be for something that he gets at once.
  const spent = entries.filter(({ changes }) => PRICED.some(name => changes[name] < 0)).length;
  const charges = seller.price ? spent + paid : Math.max(spent, paid);
  return charges > 1 ? [{ what: 'charged twice', details: `${charges} times` }] : [];
}

function wrongRewards(pursuit: Pursuit): Fault[] {
  const { seller, seen, entries, player } = pursuit;
  const { price, reward } = seller;
  if (seen.some(({ awards, numid }) => awards && numid !== player))
    return [{ what: 'somebody else was told' }];
  if (reward) {
    const words = seen.filter(({ text }) => text?.includes(reward)).length;
    const purchases = price
      ? entries.filter(({ changes }) => PRICED.some(name => changes[name] < 0))
      : paymentsIn(pursuit);
    const details = `"${reward}" ${words} times for ${purchases.length}`;
    if (words < purchases.length) return [{ what: 'never told', details }];
    return words > purchases.length ? [{ what: 'told twice', details }] : [];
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
