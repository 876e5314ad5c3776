import { describe, expect, it, vi } from 'vitest';
import { EditBox, Sprite } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { HallData } from '#lobby/base/data/hallData';
import { diamondShop } from '#lobby/base/purchase/index';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { device } from '#platform/sdk/device';
import { LoginManager } from '#session/login/LoginManager';
import { UserData } from '#session/userData';
import { counted, grant } from '../../../../../practice/gateway/goods';
import { countOf, propsOf } from '../../../../../practice/gateway/props';
import Store_AwardCode_Bg from './codes/StoreAwardCodeBgScreen';
import Store_Coupon_Bg from './coupons/StoreCouponBgScreen';
import { hotPrices } from './products/diamondGoods';
import { goldTile, orderGold } from './products/goldGoods';
import StoreItemLayer from './products/StoreItemLayerScreen';
import Store_Product_Bg from './products/StoreProductBgScreen';
import StoreLayer from './shell/StoreLayerScreen';
import type { ShopWish } from './shell/storeLayer';
import StoreSimpleLayer from './small/StoreSimpleLayerScreen';

const lobby = useLobby({
  StoreLayer,
  Store_Product_Bg,
  StoreItemLayer,
  StoreSimpleLayer,
  Store_Coupon_Bg,
  Store_AwardCode_Bg,
});

const SHOP = 'StoreLayer';
const VOUCHER = 120274;

async function open(wish: ShopWish, closed?: () => void): Promise<void> {
  pfbm.async().ui(SHOP).show().callFun('setCloseCallBack', closed).callFun('onInitData', wish);
  await play(800);
}

function type(screen: string, text: string): void {
  ui(screen).getComponentInChildren(EditBox)!.type(text);
}

async function giveVoucher(): Promise<void> {
  grant(lobby.player, [counted(VOUCHER)]);
  await lobby.sync();
}

it('doubles the first diamonds only, and closes and opens again', async () => {
  const closed = vi.fn();
  await open({ type: 'zuanshi' }, closed);
  // An empty answer changes nothing.
  const shop = diamondShop();
  sanFangFuManager.getInstance().HandleMsg('respNewProductList', { askid: 0, shopid: shop, data: [] }, shop);
  expect(textsIn(SHOP)).toEqual(expect.arrayContaining(['首充', '首充翻倍', '16元']));
  await press(SHOP, '160钻石');
  await play(2500);
  expect(lobby.awards).toEqual([{ zuanshi: 161 }]);
  expect(textsIn(SHOP)).toEqual(expect.arrayContaining(['549', '80钻石', '热卖']));
  expect(textsIn(SHOP)).not.toContain('首充');

  await press('awardBox', 'btnTake');
  await press(SHOP, 'btnBack');
  expect([isOpen(SHOP), closed.mock.calls.length]).toEqual([false, 1]);
  await open({ type: 'zuanshi' });
  expect(textsIn(SHOP)).toContain('80钻石');
});

it('tells a player whose link was taken away why there are no goods', async () => {
  const told = vi.fn();
  LoginManager.onNew('RE_CONNECT_UI', told);
  LoginManager.getInstance().connectClose();
  await open({ type: 'zuanshi' });
  expect(told).toHaveBeenCalledWith(expect.objectContaining({ success: false, isLast: true }));
});

it('greys the diamonds that are paid and on their way', async () => {
  const greyTiles = () =>
    [0, 1, 2].filter(place => ui(SHOP).find(`zuanshi_${place}`)!.getComponent(Sprite)?.grey);
  lobby.store.behaviour = 'hasty';
  await open({ type: 'zuanshi' });
  await press(SHOP, '600钻石');
  await play(6000);
  expect(greyTiles()).toEqual([1]);
  await until(() => lobby.awards.length);
  expect(greyTiles()).toEqual([]);
});

it('ends the first offer in the open shop when diamonds come that an earlier visit has paid', async () => {
  lobby.store.behaviour = 'hasty';
  await lobby.switchTo('payer');
  await lobby.sync();
  await open({ type: 'zuanshi' });
  await press(SHOP, '160钻石');
  await play(2000);
  await lobby.switchTo('other');
  await lobby.switchTo('payer');
  await lobby.sync();
  await open({ type: 'zuanshi' });
  expect(textsIn(SHOP)).toContain('首充翻倍');
  await until(() => lobby.awards.length);
  expect(textsIn(SHOP)).not.toContain('首充翻倍');
  expect(textsIn(SHOP)).toContain('80钻石');
});

