type DressList = Readonly<Record<number, { propid: number }>>;

/** What there is to wear, by its place in the shop. The shop fills these lists. */
export const dressOffers = {
  lobbyFashionBgList: {} as DressList,
  gameFashionBgList: {} as DressList,
  lobbyFashionTipsList: {} as DressList,
};
