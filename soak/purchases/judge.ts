import type { Payment } from './Bank';
import type { Entry } from './Ledger';
import type { Seen } from './Shopper';

/** What a life was like from the first tap on a price: the servers' books, the store's, and what he has seen. */
export interface Record_ {
  wish: string;
  since: number;
  /** Of what he owns already, for one purchase. Without it he pays with money. */
  price?: { gold?: number; diamonds?: number; coupons?: number };
  /** Words that tell of the reward where no popup does. */
  reward?: string;
  entries: readonly Entry[];
  payments: readonly Payment[];
  seen: readonly Seen[];
  /** How long he was left in peace at the end. */
  calm: number;
}

export interface Fault {
  what: string;
  details?: string;
}

const FAILURE = /失败|超时|请检查您的网络|网络异常/;
const LOOK_YOURSELF = /没有收到/;

/** Marks and cards among his props, of which a reward may tell or not. */
const MARKS = ['120345', '120178', '120315'];
/** What his VIP level lets him wear is added when the wardrobe is asked for. */
const WARDROBE = /PropsData/;

type Sums = { [name: string]: number };

function add(sums: Sums, name: string, amount: number): void {
  sums[name] = (sums[name] ?? 0) + amount;
}

/** A dress counts as one, for however many days it is. */
function gainsOf(entries: readonly Entry[], sign = 1): Sums {
  const sums: Sums = {};
  for (const { cause, changes } of entries) {
    if (WARDROBE.test(cause)) continue;
    for (const [name, change] of Object.entries(changes)) {
      const [, dress] = /^until (.*)/.exec(name) ?? [];
      if (sign * change > 0 && !MARKS.includes(dress ?? name))
        add(sums, dress ?? name, dress ? 1 : sign * change);
    }
  }
  return sums;
}

function shownIn(seen: readonly Seen[], dresses: ReadonlySet<string>): Sums {
  const sums: Sums = {};
  for (const { awards = {} } of seen)
    for (const [name, value] of Object.entries(awards)) {
      const amount =
        typeof value === 'object' ? Number((value as { value?: number })?.value ?? 1) : Number(value);
      if (![...MARKS, 'isOrder', 'adAward', 'forceNotClose'].includes(name))
        add(sums, name, dresses.has(name) ? 1 : amount);
    }
  return sums;
}

export function judge(life: Record_): Fault[] {
  const { price, reward, entries, payments, seen } = life;
  const faults: Fault[] = [];
  const blame = (what: string, details?: string) => faults.push({ what, details });

  const paid = payments.filter(({ paid, isRefunded }) => paid && !isRefunded);
  const [gained, spent] = [gainsOf(entries), gainsOf(entries, -1)];
  const unpaid = paid.find(({ isSettled }) => !isSettled);
  if (paid.length > 1) blame('charged twice', `${paid.length} payments`);
  if (unpaid) blame('paid for nothing');
  // Diamonds that he buys can be for something that he gets at once.
  const zuanshi = price ? price.diamonds : gained.zuanshi;
  const prices = { gold: price?.gold, zuanshi, 130042: price?.coupons };
  for (const [name, count = 0] of Object.entries(prices))
    if (spent[name] > count)
      blame(count ? 'charged twice' : 'charged unasked', `${spent[name]} ${name} for ${count}`);

  const dresses = new Set(
    entries.flatMap(({ changes }) =>
      Object.keys(changes).flatMap(name => /^until (.*)/.exec(name)?.[1] ?? []),
    ),
  );
  const shown = shownIn(seen, dresses);
  if (reward) {
    const words = seen.filter(({ text }) => text?.includes(reward)).length;
    const purchases = entries.filter(({ changes }) =>
      Object.values(changes).some(change => change < 0),
    ).length;
    const count = price ? purchases : paid.length;
    if (words < count) blame('never told what he has');
    if (words > count) blame('told twice');
  } else
    for (const name of new Set([...Object.keys(gained), ...Object.keys(shown)])) {
      const [has, sees] = [gained[name] ?? 0, shown[name] ?? 0];
      if (sees < has) blame(sees ? 'shown less than he has' : 'never shown', `${name}: ${sees} for ${has}`);
      if (sees > has) blame('shown more than he has', `${name}: ${sees} for ${has}`);
    }

  const firstGain = entries.find(({ changes }) => Object.values(changes).some(change => change > 0))?.time;
  for (const { time, text = '' } of seen) {
    if (firstGain !== undefined && time >= firstGain && FAILURE.test(text))
      blame('"failed" about what he has', text);
    if (LOOK_YOURSELF.test(text)) blame('he is to look for himself', text);
  }
  return faults;
}

/** All that has happened, in its order, in seconds since his first tap. */
export function storyOf({ since, entries, payments, seen }: Record_): string {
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
    .sort((a, b) => a.time - b.time)
    .map(({ time, text }) => `${(time - since).toFixed(1)} ${text}`)
    .join('\n');
}
