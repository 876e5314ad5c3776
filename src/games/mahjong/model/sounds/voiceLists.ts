import { HU_START_IDX } from '../rules/winVoice';
import { ENUM_SDMFTID } from '../tiles/fanIds';
import { ENUM_CMF } from '../tiles/MahComb';
import { TILE_KINDS } from '../tiles/tiles';

/** A voice key is a tile, a meld flag or a fan id above its start index, or the word for the joker. */
export const CMF_START_IDX = 1000;
export const SPEC_START_IDX = 20000;
export const JOKER_WORD = SPEC_START_IDX + 1;

/** The variants of each call, by voice key. */
export type VoiceList = Readonly<Record<number, readonly string[] | undefined>>;

const upTo = (count: number): number[] => Array.from({ length: count }, (_, i) => i + 1);
const numbered = (stem: string, numbers: number[]): string[] => numbers.map(n => `${stem}_${n}`);
const variants = (stem: string, count = 1): string[] => (count > 1 ? numbered(stem, upTo(count)) : [stem]);

const TILE_NAMES = [
  ...['wan', 'tiao', 'tong'].flatMap(suit => numbered(suit, upTo(9))),
  ...'feng_dong feng_nan feng_xi feng_bei jian_zhong jian_facai jian_baiban'.split(' '),
];
const SHORT_TILE_NAMES = [
  ...['Wan', 'Tiao', 'Tong'].flatMap(suit => upTo(9).map(rank => `${suit}${rank}`)),
  ...'DongFeng NanFeng XiFeng BeiFeng HongZhong FaCai CaiPiao'.split(' '),
];

const tiles = (files: (kind: number) => string[]): VoiceList =>
  Object.fromEntries(TILE_KINDS.map((tile, kind) => [tile, files(kind)]));

/** `counts` has a digit for each kind of tile: the number of its variants. */
const variedTiles = (counts: string): VoiceList =>
  tiles(kind => variants(TILE_NAMES[kind], Number(counts.replaceAll(' ', '')[kind])));

const melds = (chow: string[], pung: string[], kong: string[]): VoiceList => ({
  [CMF_START_IDX + ENUM_CMF.CMF_CHOW]: chow,
  [CMF_START_IDX + ENUM_CMF.CMF_PUNG]: pung,
  [CMF_START_IDX + ENUM_CMF.CMF_MKONG]: kong,
  [CMF_START_IDX + ENUM_CMF.CMF_CKONG]: kong,
  [CMF_START_IDX + ENUM_CMF.CMF_TKONG]: kong,
});

const PLAIN_WIN = HU_START_IDX + ENUM_SDMFTID.MFTID_PING_HU_2;
const CLEAN_PAIRS_WIN = HU_START_IDX + ENUM_SDMFTID.SDMFTID_QING_QI_DUI;

/** Fan ids, and from 100001 the pairs of fans that have a word of their own. */
const WINS: [id: number, stem: string, dialectVariants?: number][] = [
  [1001, 'hu_3_baotou', 2],
  [1002, 'hu_4_caipiao'],
  [55, 'hu_5_2caipiao', 2],
  [56, 'hu_6_3caipiao'],
  [1004, 'hu_7_gangkai'],
  [1005, 'hu_8_2gangkai'],
  [1006, 'hu_9_3gangkai'],
  [1007, 'hu_10_4gangkai'],
  [14, 'hu_12_qidui', 2],
  [34, 'hu_13_haoqi', 2],
  [35, 'hu_14_2haoqi'],
  [36, 'hu_15_3haoqi'],
  [1003, 'hu_16_qingqidui'],
  [1011, 'hu_17_haoqingqi'],
  [1012, 'hu_18_2haoqingqi'],
  [1013, 'hu_19_3haoqingqi'],
  [100001, 'hu_11_gangbao'],
  [100002, 'hu_20_gangpiao', 2],
  [100003, 'hu_21_piaogang', 2],
];
const mandarinWins = Object.fromEntries(WINS.map(([id, stem]) => [HU_START_IDX + id, [stem]]));
const dialectWins = Object.fromEntries(
  WINS.map(([id, stem, count]) => [HU_START_IDX + id, variants(stem, count)]),
);

const mandarin = (jokerVariants: number): VoiceList => ({
  ...tiles(kind => [TILE_NAMES[kind]]),
  ...melds(variants('chow', 3), variants('pung', 3), variants('kong', 3)),
  ...mandarinWins,
  [PLAIN_WIN]: ['hu_1_hu'],
  [JOKER_WORD]: variants('jian_caishen', jokerVariants),
});

const terseDialect = (sex: 'M' | 'W'): VoiceList => ({
  ...tiles(kind => [`${sex}_${SHORT_TILE_NAMES[kind]}`]),
  ...melds([`${sex}_Chow1`], [`${sex}_Pung1`], [`${sex}_Kong1`]),
  [PLAIN_WIN]: [`${sex}_Hu`],
});

const maleMelds = melds(numbered('chow', [2, 3, 4, 1]), variants('pung', 5), variants('kong', 5));

export const SoundSpeakPath = mandarin(1);
export const SoundWoMenSpeakPath = mandarin(2);

export const SoundDialectPathOld = terseDialect('M');
export const SoundWoMenDialectPath = terseDialect('W');

export const SoundDialectPath: VoiceList = {
  ...variedTiles('534424321 323211321 332333544 5524 121'),
  ...maleMelds,
  [PLAIN_WIN]: ['hu_1_hu'],
};
export const SoundWoMenDialectPathOld: VoiceList = {
  ...variedTiles('534423322 223211322 442222334 3323 121'),
  ...melds(numbered('chow', [2, 3, 4]), variants('pung', 6), variants('kong', 5)),
  [PLAIN_WIN]: ['hu_1_hu'],
};

// What the two dialect voices of a sex share.
export const SoundDialectPulicPath: VoiceList = {
  ...maleMelds,
  ...dialectWins,
  [JOKER_WORD]: variants('jian_caishen', 2),
};
export const SoundWoMenDialectPulicPath: VoiceList = {
  ...dialectWins,
  [CLEAN_PAIRS_WIN]: ['hu_16_qingqi'],
  [JOKER_WORD]: numbered('jian_caishen', [1, 3]),
};
