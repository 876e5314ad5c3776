import type { Payment } from './Bank';
import type { Entry } from './Ledger';
import { type Amount, COUPONS, costs, spentAtOnce, VOUCHER } from './prices';
import type { Seen } from './Shopper';
import { BY_ITSELF, gainedIn, receivedIn, shownIn, spentIn } from './sums';
import type { Wish } from './wishes';

/** What came of a wish: the servers' book and the store's, and what the player has seen. */
export interface Pursuit {
  /** When he first tapped the price, in seconds. */
  since: number;
  player: number;
  /** The first is the one in question. The others he has got meanwhile. */
  wishes: (Pick<Wish, 'price' | 'reward' | 'isPresent'> & { name: string })[];
  entries: readonly Entry[];
  payments: readonly Payment[];
  seen: readonly Seen[];
  /** When he turned to something else: what he has read since may be about that. */
  distracted: number;
}

export interface Fault {
  /** The same each time that this fault happens. */
  what: string;
  details?: string;
}

const SUCCESS = /恭喜|成功/;
/** An offer whose time is over says "您已超时". */
const FAILURE = /失败|(?<!您已)超时|请检查您的网络|未开启|稍后再试/;
/** About a screen that could not be opened. */
const NO_SCREEN = /开小差|获取信息失败|远程服务器未开启/;
const LOOK_YOURSELF = /查看余额/;

/** Where no reward tells of what he has paid. */
const ARRIVED = '已到账';

const OFFER = /现价/;

/** With what he can pay inside the game. */
const PURSE = ['gold', 'zuanshi', COUPONS];
/** Seconds in which a box fills with its words. */
const FILLING = 1;

/** What a player would call wrong. */
export const judge = (pursuit: Pursuit): Fault[] =>
  [wrongCharges, wrongRewards, wrongPromise, wrongWords].flatMap(rule => rule(pursuit));

/** Whether he knows that he has what he wanted. */
export function isTold(pursuit: Pursuit): boolean {
  const { seen, entries, wishes } = pursuit;
  const [{ isPresent, reward }] = wishes;
  if (isPresent) return paymentsIn(pursuit).length > 0;
  const isInSight = entries.some(({ changes }) => PURSE.some(name => changes[name]));
  const hasLooked = isInSight && seen.some(({ text = '' }) => LOOK_YOURSELF.test(text));
  const isToldBy = ({ awards, text = '' }: Seen) =>
    awards || SUCCESS.test(text) || (reward && text.includes(reward));
  return hasLooked || seen.some(isToldBy);
}

/** No popup tells of levels of the pass or of his new name: he sees them. For money he wants a word. */
const isPlain = (entry: Entry): boolean => !entry.changes.yuan && !Object.keys(gainedIn([entry])).length;

const paymentsIn = ({ payments }: Pursuit): Payment[] =>
  payments.filter(({ paid, refusal }) => paid && !refusal);

const chargesIn = ({ entries }: Pursuit, purse: readonly string[]): Entry[] =>
  entries.filter(({ cause, changes }) => !BY_ITSELF.test(cause) && purse.some(name => changes[name] < 0));

const countCharges = (pursuit: Pursuit, purse: readonly string[]): number => chargesIn(pursuit, purse).length;

/** The store knows of payments of which the servers have not heard, and theirs knows of those on other ways. */
const countPayments = (pursuit: Pursuit): number =>
  Math.max(paymentsIn(pursuit).length, countCharges(pursuit, ['yuan']));

const isFree = ({ price }: Pick<Wish, 'price'>): boolean => !!price && !Object.keys(price).length;

function wrongCharges(pursuit: Pursuit): Fault[] {
  const { wishes, entries, distracted } = pursuit;
  const costly = wishes.filter(wish => !isFree(wish));
  // On the way to something else he may have used up what he had.
  if (!costly.length && distracted < Infinity) return [];
  if (!costly.length) return spentIn(entries).length ? [{ what: 'charged for what was free' }] : [];
  const most = costly.length + costly.filter(({ name }) => spentAtOnce[name]).length;
  const charges = countCharges(pursuit, PURSE) + countPayments(pursuit);
  if (charges > most) return [{ what: 'charged twice', details: `${charges} times for ${most}` }];
  const wrong = amountsIn(pursuit).find(amount => !costly.some(wish => costs(wish, amount)));
  return wrong ? [{ what: 'charged another price', details: wrong.join(' ') }] : [];
}

/** What he was charged, by the store's book and by the servers'. */
function amountsIn(pursuit: Pursuit): Amount[] {
  const purse = [...PURSE, 'yuan'];
  return [
    ...paymentsIn(pursuit).map(({ yuan }): Amount => ['yuan', yuan]),
    ...chargesIn(pursuit, purse).flatMap(({ changes }) => {
      const voucher = changes[VOUCHER.id] < 0 ? VOUCHER.diamonds : 0;
      return purse.flatMap((name): Amount[] => (changes[name] < 0 ? [[name, voucher - changes[name]]] : []));
    }),
  ];
}

function wrongRewards(pursuit: Pursuit): Fault[] {
  const { wishes, seen, payments, player } = pursuit;
  if (seen.some(({ awards, numid }) => awards && numid !== player))
    return [{ what: 'somebody else was told' }];
  const untold = payments.find(
    ({ refusal }) => refusal && !seen.some(({ text }) => text?.includes(refusal) || text?.includes('退')),
  );
  if (untold) return [{ what: 'refunded without a word', details: untold.refusal }];
  if (!wishes.some(({ reward }) => reward)) return wrongAwards(pursuit);
  // Words don't tell whose they are.
  return pursuit.distracted < Infinity ? [] : wrongPraise(pursuit);
}

