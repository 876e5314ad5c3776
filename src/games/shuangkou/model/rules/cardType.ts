import type { Cards } from './cardCode';
import { type CardRules, ENUM_GAME_MODE, isStrict } from './cardRules';

/** A type is 100 × the cards in a group + the number of groups in a row; others are made with `typeOf`. */
export const CardsType = {
  /** No combination, or a pass. */
  CT_0_JUNKO_0_CONTINUOUS: 0,
  CT_1_JUNKO_1_CONTINUOUS: 101,
  CT_2_JUNKO_1_CONTINUOUS: 201,
  CT_3_JUNKO_1_CONTINUOUS: 301,
  /** Bombs begin here. */
  CT_4_JUNKO_0_CONTINUOUS: 400,
  /** Bombs of jokers begin here. */
  CT_0_KING: 10000,
  CT_3_KING: 10006,
  CT_4_KING: 10007,
  /** Four jokers where none is wild. */
  CT_4_KING_NORMAL: 10008,
} as const;

/** Cards with the type as which they are played. */
export interface Play {
  cards: Cards;
  type: number;
}

/** The cards of the smallest bomb. */
export const BOMB_SIZE = 4;

const { CT_3_KING, CT_4_KING, CT_4_KING_NORMAL } = CardsType;

export const typeOf = (size: number, length = 1): number => size * 100 + length;
/** The cards in a group; in a run of bombs, in the smallest. */
export const groupSize = (type: number): number => Math.floor(type / 100);
export const runLength = (type: number): number => type % 100;
export const isBombType = (type: number): boolean => type >= CardsType.CT_4_JUNKO_0_CONTINUOUS;
export const isJokerBomb = (type: number): boolean => type > CardsType.CT_0_KING;

export const getType4King = ({ nGameMode }: CardRules): number =>
  nGameMode === ENUM_GAME_MODE.ZW_GAME_STEP_MWSK ? CT_4_KING_NORMAL : CT_4_KING;

/** The lines by which bombs rank; those of jokers are not ranked by it. */
export const getCardLine = (type: number): number =>
  groupSize(type) + (runLength(type) > 1 ? runLength(type) : 0);

/** Three jokers stand between five lines and six, four between six and seven or above all. */
export function bombStrength(type: number, rules: CardRules): number {
  if (type === CT_3_KING) return 5.5;
  if (type === getType4King(rules)) return rules.nTWZ === 1 ? Number.MAX_SAFE_INTEGER : 6.5;
  return getCardLine(type);
}

/** 1: `type` beats `toBeat` by its kind; 0: the ranks decide; −1: it cannot beat it. */
export function compCardLine(type: number | undefined, toBeat: number | undefined, rules: CardRules): number {
  if (type == null) return -1;
  if (toBeat == null) return 1;
  if (!isBombType(type)) return type === toBeat ? 0 : -1;
  if (!isBombType(toBeat)) return 1;

  const lead = bombStrength(type, rules) - bombStrength(toBeat, rules);
  if (lead !== 0) return Math.sign(lead);
  if (isJokerBomb(type)) return -1;
  if (rules.nGameMode === ENUM_GAME_MODE.ZW_GAME_STEP_VQSK) {
    return type === toBeat && runLength(type) === 1 ? 0 : -1;
  }
  if (type === toBeat) return 0;
  return isStrict(rules) && runLength(type) < runLength(toBeat) ? 1 : -1;
}

/** The fewest groups of a run: five singles, three pairs, triples or bombs, or two big bombs. */
export function shortestRun(size: number, rules: CardRules): number {
  if (size === 1) return 5;
  return size >= 6 && rules.n6JunksLimit === 0 ? 2 : 3;
}
