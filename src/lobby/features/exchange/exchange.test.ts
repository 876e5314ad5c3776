import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { EditBox, localStore } from '#engine';
import { deployment } from '#framework/config/deployment';
import { pfbm } from '#framework/ui/pfbm';
import { tap } from '#lobby/base/boxes/screens.fixture';
import { openFeature } from '#lobby/base/screens/openFeature';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { isOpen, play, press, textIn, textsIn, ui, until, useLobby } from '#lobby/lobby.fixture';
import { ReqExchange } from '#net/services/exchangeMessages';
import { addressOf } from '../../../../practice/features/exchange/address';
import { ledgerOf } from '../../../../practice/features/exchange/ledger';
import { propsOf } from '../../../../practice/gateway/props';
import { brokenTexts, lastingWaits } from '../../../../soak/checks';
import SetAddress from './address/SetAddressScreen';
import { home } from './home.fixture';
import { exchangeController, exchangeData } from './model/exchangeController';
import { exchangeLink, redeem } from './model/link';
import { COUPON } from './model/product';
import ExchangeDebrisTips from './purchase/ExchangeDebrisTipsScreen';
import ExchangeProductInfo from './purchase/ExchangeProductInfoScreen';
import ExchangeHistroyEMS from './records/ExchangeHistroyEMSScreen';
import ExchangeHistroy from './records/ExchangeHistroyScreen';
import { withSkin as ExchangeLayer } from './shop/ExchangeLayerScreen';
import { ExchangeRank } from './shop/ExchangeRank';
import { ExchangeLayer as Shop } from './shop/exchangeLayer';

const lobby = useLobby({
  ExchangeLayer,
  ExchangeProductInfo,
  ExchangeDebrisTips,
  SetAddress,
  ExchangeHistroy,
  ExchangeHistroyEMS,
});

const [SHOP, DETAIL] = ['ExchangeLayer', 'ExchangeProductInfo'] as const;

const shows = (screen: string, text: string) =>
  until(() => isOpen(screen) && ui(screen) && textsIn(screen).includes(text) && !isOpen('waitingLayer'));
const type = (screen: string, field: string, text: string) =>
  ui(screen).find(field)!.getComponent(EditBox)!.type(text);

async function openShop(): Promise<void> {
  openFeature(SHOP);
  await shows(SHOP, '保温杯');
  await until(() => exchangeData.selfInfoData.rname === addressOf(lobby.player).rname);
  await play();
}

async function reopenShop(): Promise<void> {
  await press(SHOP, 'btnBack');
  await openShop();
}

async function buyShown(): Promise<void> {
  await press(DETAIL, 'btnBuy');
  await press('messageBox2', '确定');
}

beforeEach(async () => {
  localStore.clear();
  Object.assign(addressOf(lobby.player), home);
  await openShop();
});

it('reminds once a week of the coupons that expire this month, and tells when asked', async () => {
  await press(SHOP, '福利券 15000');
  expect(textIn('messageBox1')).toBe('您近期没有福利券过期哦~');
  await press('messageBox1', '确定');
  const now = new Date();
  vi.setSystemTime(new Date(now.getFullYear(), now.getMonth() + 1, 15));
  await reopenShop();
  await until(() => isOpen('messageBox1'));
  await press('messageBox1', '确定');
  await reopenShop();
  expect(isOpen('messageBox1')).toBe(false);
  await press(SHOP, '福利券 15000');
  expect(textIn('messageBox1')).toMatch(/^您有1500张福利券将于\d{4}\/\d\d\/(28|29|30|31) 23:59过期\n/);
});

it('asks for an address before a parcel, and keeps what the service accepts', async () => {
  Object.assign(addressOf(lobby.player), { rname: '', province: '', city: '', county: '' });
  await reopenShop();
  await press(SHOP, '保温杯');
  await press('messageBox1', '确定');
  const answer = async () => {
    await press('SetAddress', 'btnSure');
    await until(() => isOpen('messageBox1'));
    const text = textIn('messageBox1');
    await press('messageBox1', '确定');
    return text;
  };
  await press('SetAddress', 'province');
  await press('SetAddress', '河北省');
  expect(await answer()).toBe('请填写您的详细地址！');
  await press('SetAddress', 'city');
  await press('SetAddress', '唐山市');
  expect(await answer()).toBe('请填写您的姓名！');
  type('SetAddress', 'EditName', '李华');
  type('SetAddress', 'EditTelephone', '12345678901');
  expect([await answer(), isOpen('SetAddress')]).toEqual(['手机号码格式不正确', true]);
  type('SetAddress', 'EditTelephone', '13912345678');
  expect([await answer(), isOpen('SetAddress')]).toEqual(['保存成功', false]);
  await until(() => exchangeData.selfInfoData.rname);
  expect(exchangeData.selfInfoData).toMatchObject({ rname: '李华', city: '唐山市', addr: home.addr });
});

