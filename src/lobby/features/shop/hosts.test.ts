import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { host, localStore, setHost } from '#engine';
import { ChannelListID, GameConfig, Platform } from '#framework/config/index';
import { pcFrame } from '#framework/pcFrame';
import { openFeature } from '#lobby/base/screens/openFeature';
import { openShop } from '#lobby/base/screens/openScreen';
import { isOpen, press, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { VIP_GROWTH, vipOf } from '../../../../practice/gateway/charges';
import { propsOf } from '../../../../practice/gateway/props';
import monthCardLayer from './cards/MonthCardLayerScreen';
import { monthCardController } from './cards/monthCardController';
import Store_ZhuanBan_Bg from './dress/StoreZhuanBanBgScreen';
import firstChargeLayer from './offers/firstCharge/FirstChargeLayerScreen';
import enterRoomGiftPack from './offers/roomGift/EnterRoomGiftPackScreen';
import Store_Product_Bg from './store/products/StoreProductBgScreen';
import StoreLayer from './store/shell/StoreLayerScreen';
import vipInfo from './vip/VipInfoScreen';

const lobby = useLobby({
  enterRoomGiftPack,
  firstChargeLayer,
  monthCardLayer,
  Store_Product_Bg,
  Store_ZhuanBan_Bg,
  StoreLayer,
  vipInfo,
});
const SHOP = 'StoreLayer';
const { ANDROID_GAME_WECHAT, IOS_GAME_WECHAT, IOS_APPSTORE } = ChannelListID;
const usual = { channeltype: GameConfig.channeltype, os: host.os, platform: pcFrame.PLATFORM };

function runOn(channeltype: number, os: typeof host.os, platform = usual.platform): void {
  GameConfig.channeltype = channeltype;
  pcFrame.PLATFORM = platform;
  setHost({ os });
}

afterEach(() => {
  runOn(usual.channeltype, usual.os);
  localStore.clear();
});

const shows = (screen: string, text: string) =>
  until(() => ui(screen) && textsIn(screen).some(one => one.includes(text)));

it.each([
  ['the mini-game', ANDROID_GAME_WECHAT, 'android', Platform.WECHAT, 8, 6],
  ['an iPhone', IOS_APPSTORE, 'ios', Platform.IOS_MOBILE, 8, 8],
  ["an iPhone's browser", usual.channeltype, 'ios', Platform.WEB, 10, 10],
] as const)('%s has its own week card and dearest pack', async (_, channel, os, platform, yuan, lastPack) => {
  runOn(channel, os, platform);
  monthCardController.getActivePageInfo(1, () => openFeature('monthCardLayer'));
  await shows('monthCardLayer', `${yuan}元购买`);

  vipOf(lobby.player).growth = VIP_GROWTH[4];
  openFeature('vipInfo');
  await press('awardBox', 'btnTake');
  await press('vipInfo', 'packsTab');
  for (let turn = 0; turn < 5; turn++) await press('vipInfo', 'rightBtn');
  expect(textsIn('vipInfo').find(text => /^会员\d+专/.test(text))).toBe(`会员${lastPack}专属礼包`);
});

it('the mini-game takes the diamonds for a bubble at the exchange', async () => {
  runOn(ANDROID_GAME_WECHAT, 'android');
  openFeature(SHOP).callFun('onInitData', { type: 'zhuangban', zhuangbanType: 'tips' });
  await shows(SHOP, '(30天)');
  await press(SHOP, 'qipao_1');
  await press(SHOP, 'ZW_Tips_Btn_use');
  await press('messageBox2', '确认兑换');
  await until(() => Object.values(propsOf(lobby.player).worn).includes(120403));
  expect([lobby.player.diamonds, lobby.orders]).toEqual([388 - 60, []]);
});

describe('the mini-game on an iPhone, while it is reviewed', () => {
  beforeEach(async () => {
    lobby.player.diamonds = 0;
    await lobby.sync();
    // The room tree names no approved version for it.
    runOn(IOS_GAME_WECHAT, 'ios');
  });

  it('sells nothing for money, and leads from the gold to a video', async () => {
    openShop('coupon');
    await shows(SHOP, '8万金币');
    expect(textsIn(SHOP).filter(text => /特 惠|福利码|优惠券|首充|元/.test(text))).toEqual([]);
    await press(SHOP, '8万金币');
    await shows('messageBoxTip', '钻石不足，立刻补充一些？');
    await press('messageBoxTip', '确定');
    await shows(SHOP, '+5颗钻石');
    expect([textsIn(SHOP).filter(text => text.includes('元')), lobby.orders]).toEqual([[], []]);
  });

  it('offers the shop in place of the first pack', async () => {
    openFeature('firstChargeLayer');
    await shows('messageBoxTip', '金币不足，立刻补充一些？');
    await press('messageBoxTip', '确定');
    await shows(SHOP, '8万金币');
    expect(isOpen('firstChargeLayer')).toBe(false);
  });

  it("asks for no money for a room's gift", async () => {
    openFeature('enterRoomGiftPack').callFun('setData', { roomLv: 1 });
    await shows('enterRoomGiftPack', '立即到账');
    await press('enterRoomGiftPack', 'btnBuy');
    await shows('messageBoxTip', '钻石不足，立刻补充一些？');
    expect(lobby.orders).toEqual([]);
  });
});
