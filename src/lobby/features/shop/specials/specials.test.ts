import { expect, it, vi } from 'vitest';
import { Button, PageView } from '#engine';
import { Net, TIMED_OUT } from '#framework/http/net';
import { pfbm } from '#framework/ui/pfbm';
import { HallData } from '#lobby/base/data/hallData';
import { buy } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { give, propsOf } from '../../../../../practice/gateway/props';
import { readSignedQuery } from '../../../../../practice/gateway/web/signedQuery';
import { isOpen, play, press, textIn, textsIn, ui, useLobby } from '../../../lobby.fixture';
import firstChargeLayer from '../offers/firstCharge/FirstChargeLayerScreen';
import { readAdGroups } from './ads';
import { everyDayGift, giftInfo } from './GiftScreens';
import { contentsText, giftItems } from './giftItems';
import Store_TeHui_Bg from './StoreTeHuiBgScreen';
import { shopTeHuiController } from './shopTeHuiController';

const PAGE = 'Store_TeHui_Bg';
const lobby = useLobby({
  Store_TeHui_Bg,
  TeHui_GiftInfo_Bg: giftInfo,
  TeHui_EveryDay_Gift_Bg: everyDayGift,
  firstChargeLayer,
});

async function open(): Promise<void> {
  pfbm.async().ui(PAGE).show();
  await play(1000);
}

const buttonOn = (card: string) => ui(PAGE).find(card)!.find('getBtn')!.getComponent(Button)!;
const plainTexts = () => textsIn(PAGE).map(text => text.replace(/<.*?>/g, ''));

it('knows which props are on offer once the ads have come', async () => {
  const offered = () => ['120337', 120267, 120270].map(id => shopTeHuiController.checkHasSpecialPropId(id));
  expect(offered()).toEqual([false, false, false]);
  await open();
  expect(offered()).toEqual([true, true, false]);
});

it('asks for the ads without the player’s session', async () => {
  const asked = vi.spyOn(Net.ajax, 'getByAllUrl');
  shopTeHuiController.getShopTeHuiInfo();
  const query = new URL(asked.mock.lastCall![0]).searchParams;
  const fields = Object.keys(readSignedQuery(query, 'param')!);
  expect(fields).toEqual(['channelid', 'gameid', 'adclass', 'numid']);
});

it('turns the banners, without that of a first charge which was made', async () => {
  give(propsOf(lobby.player), 120177, 1);
  await lobby.sync();
  await open();
  expect(shopTeHuiController.getBanner()!.map(ad => ad.cmddata.jump)).toEqual(['zhouyueka', 'meiritehui']);
  const pages = ui(PAGE).getComponentInChildren(PageView)!;
  await play(5000);
  expect(pages.getCurrentPageIndex()).toBe(1);
  await play(5500);
  expect(pages.getCurrentPageIndex()).toBe(0);
});

it('has no banner of a first charge any more that was made in front of it', async () => {
  const banners = () => ui(PAGE).getComponentInChildren(PageView)!.getPages().length;
  await open();
  expect(banners()).toBe(3);
  openFeature('firstChargeLayer');
  await press('firstChargeLayer', 'btnBuy');
  await press('awardBox', 'btnTake');
  expect(banners()).toBe(2);
});

it('sells the theme from the popup of its contents', async () => {
  await open();
  await press(PAGE, 'ZW_BigProductBg');
  expect(textsIn('TeHui_GiftInfo_Bg')).toContain('内含 金币x500000、九溪涧天x1、玫瑰x20');
  await press('TeHui_GiftInfo_Bg', '30元');
  await play(3000);
  expect(lobby.awards).toEqual([{ gold: 500_000, 120337: 30, 120267: 20 }]);
  expect(plainTexts()).not.toContain('30元');
});

it('sells a deal up to its limit for the day', async () => {
  await open();
  for (const count of [1, 2]) {
    await press(PAGE, '6元');
    await press('awardBox', '开心收下');
    expect(plainTexts()).toContain(`今日已购 ${count}/2`);
  }
  expect(buttonOn('ZW_DayTeHui_Award2').interactable).toBe(false);
  buy(shopTeHuiController.getDeal2()!.goodsinfo);
  await play();
  expect(textIn('messageBox1')).toContain('已经购买过此礼包~');
  vi.setSystemTime(Date.now() + 86_400_000);
  shopTeHuiController.getShopTeHuiInfo();
  await play();
  expect(plainTexts()).toContain('今日已购 0/2');
});

it('offers the welfare although no ads come', async () => {
  vi.spyOn(Net.ajax, 'getByAllUrl').mockImplementation((_, __, heard) => heard?.('error', { ...TIMED_OUT }));
  await open();
  expect(ui(PAGE).find('ZW_TeHui_loading')!.active).toBe(false);
  expect(buttonOn('ZW_DayFuLi_Award').node.activeInHierarchy).toBe(true);
});

it('grants the welfare once, and waits for no second claim', async () => {
  await open();
  const before = lobby.player.gold;
  buttonOn('ZW_DayFuLi_Award').click();
  buttonOn('ZW_DayFuLi_Award').click();
  await play(1000);
  const value = lobby.player.gold - before;
  expect(Number.isInteger(value) && value >= 600 && value <= 1000).toBe(true);
  expect(lobby.awards).toMatchObject([{ 0: { key: 'gold', value }, 1: { value: 1 } }]);
  expect([isOpen('waitingLayer'), plainTexts().includes('今日已领 1/1')]).toEqual([false, true]);
});

it.each([
  [0, 9, true],
  [0, 7, false],
  [1, 9, false],
])('offers level %i after %i days a video with the welfare: %s', async (level, days, hasVideo) => {
  HallData.setUIInfo({ videoAd: 1 });
  HallData.setLobbyVipLv(level);
  HallData.setLobbyUserAwardInfo({ registerTime: Date.now() / 1000 - days * 86_400 });
  await open();
  await press(PAGE, '每日福利');
  await press('TeHui_EveryDay_Gift_Bg', '免费领取');
  expect(lobby.awards.map(awards => 'adAward' in Object(awards))).toEqual([hasVideo]);
});

it('takes what cannot be read of an ad as absent', () => {
  const goodsinfo = { parprice: 600, itemcode: 22, itemqty: 60, sendrich: '[{', ext: '{' };
  const [ad] = readAdGroups([{ ads: [{ cmddata: '{', goodsinfo }] }])[0].ads;
  expect([ad.cmddata.jump, ad.goodsinfo?.ext]).toEqual(['', undefined]);
  expect(contentsText(giftItems(ad.goodsinfo!, 0))).toBe('内含 钻石x60');
});