describe('gold', () => {
  it('spends a voucher, also of him who has too few diamonds for the full price', async () => {
    lobby.player.diamonds = 75;
    await giveVoucher();
    await open({ type: 'gold' });
    await press(SHOP, '74');
    expect(textIn('messageBox2')).toBe('是否使用74钻石购买8万金币');
    await press('messageBox2', '购买');
    expect([UserData.yb, lobby.player.gold, lobby.orders.length]).toEqual([1, 366_500, 1]);
    expect(textsIn(SHOP)).not.toContain('74');
  });

  it('is paid with money when diamonds are short', async () => {
    await open({ type: 'gold' });
    await press(SHOP, '68万金币');
    expect(textIn('messageBox2')).toContain('是否花费68元购买680钻石');
    await press('messageBox2', '确定');
    await play(2500);
    expect([UserData.yb, lobby.awards]).toEqual([388, [{ gold: 734_400 }]]);
  });

  it('comes from the exchange at a table', async () => {
    await giveVoucher();
    const closed = vi.fn();
    const store = sanFangFuManager.getInstance();
    const asked = vi.spyOn(store, 'reqProductList');
    await open({ gameid: 42038 }, closed);
    const shop = Number(asked.mock.lastCall![0]);
    store.HandleMsg('respNewProductList', { askid: 0, shopid: shop, data: [] }, shop);
    await press('StoreSimpleLayer', '74');
    await press('messageBox2', '购买');
    expect([isOpen(SHOP), textIn('messageBox1'), lobby.orders]).toEqual([false, '购买成功', []]);
    expect(textsIn('StoreSimpleLayer')).toEqual(expect.arrayContaining(['36.65万', '314', '80']));
    await press('messageBox1', '确定');
    await press('StoreSimpleLayer', 'btnClose');
    expect(closed).toHaveBeenCalledOnce();

    await giveVoucher();
    await open({ gameid: 42038 });
    expect(textsIn('StoreSimpleLayer')).toContain('74');
    await press('StoreSimpleLayer', 'btnClose');
    expect([asked, closed].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  });

  it.each([
    [10, { n14Charge: 0 }, ['3元', '282', '80']],
    [5, { n14Charge: 0 }, ['282', '80']],
    [10, { n14Charge: 20 }, ['282', '80']],
    [10, { n14Charge: 6, n14MaxCharge: 6 }, ['282', '80']],
    [10, {}, ['282', '80']],
  ])('after %i days and with %o is in the order %j', (days, charges, prices) => {
    HallData.setLobbyUserAwardInfo({ registerTime: Date.now() / 1000 - days * 86_400, ...charges });
    UserData.propInfo[120275] = { count: 1 };
    const list = [1, 8, 3, 30].map(yuan => ({ parprice: 100 * yuan }));
    expect(orderGold(list).map((goods, place) => goldTile(goods, place).price)).toEqual(prices);
  });
});

it('leads to the gold that goes on the phone bill', async () => {
  const opened = vi.spyOn(device, 'openURL').mockReturnValue();
  await open({ gameid: 42038 });
  await press('StoreSimpleLayer', '话费购金币');
  const { numid } = lobby.player;
  expect(opened).toHaveBeenCalledWith(expect.stringMatching(`/recharge\\?areaNo=zrqm343&uid=${numid}$`));
});

it('shows at a table the gold that the hands have left', async () => {
  lobby.player.gold = 123_400;
  await open({ gameid: 42038 });
  expect(textsIn('StoreSimpleLayer')).toContain('12.34万');
});

it('calls those diamonds hot that are near the most that was paid', () => {
  expect([undefined, 30, 100, 648].map(most => hotPrices(most).join())).toEqual([
    '8,30',
    '30,68',
    '68,128',
    '128,328',
  ]);
});

it.each([
  ['2.5', '1000金币', '购买成功', 2],
  ['3', '1500金币', '金币不足', 0],
  ['x', '0金币', '请输入正确的购买数量', 0],
])('offers %s teas for %s, and answers 1200 gold with "%s"', async (typed, price, answer, bought) => {
  lobby.player.gold = 1200;
  await lobby.sync();
  await open({ type: 'prop' });
  await press(SHOP, '茶水');
  type('StoreItemLayer', typed);
  expect(textIn('StoreItemLayer', 'labelPrice')).toBe(price);
  await press('StoreItemLayer', 'btnOk');
  expect(textIn('messageBox1')).toBe(answer);
  expect([countOf(propsOf(lobby.player), 120265), lobby.player.gold]).toEqual([
    12 + bought,
    1200 - 500 * bought,
  ]);
});

it.each([false, true])('spends a coupon (for diamonds: %s)', async offersForDiamonds => {
  lobby.world.options.offersForDiamonds = offersForDiamonds;
  await lobby.sync();
  await open({ type: 'coupon' });
  expect(textsIn(SHOP).join()).toContain('>2</color>张优惠券即将过期');
  await press(SHOP, 'coupon_0');
  if (offersForDiamonds) await press('messageBoxTip', '确定');
  await play(2500);
  expect([lobby.awards, UserData.yb]).toEqual([[{ gold: 120_000 }], offersForDiamonds ? 328 : 388]);
  expect(lobby.orders[0].ext.usercouponid).toEqual(expect.any(Number));
  expect(textsIn(SHOP)).not.toContain('充6送6');
});

it('redeems a code once', async () => {
  await open({ type: 'code' });
  for (const [code, refusal] of [
    ['12345', '请输入正确的福利码'],
    ['ZHUOBU88'],
    ['ZHUOBU88', '该福利码已使用'],
  ]) {
    type(SHOP, code);
    await press(SHOP, 'btnAwardCode');
    expect(textIn('messageBox1')).toBe(refusal);
    await play(1000);
    await (refusal ? press('messageBox1', '确定') : press('awardBox', 'btnTake'));
  }
  expect(lobby.awards).toEqual([{ 120204: 7, 120265: 3 }]);
  expect(UserData.getPropInfo(120265)?.count).toBe(15);
});

it('leaves out the codes where the server has switched them off', async () => {
  HallData.setUIInfo({ exchange: -1 });
  await open({ type: 'gold' });
  expect(textsIn(SHOP)).not.toContain('福利码');
});
