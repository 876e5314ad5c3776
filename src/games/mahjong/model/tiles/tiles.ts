/** Suit × 16 + rank. */
export type Tile = number;

/** The suits: characters, bamboos, dots, winds, dragons; flowers and marks are never dealt. */
const ENUM_MS_POWER = {
  MS_NONE: 0,
  MS_WAN: 1,
  MS_TIAO: 2,
  MS_TONG: 3,
  MS_FENG: 4,
  MS_JIAN: 5,
  MS_HUA: 6,
  MS_BACK: 7,
  MS_COUNT: 8,
} as const;

/** `MV_BACK` is a tile whose face we are not shown. */
export const ENUM_MS_VALUE = {
  MV_NONE: 0,
  MV_YI_WAN: 17,
  MV_ER_WAN: 18,
  MV_SAN_WAN: 19,
  MV_SI_WAN: 20,
  MV_WU_WAN: 21,
  MV_LIU_WAN: 22,
  MV_QI_WAN: 23,
  MV_BA_WAN: 24,
  MV_JIU_WAN: 25,
  MV_YI_TIAO: 33,
  MV_ER_TIAO: 34,
  MV_SAN_TIAO: 35,
  MV_SI_TIAO: 36,
  MV_WU_TIAO: 37,
  MV_LIU_TIAO: 38,
  MV_QI_TIAO: 39,
  MV_BA_TIAO: 40,
  MV_JIU_TIAO: 41,
  MV_YI_TONG: 49,
  MV_ER_TONG: 50,
  MV_SAN_TONG: 51,
  MV_SI_TONG: 52,
  MV_WU_TONG: 53,
  MV_LIU_TONG: 54,
  MV_QI_TONG: 55,
  MV_BA_TONG: 56,
  MV_JIU_TONG: 57,
  MV_DONG_FENG: 65,
  MV_NAN_FENG: 66,
  MV_XI_FENG: 67,
  MV_BEI_FENG: 68,
  MV_HONG_ZHONG: 81,
  MV_FA_CAI: 82,
  MV_BAI_BAN: 83,
  MV_MEI_HUA: 97,
  MV_LAN_HUA: 98,
  MV_ZHU_HUA: 99,
  MV_JV_HUA: 100,
  MV_CHUN_HUA: 101,
  MV_XIA_HUA: 102,
  MV_QIU_HUA: 103,
  MV_DONG_HUA: 104,
  MV_DA_BAI_BAN: 105,
  MV_LAO_SHU: 106,
  MV_MAO: 107,
  MV_CAI_SHEN: 108,
  MV_JIN_YUAN_BAO: 109,
  MV_FACE: 113,
  MV_BACK: 114,
  MV_JOKER: 118,
} as const;

export const WHITE_DRAGON: Tile = ENUM_MS_VALUE.MV_BAI_BAN;

/** The first and the last code of each suit. */
const DEF_MAH_START_POS: readonly Tile[] = [0, 17, 33, 49, 65, 81, 97, 113];
const DEF_MAH_END_POS: readonly Tile[] = [0, 25, 41, 57, 68, 83, 109, 118];

const { MS_WAN, MS_TIAO, MS_TONG, MS_FENG, MS_JIAN } = ENUM_MS_POWER;

export const getSuit = (tile: Tile): number => tile >> 4;
export const getRank = (tile: Tile): number => tile & 15;

/** By suit. */
const FACES_BEFORE: Readonly<Record<number, number | undefined>> = {
  [MS_WAN]: 0,
  [MS_TONG]: 9,
  [MS_TIAO]: 18,
  [MS_FENG]: 27,
  [MS_JIAN]: 31,
};

const tilesOf = (suit: number): Tile[] =>
  Array.from({ length: getRank(DEF_MAH_END_POS[suit]) }, (_, i) => DEF_MAH_START_POS[suit] + i);

/** The 34 kinds in play, ascending. */
export const TILE_KINDS: readonly Tile[] = [MS_WAN, MS_TIAO, MS_TONG, MS_FENG, MS_JIAN].flatMap(tilesOf);
export const COPIES = 4;
export const WALL_SIZE = TILE_KINDS.length * COPIES;
/** With so many tiles left in the wall, nobody draws any more. */
export const DEAD_TILES = 20;

/** The number of a tile's face among all pictures, from 1: characters, dots, bamboos, winds, dragons. 0 has none. */
export const cardToVal = (tile: Tile): number => {
  const before = FACES_BEFORE[getSuit(tile)];
  return before === undefined ? 0 : before + getRank(tile);
};

/** Only characters, bamboos and dots make runs. */
export const isNumberTile = (tile: Tile): boolean =>
  getSuit(tile) >= MS_WAN && getSuit(tile) <= MS_TONG && getRank(tile) >= 1 && getRank(tile) <= 9;
