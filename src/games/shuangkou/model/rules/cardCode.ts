import { without } from '#games/common/model/without';

export const CardColor = {
  CC_NONE1: 0,
  CC_DIAMOND: 1,
  CC_CLUB: 2,
  CC_HEART: 3,
  CC_SPADE: 4,
  CC_COUNT: 5,
} as const;

/** What is printed on a card. */
export const CardValue = {
  CV_NONE: 0,
  CV_A: 1,
  CV_2: 2,
  CV_3: 3,
  CV_4: 4,
  CV_5: 5,
  CV_6: 6,
  CV_7: 7,
  CV_8: 8,
  CV_9: 9,
  CV_10: 10,
  CV_J: 11,
  CV_Q: 12,
  CV_K: 13,
  CV_SJ: 14,
  CV_BJ: 15,
  CV_COUNT: 16,
} as const;

/** The rank, by which cards beat each other. There are no ranks 1 and 2. */
export const CardPower = {
  CP_NONE1: 0,
  CP_3: 3,
  CP_4: 4,
  CP_5: 5,
  CP_6: 6,
  CP_7: 7,
  CP_8: 8,
  CP_9: 9,
  CP_10: 10,
  CP_J: 11,
  CP_Q: 12,
  CP_K: 13,
  CP_A: 14,
  CP_2: 15,
  CP_SJ: 16,
  CP_BJ: 17,
  CP_COUNT: 18,
} as const;

export type Cards = readonly number[];

export const FACES = 13;

const SUIT_NAMES = ['DIAMOND', 'CLUB', 'HEART', 'SPADE'] as const;
const FACE_NAMES = ['A', '2', '3', '4', '5', '6', '7', '8', '9', '10', 'J', 'Q', 'K'] as const;
type PlainCard = `CID_${(typeof SUIT_NAMES)[number]}_${(typeof FACE_NAMES)[number]}`;

const plainCards = Object.fromEntries(
  SUIT_NAMES.flatMap((suit, s) => FACE_NAMES.map((face, f) => [`CID_${suit}_${face}`, s * FACES + f + 1])),
) as Record<PlainCard, number>;

/** Such as `CID_CLUB_A`, 14. Both packs use the same ids; a hidden card is `CID_NONE`. */
export const CardID = {
  CID_NONE: 0,
  ...plainCards,
  CID_SJ: 53,
  CID_BJ: 54,
  CID_BACK: 55,
  CID_COUNT: 56,
} as const;

const { CID_SJ, CID_BJ } = CardID;
const { CV_2, CV_SJ, CV_BJ } = CardValue;

/** The ids of one pack. */
export const PACK: Cards = Array.from({ length: CID_BJ }, (_, i) => i + 1);

export const isJoker = (card: number): boolean => card === CID_SJ || card === CID_BJ;

const rankOfFace = (face: number): number => (face <= CV_2 ? face + FACES : face < CV_SJ ? face : face + 2);

/** Faces by id − 1. */
const ucCardValue: Cards = PACK.map(id => (isJoker(id) ? id - CID_SJ + CV_SJ : ((id - 1) % FACES) + 1));
/** Ranks by id − 1. */
const ucCardPower: Cards = ucCardValue.map(rankOfFace);
/** Suits by the id itself. */
const ucCardColor: Cards = [0, ...PACK.map(id => (isJoker(id) ? 0 : Math.ceil(id / FACES)))];

export const strCardValue = '牌背 A 2 3 4 5 6 7 8 9 10 J Q K 小王 大王'.split(' ');
const strCardColor = ['', '方', '梅', '红', '黑'];

// A hidden card and a card back have no face, rank or suit: 0.
export const faceOf = (card: number): number => ucCardValue[card - 1] ?? CardValue.CV_NONE;
export const rankOf = (card: number): number => ucCardPower[card - 1] ?? CardPower.CP_NONE1;
export const suitOf = (card: number): number => ucCardColor[card] ?? CardColor.CC_NONE1;

/** Such as 红5 or 大王. */
export const cardName = (card: number): string => strCardColor[suitOf(card)] + strCardValue[faceOf(card)];

/** A joker may be named by its face or by its id. */
export function getCardByValue(face: number, suit: number): number {
  if (face === CV_SJ || face === CID_SJ) return CID_SJ;
  if (face === CV_BJ || face === CID_BJ) return CID_BJ;
  return face + FACES * (suit - 1);
}

const compCardsByValue = (a: number, b: number): number => rankOf(b) - rankOf(a) || suitOf(b) - suitOf(a);

/** The highest rank first; within a rank spades, hearts, clubs, diamonds. */
export const sortMaxCardsByValue = (cards: Cards): number[] => [...cards].sort(compCardsByValue);

export const sortMinCardsByValue = (cards: Cards): number[] =>
  [...cards].sort((a, b) => compCardsByValue(b, a));

export const withoutCards = without<number>;

export const areSameCards = (some: Cards, others: Cards): boolean =>
  some.length === others.length && holdsCards(some, others);

/** Whether all of `wanted` are among the cards, copies counted. */
export const holdsCards = (cards: Cards, wanted: Cards): boolean =>
  withoutCards(cards, wanted).length === cards.length - wanted.length;
