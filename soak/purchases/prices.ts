import type { Wish } from './wishes';

/** In yuan, as the shops name them. Some depend on chance, or on what he has paid before. */
const LUCKY_BOXES = [168, 258, 328, 648];
const ROOM_GIFTS = [6, 8, 12, 18, 25];

/** What a player expects to pay for what he buys with money: a list of the judge's own, for the servers' may be wrong. */
const prices: Record<string, readonly number[]> = {
  'a role': [68],
  'a role in the shop': [68],
  'a bubble': [6],
  diamonds: [8],
  gold: [8],
  'the gold of a coupon': [6, 12, 198],
  'the theme of the shop': [30],
  'a deal of the day': [6],
  'a VIP pack': [18],
  'a VIP level': [37],
  'the week card': [10],
  'the month card': [30],
  'the first charge': [6],
  'the daily offer': [6],
  'the chat pack': [12],
  'the mystery gift': [6],
  'the gift of a room': ROOM_GIFTS,
  'the gift of a room for diamonds': ROOM_GIFTS,
  'the gift after a win': [6],
  'the gift after a loss': [6],
  'the no-loss gift': [6],
  'the gift of a bankrupt': [68],
  'diamonds for a portrait': [8],
  'diamonds for a new name': [8],
  'diamonds for treasure boxes': [8],
  'the battle pass': [68],
  'the play pass': [18],
  'the lucky box': LUCKY_BOXES,
  'another lucky box': LUCKY_BOXES,
  'a shaken prize': [1, 3, 8, 18, 30, 68],
  'the week card of a newcomer': [1],
  'the larger subsidy': [1],
  'the pack of a homecomer': [6],
  'the gift of the prize match': [6],
  'a tip in a web game': [6],
};

/** Diamonds that he buys for something, and that are spent on it at once. */
export const spentAtOnce: Record<string, number> = {
  'diamonds for a portrait': 60,
  'diamonds for a new name': 80,
  'diamonds for treasure boxes': 20,
};

/** As the ledger names them. */
export const COUPONS = '130042';
/** A member has one each week for what costs 80 diamonds. It is spent with them. */
export const VOUCHER = { id: '120274', diamonds: 6 };
const DIAMONDS_PER_YUAN = 10;

/** In a currency of the ledger. */
export type Amount = [currency: string, amount: number];

/** Whether a wish costs so much. What is sold for money can often be had for diamonds, and the other way round. */
export function costs({ name, price = {} }: Pick<Wish, 'price'> & { name: string }, paid: Amount): boolean {
  const [currency, amount] = paid;
  if (currency === 'gold') return amount === price.gold;
  if (currency === COUPONS) return amount === price.coupons;
  const diamonds = currency === 'yuan' ? amount * DIAMONDS_PER_YUAN : amount;
  const others = (prices[name] ?? []).map(yuan => yuan * DIAMONDS_PER_YUAN);
  return [price.diamonds, spentAtOnce[name], ...others].includes(diamonds);
}
