import type { Tile } from './tiles';

/**
 * Melds are `CHOW` to `TKONG`: a kong is claimed (M), concealed (C) or added to a pung (T).
 * The others are groups inside a hand; `JOKCMB` is three jokers and `JOKDBL` two.
 */
export const ENUM_CMF = {
  CMF_NONE: 0,
  CMF_CHOW: 1,
  CMF_PUNG: 2,
  CMF_MKONG: 3,
  CMF_CKONG: 4,
  CMF_TKONG: 5,
  CMF_CCHOW: 6,
  CMF_CPUNG: 7,
  CMF_LKONG: 8,
  CMF_DOUBLE: 9,
  CMF_JOKCMB: 10,
  CMF_JOKDBL: 11,
  CMF_HAND: 12,
  CMF_SINGLE: 13,
  CMF_COUNT: 14,
} as const;

export const isMeld = (flag: number): boolean => flag >= ENUM_CMF.CMF_CHOW && flag <= ENUM_CMF.CMF_TKONG;
export const isKong = (flag: number): boolean => flag >= ENUM_CMF.CMF_MKONG && flag <= ENUM_CMF.CMF_TKONG;

/** The `from` of the groups in which a hand's concealed tiles are shown at its end. */
export const FROM_NOBODY = 255;

/** Tiles that belong together. */
export interface Group {
  /** One of `ENUM_CMF`. */
  flag: number;
  /** The tiles as they are held or laid. */
  mahs: Tile[];
  /** The tiles that they count as. */
  reals: Tile[];
}

/** A meld. */
export interface MahComb extends Group {
  /** What did not come from the hand: the claimed discard, or the pung under an added kong. */
  ins: Tile[];
  /** The server seat that `ins` came from; the own one for a concealed kong. */
  from: number;
}
