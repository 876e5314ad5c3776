import type { Product } from '#platform/payment/product';

type Goods = [id: number, yuan: number, quantity: number, ext?: object];

const shop = (unit: string, ...goods: Goods[]): Product[] =>
  goods.map(([id, yuan, itemqty, ext = {}]) => ({
    id,
    name: `${itemqty}${unit}`,
    parprice: yuan * 100,
    paymode: 1,
    itemqty,
    ext,
  }));

const gold = shop(
  '开心豆',
  [3101, 3, 30_000],
  [3102, 8, 80_000],
  [3103, 30, 315_000, { jiazeng: 5 }],
  [3104, 68, 734_400, { jiazeng: 8 }],
  [3105, 128, 1_408_000, { jiazeng: 10 }],
  [3106, 648, 7_452_000, { jiazeng: 15 }],
);

/** The goods of the shops, by shop id. A shop that is not here is empty. */
export const catalogue: Record<string, Product[]> = {
  1031: gold,
  1050: gold,
  1033: shop('开心豆', [3301, 1, 50_000]),
  1034: shop(
    '钻石',
    [3401, 6, 60],
    [3402, 12, 120],
    [3403, 30, 300],
    [3404, 68, 680],
    [3405, 128, 1280],
    [3406, 648, 6480],
  ),
  1038: shop('开心豆', [3801, 6, 180_000]),
  // The first purchase of diamonds brings twice as many.
  1040: shop(
    '钻石',
    [4001, 6, 120],
    [4002, 12, 240],
    [4003, 30, 600],
    [4004, 68, 1360],
    [4005, 128, 2560],
    [4006, 648, 12_960],
  ),
};
