/** The packs of which a member may buy one for each level that he has reached. */
export const LimitedPacks = {
  shopId: 1059,
  /** From level 1 on. */
  goodsIds: [1771, 1773, 1777, 1781, 1782, 1783, 1784, 1785, 1786, 1787],
  /** The count of this prop has a bit for each pack that was bought. */
  boughtProp: 120345,
} as const;

export const packBit = (level: number): number => 1 << (level - 1);