it('tells of a saved address in its own words when the service has none', async () => {
  vi.spyOn(exchangeController, 'setExchangeAddressInfo').mockImplementation((_, answer) =>
    answer({ code: 0 }),
  );
  openFeature('SetAddress');
  await press('SetAddress', 'btnSure');
  expect(textIn('messageBox1')).toBe('保存成功');
});

it('tells why an address was refused also when its form has been closed', async () => {
  const save = vi.spyOn(exchangeController, 'setExchangeAddressInfo').mockReturnValue();
  openFeature('SetAddress');
  await press('SetAddress', 'btnSure');
  await press('SetAddress', 'btnClose');
  save.mock.calls[0][1]({ code: 1, message: '手机号码格式不正确' });
  await play();
  expect(textIn('messageBox1')).toBe('手机号码格式不正确');
});

it('sells a parcel, which leaves after a minute', async () => {
  await press(SHOP, '保温杯');
  await press(DETAIL, 'Button_add');
  await buyShown();
  await shows(SHOP, '福利券 6000');
  await shows(SHOP, '剩余56');
  await press('ExchangeDebrisTips', '购买记录');
  await shows('ExchangeHistroy', '待发货');
  expect(textsIn('ExchangeHistroy')).toContain('保温杯*2');

  vi.setSystemTime(Date.now() + 60_000);
  await press('ExchangeHistroy', 'btnClose');
  await press(DETAIL, 'btnClose');
  await press(SHOP, '记录');
  await press('ExchangeHistroy', '查看物流');
  await press('ExchangeHistroyEMS', '点击复制');
  expect(textIn('ExchangeHistroyEMS', 'Label_EMSTips')).toMatch(/^快递单号:KD\d{12}$/);
  // There is no clipboard here.
  expect(textIn('messageSimpleBox')).toBe('复制失败');
});

it('sells a membership to an account, and tells of a refusal', async () => {
  await press(SHOP, '视频会员');
  await press(SHOP, '视频月卡');
  await press(DETAIL, 'btnBuy');
  expect(textIn('messageBox1')).toContain('QQ账号');
  await press('messageBox1', '确定');
  type(DETAIL, 'EditID', 'abc');
  await buyShown();
  await shows('messageBox1', '购买错误，请稍后再试');
  await press('messageBox1', '确定');
  type(DETAIL, 'EditID', '10001');
  await buyShown();
  await shows(SHOP, '福利券 12750');
});

it('hides what the player can not afford, on the first tab only', async () => {
  propsOf(lobby.player).counted[COUPON] = 4000;
  await lobby.sync();
  await press(SHOP, 'Button_EnoughBox');
  await until(() => !textsIn(SHOP).includes('保温杯'));
  expect(textsIn(SHOP)).toContain('熊猫玩偶');
  propsOf(lobby.player).counted[COUPON] = 0;
  await lobby.sync();
  expect(textsIn(SHOP)).not.toContain('熊猫玩偶');
  await press(SHOP, '实物购买');
  await shows(SHOP, '头戴耳机');
});

it('ends on the right list and the right board after fast changes', async () => {
  const shop = ui(SHOP).getComponent(Shop)!;
  for (const tab of [1, 5, 3, 4]) shop.onBtnLeftUI(null, tab);
  await shows(SHOP, '梅花折扇');
  expect(textsIn(SHOP)).toContain('珍藏扑克');
  expect(textsIn(SHOP)).not.toContain('茶水');

  const asked = vi.spyOn(exchangeLink, 'ReqRankList');
  shop.onBtnLeftUI(null, 5);
  const rank = ui(SHOP).getComponentInChildren(ExchangeRank)!;
  rank.onBtnRankType(null, 1);
  rank.onBtnRankTime(null, 0);
  await until(() => textIn(SHOP, 'Item_Name'));
  expect(asked.mock.calls.map(([{ nType }]) => nType)).toEqual([2, 3]);
  expect(textIn(SHOP, 'Item_Name')).not.toContain('*');
});

it('asks on the new link for what was bought when the old one was cut, and buys nothing twice', async () => {
  const { player, world } = lobby;
  await press(SHOP, '保温杯');
  await buyShown();
  await press('ExchangeDebrisTips', '确定');
  await press(DETAIL, 'btnBuy');
  const cut = player.links.exchange!;
  cut.drop();
  await press('messageBox2', '确定');
  await until(() => player.links.exchange && player.links.exchange !== cut);
  await until(() => isOpen('ExchangeDebrisTips'));
  expect(ledgerOf(world).sales).toHaveLength(2);
  await shows(SHOP, '福利券 6000');
});

