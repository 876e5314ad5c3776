import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { isDVSK } from '#framework/util/builds';
import { tableCloths } from './catalogue/backgrounds';
import { shopCoupons, webCoupons } from './catalogue/coupons';
import { allProps, findProp, lobbyDress } from './catalogue/findProp';
import { normalProps } from './catalogue/normalProps';
import { DressType, type Prop } from './catalogue/prop';
import { roles } from './catalogue/roles';
import { bubbles } from './catalogue/tableTalk';

export type { Prop } from './catalogue/prop';

type PropId = number | string;

/** All props by id. The server tells only ids, with a count or an end; whatever a player sees of a prop is here. */
export const PropConfig = {
  headKuangType: DressType.headFrame,
  lobbyBgType: DressType.lobbyBackground,
  gameBgType: DressType.tableBackground,
  cardBackType: DressType.cardBack,
  tipsType: DressType.bubble,
  roleType: DressType.role,

  /** No prop to show: its count holds the lobby's flags, such as a first purchase made. */
  lobbyConfigProp: 120177,
  rolePropId: 120420,
  // The currencies of the prize exchange.
  propGoldId: 120281,
  propDebrisId: 130042,
  // Cards against a loss and for a double win. While the player has a "buf", the next game counts.
  propBufLose: 120347,
  propBufWin: 120348,
  propCardLose: 120349,
  propCardWin: 120350,

  lobbyNormalProp: normalProps,
  lobbyFashionBgProp: lobbyDress,
  gameFashionBgProp: tableCloths,
  gameTipsProp: bubbles,
  roleProp: roles,
  couponProp: shopCoupons,
  couponPropByWeb: webCoupons,

  /** Any prop but a coupon. */
  getPropInfo: findProp,

  getCouponInfo(id: PropId): Prop | undefined {
    return shopCoupons[id] ?? webCoupons[id];
  },

  /** The ids of what everybody has. */
  getAllFreePropInfo(): number[] {
    return allProps()
      .filter(({ local }) => local === 1)
      .map(({ id }) => id);
  },

  /** Gives the edition its own first wallpaper. */
  init(): void {
    if (!isDVSK()) return;
    const own = { name: 'Drova背景', index: 2, pic: 'res/texture/publicDyna/LobbyBg/bg_01', isDef: true };
    Object.assign(lobbyDress[3], own);
  },
};

declare module '#framework/hall' {
  interface HallServices {
    PropConfig: typeof PropConfig;
  }
}

Hall.add('PropConfig', PropConfig);
GlobalData.addData('PropConfig', PropConfig);
