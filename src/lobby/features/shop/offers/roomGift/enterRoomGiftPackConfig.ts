export interface RoomGift {
  /** Of its goods. */
  id: number;
  /** In yuan. */
  price: number;
  shopId: number;
  /** Gold from the shop, which can be had any number of times. */
  isDef?: boolean;
  /** For those who have paid nothing in seven days, and have been here for longer than so many days. */
  regMinDay?: number;
  /** What the others have paid in seven days, in all and on average: from the first number to below the second. */
  n7TotalfeeInterval?: readonly [number, number];
  n7EachFeeInterval?: readonly [number, number];
  /** What the mini-game sells instead. */
  wxprice?: number;
  wxid?: number;
}

export const GRADED_SHOP = 1053;
const GOLD_SHOP = 1031;

type Goods = [price: number, id: number];
/** A grade reaches from its own sums to those of the next. */
type Grade = [...Goods, total: number, each: number, inMiniGame?: Goods];

function room([price, id]: Goods, first: Goods, grades: Grade[]): { plain: RoomGift; graded: RoomGift[] } {
  const graded = grades.map(([price, id, total, each, inMiniGame], i): RoomGift => {
    const [, , nextTotal = Infinity, nextEach = Infinity] = grades[i + 1] ?? [];
    const [wxprice, wxid] = inMiniGame ?? [];
    const intervals = {
      n7TotalfeeInterval: [total, nextTotal],
      n7EachFeeInterval: [each, nextEach],
    } as const;
    return { id, price, shopId: GRADED_SHOP, ...intervals, wxprice, wxid };
  });
  return {
    plain: { id, price, shopId: GOLD_SHOP, isDef: true },
    graded: [{ price: first[0], id: first[1], shopId: GRADED_SHOP, regMinDay: 8 }, ...graded],
  };
}

/** The gifts for a player who can't afford a room, by its level. */
export const EnterRoomGiftPackConfig = {
  // biome-ignore format: a table
  rooms: [
    room([8, 1477], [1, 1713], [[6, 1714, 0, 0], [8, 1715, 8, 6]]),
    room([8, 1477], [3, 1716], [[6, 1714, 0, 0], [8, 1715, 10, 6], [12, 1717, 25, 12]]),
    room([8, 1477], [6, 1718], [[8, 1715, 0, 0], [12, 1717, 12, 8], [18, 1719, 25, 12], [25, 1720, 60, 18]]),
    room([30, 1478], [8, 1721], [
      [12, 1717, 0, 0], [18, 1719, 12, 8], [25, 1720, 30, 12], [50, 1722, 60, 18], [78, 1723, 98, 30],
    ]),
    room([128, 1480], [18, 1724], [
      [50, 1722, 0, 0], [78, 1723, 50, 12], [98, 1725, 98, 30], [128, 1726, 158, 58], [158, 1727, 328, 70, [198, 2390]],
    ]),
    room([328, 1481], [98, 2389], [[198, 2390, 0, 0], [328, 2391, 328, 50], [648, 2392, 648, 198]]),
  ],
};

/** Each graded gift once, by the ids of the goods from the highest down. */
export const gradedGifts: readonly RoomGift[] = [
  ...new Map(
    EnterRoomGiftPackConfig.rooms.flatMap(({ graded }) => graded.map(gift => [gift.id, gift])),
  ).values(),
].sort((a, b) => b.id - a.id);
