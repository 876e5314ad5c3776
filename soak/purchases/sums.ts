import type { Entry } from './Ledger';
import type { Seen } from './Shopper';

type Sums = Record<string, number>;

/** Of gold and diamonds each gain counts. Of a prop what is left: one that is used at once needs no word. */
const MONEY = ['gold', 'zuanshi'];
/** What the servers note among his belongings and no reward tells of: marks, cards, a VIP's frame, his name and his head. */
const UNTOLD = /^(120177|120178|120315|120339|120345|called .*|head .*)$/;
/** What a reward popup names beside the rewards: its own settings, and rights that no purse holds. */
const NO_AWARDS = /^(isOrder|adAward|forceNotClose|1\d{7})$/;
/** Some things come or end by themselves when he asks for what he has, or logs in, as another link may begin just then. */
export const BY_ITSELF = /PropsData|PlayerConnect|EncryptVer/;

const dressIn = (name: string): string | undefined => /^until (.*)/.exec(name)?.[1];

function add(sums: Sums, name: string, amount: number): void {
  if (!UNTOLD.test(name) && Number.isFinite(amount)) sums[name] = (sums[name] ?? 0) + amount;
}

/** A dress counts as one, for however many days it is. */
function sumOf(entries: readonly Entry[], sign: 1 | -1): Sums {
  const sums: Sums = {};
  for (const { cause, changes } of entries)
    for (const [name, change] of Object.entries(changes)) {
      const dress = dressIn(name);
      const isOwn = BY_ITSELF.test(cause) && (dress || change < 0);
      if (sign * change > 0 && !isOwn) add(sums, dress ?? name, dress ? 1 : sign * change);
    }
  return sums;
}

/** Of what something was taken from him. */
export const spentIn = (entries: readonly Entry[]): string[] => Object.keys(sumOf(entries, -1));

/** Also what he has used up since. */
export const receivedIn = (entries: readonly Entry[]): Sums => sumOf(entries, 1);

export function gainedIn(entries: readonly Entry[]): Sums {
  const [gained, spent] = [sumOf(entries, 1), sumOf(entries, -1)];
  for (const name of Object.keys(gained)) if (!MONEY.includes(name)) gained[name] -= spent[name] ?? 0;
  return gained;
}

/** The entries tell which of the props are dresses. */
export function shownIn(seen: readonly Seen[], entries: readonly Entry[]): Sums {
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