/** A prop that he has got for his own gold, diamonds or beads, on the way to what he wants. */
const isToldInWords = ({ entries, seen }: Pursuit, name: string): boolean =>
  seen.some(({ text = '' }) => SUCCESS.test(text)) &&
  entries.some(({ changes }) => changes[name] > 0 && [...PURSE, 'beads'].some(purse => changes[purse] < 0));

function wrongAwards(pursuit: Pursuit): Fault[] {
  const { entries, seen } = pursuit;
  const [gained, received, shown] = [gainedIn(entries), receivedIn(entries), shownIn(seen, entries)];
  return [...new Set([...Object.keys(gained), ...Object.keys(shown)])].flatMap(name => {
    const [has = 0, sees = 0] = [gained[name], shown[name]];
    const details = `${name}: ${sees} for ${has}`;
    if (sees === has || sees === received[name] || (sees < has && isToldInWords(pursuit, name))) return [];
    if (sees > has) return { what: 'told of more than he has', details };
    return { what: sees ? 'told of less than he has' : 'never told', details };
  });
}

/** For a reward that words tell of. */
function wrongPraise(pursuit: Pursuit): Fault[] {
  const { seen, entries } = pursuit;
  const [wish] = pursuit.wishes;
  const { reward = '' } = wish;
  // Who comes back for it sees a popup, or has it in sight, as his new name.
  const done = entries.filter(isFree(wish) ? isGift : isCharge);
  const popups = seen.filter(popup => popup.awards && done.some(entry => tellsOf(popup, entry))).length;
  const words = wordsIn(seen, reward) + wordsIn(seen, ARRIVED);
  const [told, deeds] = [words + popups, countDeeds(pursuit)];
  const details = `"${reward}" ${told} for ${deeds}`;
  if (told > deeds) return [{ what: 'told twice', details }];
  // What is free may be had twice, and the second box takes the place of the first.
  const isKnown = done.every(isPlain) || (isFree(wish) && told > 0);
  return told < deeds && !isKnown ? [{ what: 'never told', details }] : [];
}

function tellsOf(popup: Seen, entry: Entry): boolean {
  const [gained, shown] = [gainedIn([entry]), shownIn([popup], [entry])];
  return Object.keys(shown).some(name => shown[name] === gained[name]);
}

/** How often he has read something. */
function wordsIn(seen: readonly Seen[], words: string): number {
  const told = seen.filter(({ text }) => text?.includes(words));
  return told.filter(({ time }, i) => !(time - told[i - 1]?.time < FILLING)).length;
}

/** How often the servers have done what he wanted. */
function countDeeds(pursuit: Pursuit): number {
  const [wish] = pursuit.wishes;
  if (!wish.price) return countPayments(pursuit);
  return isFree(wish) ? pursuit.entries.filter(isGift).length : countCharges(pursuit, PURSE);
}

const isCharge = ({ changes }: Entry): boolean => [...PURSE, 'yuan'].some(name => changes[name] < 0);

const isGift = ({ changes }: Entry): boolean => Object.values(changes).some(change => change > 0);

/** What an offer has named last, when he paid for it. */
function wrongPromise({ seen, payments, entries, distracted }: Pursuit): Fault[] {
  const { begun = 0 } = payments.find(({ begun, paid }) => paid && begun < distracted) ?? {};
  const offer = seen.filter(({ time, text = '' }) => time <= begun && OFFER.test(text)).at(-1)?.text;
  const golds = entries.flatMap(({ changes: { gold } }) => (gold > 0 ? String(gold) : []));
  return offer && golds.length && !golds.some(gold => offer.includes(gold))
    ? [{ what: 'he gets something else', details: offer }]
    : [];
}

function wrongWords({ entries, seen, payments, distracted }: Pursuit): Fault[] {
  return seen.flatMap(({ time, text = '', isOpening }) => {
    if (time > distracted || (isOpening && NO_SCREEN.test(text))) return [];
    const hasIt = entries.some(entry => entry.time <= time && isGift(entry));
    const isPaying = payments.some(({ begun, paid }) => begun <= time && paid);
    // Then the game knows no more than he does.
    const isStoreSilent = payments.some(({ begun, told = Infinity }) => begun <= time && told > time);
    if (hasIt && FAILURE.test(text)) return { what: '"failed", and he has it', details: text };
    if ((hasIt || isPaying) && !isStoreSilent && LOOK_YOURSELF.test(text))
      return { what: 'he is to look for himself', details: text };
    return [];
  });
}

/** All that has happened, in its order, in seconds since his first tap. */
export function storyOf({ since, entries, payments, seen }: Pursuit): string {
  const lines = [
    ...entries.map(({ time, cause, changes }) => ({ time, text: `${cause}: ${JSON.stringify(changes)}` })),
    ...seen.map(({ time, text, awards }) => ({
      time,
      text: awards ? `he sees ${JSON.stringify(awards)}` : `he reads "${text}"`,
    })),
    ...payments.flatMap(({ begun, paid, manner }) => [
      { time: begun, text: `the store ${manner}` },
      ...(paid ? [{ time: paid, text: 'he has paid' }] : []),
    ]),
  ];
  return lines
    .sort((a, b) => a.time - b.time)
    .map(({ time, text }) => `${(time - since).toFixed(1)} ${text}`)
    .join('\n');
}
