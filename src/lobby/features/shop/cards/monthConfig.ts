export const TableKey = { week: 0, month: 1 } as const;
export type TableKey = (typeof TableKey)[keyof typeof TableKey];

/** A card's name in requests. */
export const TableKeyString = ['week', 'month'] as const;
export const TableNextKey = [TableKey.month, TableKey.week] as const;

/** The kinds of rewards, as the service names them. */
export const CardTypeString = { gold: '金币', diamond: '钻石', head: '小财神' } as const;
export type CardType = keyof typeof CardTypeString;

/** So much gold, so many diamonds, or the head frame for so many days. */
export interface Total {
  type: CardType;
  num: number;
}

/** In yuan. */
interface Price {
  nowPrice: number;
  originalPrice: number;
  wxNowPrice?: number;
}

export interface CardConfig {
  name: string;
  /** As in "下周". */
  unit: string;
  days: number;
  /** The ids of the goods that are this card. */
  goods: readonly number[];
  /** What the logins of the whole period bring, and what its tasks do. */
  awardTotalBase: readonly Total[];
  awardTotalTask: readonly Total[];
  /** Its worth in gold, and the gold that comes with the purchase. */
  awardNow: { total: number; now: number };
  awardPrice: Price;
  awardPriceIOS?: Price;
  /** Of a subscription's renewal. */
  awardPriceDY: { nowPrice: number };
}

export const WeekCardConfig: CardConfig = {
  name: '超值周卡',
  unit: '周',
  days: 7,
  goods: [1583, 1608, 1609, 2202],
  awardTotalBase: [
    { type: 'gold', num: 100_000 },
    { type: 'diamond', num: 50 },
  ],
  awardTotalTask: [
    { type: 'gold', num: 350_000 },
    { type: 'diamond', num: 100 },
  ],
  awardNow: { total: 700_000, now: 100_000 },
  awardPrice: { nowPrice: 10, originalPrice: 70, wxNowPrice: 8 },
  awardPriceIOS: { nowPrice: 8, originalPrice: 70, wxNowPrice: 8 },
  awardPriceDY: { nowPrice: 10 },
};

export const MonthCardConfig: CardConfig = {
  name: '至尊月卡',
  unit: '月',
  days: 30,
  goods: [1581, 2203],
  awardTotalBase: [
    { type: 'gold', num: 500_000 },
    { type: 'diamond', num: 150 },
  ],
  awardTotalTask: [
    { type: 'gold', num: 1_500_000 },
    { type: 'diamond', num: 400 },
    { type: 'head', num: 7 },
  ],
  awardNow: { total: 3_000_000, now: 300_000 },
  awardPrice: { nowPrice: 30, originalPrice: 300 },
  awardPriceDY: { nowPrice: 30 },
};

/** By `TableKey`. */
export const cardConfigs = [WeekCardConfig, MonthCardConfig] as const;
