import { GameConfig } from '#framework/config/gameConfig';
import { Hall } from '#framework/hall';
import { isDVSK, isTPMJ } from '#framework/util/builds';
import { vouchers } from '../props/catalogue/normalProps';
import { dressOffers } from '../props/dressOffers';

const props = (...ids: number[]) => ids.map(propid => ({ propid }));

const SOLD_WALLPAPERS = [120194, 120195, 120196, 120197, 120198, 120199, 120200, 120201, 120313];
const CHANNELS_WITH_OWN_GOLD = [10002002, 10002102, 10002202];

/** The numbers of the shops, and what the shop shows in which order. */
export const StoreConfig = {
  lobbyDouShop: 1031,
  lobbyZuanshiShop: 1034,
  /** While the first purchase of diamonds brings twice as many. */
  lobbyZuanshiFirstShop: 1040,
  lobbyFirstShop: 1038,
  gameBankruptShop: 1035,
  /** The no-loss offer of the games 42038 and 42228, and that of all others. */
  gameRevengeShopVQ: 1048,
  gameRevengeShopDV: 1049,
  lobbyTipsShop: 1148,
  /** By game id. */
  gameDoubleGift: { 42038: 1055, 42061: 1056, 42059: 1057, 42092: 1058, 42228: 1055 } as Record<
    number,
    number
  >,

  lobbyPropProducts: props(120265, 120267, 120268, 120269, 120270, 120271),
  lobbyZuanshiSaleList: vouchers,
  lobbyFashionBgList: props(4, 0, 1, 2, ...SOLD_WALLPAPERS),
  dvsklobbyFashionBgList: props(4, 0, 1, 2, ...SOLD_WALLPAPERS),
  tpmjlobbyFashionBgList: props(4, 0, 1, 2, 3, ...SOLD_WALLPAPERS),
  lobbyFashionTipsList: props(21, 120403),
  gameFashionBgList: props(120402, 1000, 1001, 120202, 120203, 120204, 120206, 120205),

  /** Tells the settings of a new wallpaper. */
  msgUpdateLobbyBg: 'updateLobbyBgMsg' as const,

  init(): void {
    if (CHANNELS_WITH_OWN_GOLD.includes(Number(GameConfig.channelid))) this.lobbyDouShop = 1050;
    if (isDVSK()) this.lobbyFashionBgList = this.dvsklobbyFashionBgList;
    if (isTPMJ()) this.lobbyFashionBgList = this.tpmjlobbyFashionBgList;
    const { lobbyFashionBgList, gameFashionBgList, lobbyFashionTipsList } = this;
    Object.assign(dressOffers, { lobbyFashionBgList, gameFashionBgList, lobbyFashionTipsList });
  },
};

// The desktop shell has no lobby that would begin with `init`, and its tables offer cloths.
dressOffers.gameFashionBgList = StoreConfig.gameFashionBgList;

Hall.add('StoreConfig', StoreConfig);

declare module '#framework/hall' {
  interface HallServices {
    StoreConfig: typeof StoreConfig;
  }
}
