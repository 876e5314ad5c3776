import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import type { Entry } from '#lobby/base/entries/entry';
import { enter, LOADING, type Way } from '#lobby/base/entries/way';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { onArrival } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { eachDay } from '#session/newDay';
import { shopTeHuiController } from '../specials/shopTeHuiController';
import { askWelfare } from '../specials/welfare';

/** A page of the shop; without one it opens with its special offers. */
export type ShopPage = 'gold' | 'zuanshi';

const ways = {
  offers: {
    screen: 'StoreLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_SHOP, '点击商城ICON'],
    click: '3:点击商城ICON',
    sells: true,
  },
  gold: {
    screen: 'StoreLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_GOLD, '点击金币资源条'],
    click: '1:点击金币资源条',
    sells: true,
  },
  zuanshi: {
    screen: 'StoreLayer',
    event: [TK_ID.ZW_TK_EVENT_BTN_HALL_DIAMOND, '点击钻石资源条'],
    click: '2:点击钻石资源条',
    sells: true,
  },
} satisfies Record<string, Way>;

export const vipWay: Way = {
  screen: 'vipInfo',
  event: [TK_ID.ZW_TK_EVENT_BTN_HALL_VIP, '点击会员ICON'],
  click: '9:点击会员ICON',
  wait: LOADING,
};

const readAwards = read.record({ awardCnt: read.number });
const readCoupons = read.record({ near3DayTimeLimit: read.boolean });

/** Follows a tap in the lobby. */
export function enterShop(type?: ShopPage): void {
  enter(ways[type ?? 'offers']).callFun('onInitData', { type });
}

/** Something can be had for free there. */
export const hasShopAward = (): boolean =>
  readAwards(lobbyAwardController.getData('respShopAwardInfo')).awardCnt >= 1;

export const shopEntry = {
  name: 'storeBtnAni',
  text: '商城',
  icon: 'shop',
  isAlways: true,
  dot: 'storeRedPointNode',
  opens: (): void => enterShop(),
  start(tile) {
    lobbyAwardController.follow(tile, {
      respShopAwardInfo() {
        if (tile.isCollection) tile.showDot(hasShopAward());
        // A dot tells nobody what he has got.
        return false;
      },
      respSkGetCoupon(reply) {
        if (readCoupons(reply).near3DayTimeLimit) lobbyPopUpController.addPopLayer('CouponNearTimeLimitTip');
      },
    });
    lobbyAwardController.onReqLobbyAward({}, lobbyAwardController.reqType.reqGoldCoupon);
    eachDay(tile, () => {
      askWelfare('getInfo', () => tile.showDot(hasShopAward()));
      shopTeHuiController.getShopTeHuiInfo();
    });
    onArrival(tile, () => tile.showDot(hasShopAward()));
  },
  hears: tile => ({ updateStoreInfo: (): void => tile.showDot(hasShopAward()) }),
} satisfies Entry;
