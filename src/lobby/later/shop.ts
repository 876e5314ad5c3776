type DressList = Readonly<Record<number, { propid: number }>>;

/** What the shop offers, by its place there: nothing yet. */
export const StoreConfig = {
  init(): void {},
  lobbyFashionBgList: {} as DressList,
  gameFashionBgList: {} as DressList,
  lobbyFashionTipsList: {} as DressList,
};

/** The shop's special offers, fetched before it opens: none. */
export const shopTeHuiController = { getShopTeHuiInfo(): void {} };
