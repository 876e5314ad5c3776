type DressList = Readonly<Record<number, { propid: number }>>;

/** What the shop offers, by its place there: nothing yet. */
export const StoreConfig = {
  init(): void {},
  lobbyFashionBgList: {} as DressList,
  gameFashionBgList: {} as DressList,
  lobbyFashionTipsList: {} as DressList,
};