it('calls no purchase failed that may still come, where none can be asked for again', async () => {
  deployment.answersAgain = false;
  onTestFinished(() => void (deployment.answersAgain = true));
  const link = lobby.player.links.exchange!;
  let late = () => {};
  lobby.world.intercept = message => {
    if (message instanceof ReqExchange) late = () => link.onMessage(message);
    return message instanceof ReqExchange;
  };
  await press(SHOP, '保温杯');
  await buyShown();
  await play(11_000);
  expect(textIn('messageBox1')).toBe('没有收到结果，请稍后查看');
  late();
  await shows(SHOP, '福利券 10500');
});

it('takes no late answer for that to the next purchase, and blocks none by it', async () => {
  const [TEA, NONE] = [501, 999];
  const link = lobby.player.links.exchange!;
  let late: (() => void) | undefined;
  lobby.world.intercept = message => {
    if (late || !(message instanceof ReqExchange)) return false;
    late = () => link.onMessage(message);
    return true;
  };
  const codes: [number, number][] = [];
  const buy = (id: number) => redeem(id, 1, '', ({ code }) => codes.push([id, code]));
  buy(TEA);
  await play(1000);
  buy(NONE);
  late!();
  await play(15_000);
  expect(codes.sort()).toEqual([
    [TEA, 0],
    [NONE, 5],
  ]);
});

it('buys nothing any more that had no answer when he left the shop', async () => {
  lobby.world.intercept = message => message instanceof ReqExchange;
  await press(SHOP, '保温杯');
  await press(DETAIL, 'btnBuy');
  await press('messageBox2', '确定');
  await play(6000);
  pfbm.closeView(SHOP);
  await until(() => textIn('messageBox1') === '没有收到结果，请稍后查看');
  lobby.world.intercept = () => false;
  await openShop();
  await play(45_000);
  expect(ledgerOf(lobby.world).sales).toEqual([]);
});

it('says that a prize is bought whose answer was lost when he left the shop', async () => {
  await press(SHOP, '保温杯');
  await press(DETAIL, 'btnBuy');
  vi.spyOn(lobby.player.links.exchange!, 'send').mockImplementation(() => {});
  await press('messageBox2', '确定');
  await play(6000);
  pfbm.closeView(SHOP);
  await play(3500);
  expect(textIn('messageSimpleBox')).toContain('已成功');
});

it('sells another in the next visit when he has heard of the first, whose answer was lost', async () => {
  const TEA = 501;
  const enter = async () => {
    await lobby.switchTo('buyer');
    Object.assign(addressOf(lobby.player), home);
    await openShop();
  };
  await enter();
  vi.spyOn(lobby.player.links.exchange!, 'send').mockImplementationOnce(() => {});
  redeem(TEA, 1, '', () => {});
  await play();
  await enter();
  await play(3500);
  expect(textIn('messageSimpleBox')).toContain('已成功');
  redeem(TEA, 1, '', () => {});
  await play();
  expect(ledgerOf(lobby.world).sales).toHaveLength(2);
});

it('buys once at two quick taps', async () => {
  await press(SHOP, '保温杯');
  await press(DETAIL, 'btnBuy');
  const ok = ui('messageBox2').find('btnOK')!;
  await Promise.all([tap(ok), tap(ok)]);
  await shows(SHOP, '福利券 10500');
  await play();
  expect(ledgerOf(lobby.world).sales).toHaveLength(1);
});

it.each(['<html>', '{"code":0}'])('keeps the address when the service answers %s', async body => {
  const asked = vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response(body));
  await reopenShop();
  expect(asked.mock.calls.some(([address]) => String(address).includes('api/110'))).toBe(true);
  expect(exchangeData.selfInfoData).toMatchObject(home);
});

it.each(['实物购买', '排行榜', '记录'])('lets the player go on when %s gets no answer', async tab => {
  lobby.world.intercept = (_, link) => link === lobby.player.links.exchange;
  await press(SHOP, tab);
  expect(isOpen('waitingLayer')).toBe(true);
  expect([await lastingWaits(seconds => play(seconds * 1000), 31), brokenTexts()]).toEqual([[], []]);
});

it('leaves neither its link nor the address behind at a logout', async () => {
  enterLoadingScene();
  pfbm.releaseAll();
  await until(() => !lobby.player.links.exchange);
  expect([exchangeLink.isLink(), Object.values(exchangeData.selfInfoData).join('')]).toEqual([false, '']);
});
