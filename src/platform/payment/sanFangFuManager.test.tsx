import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Component, component, host, localStore, setHost } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { pass, screenFiles, testBundle, useHeadlessEngine } from '#engine/testing';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { Net } from '#framework/http/net';
import { pcFrame } from '#framework/pcFrame';
import { ProjectConfig } from '#framework/start/projectConfig';
import { pfbm } from '#framework/ui/pfbm';
import { UserData } from '#session/userData';
import { MiniGame } from '../../../practice/hosts/miniGame';
import { spg } from '../sdk/spg';
import { thirdSdkManager } from '../sdk/thirdSdkManager';
import { weChatPage } from '../weChat/runtime';
import type { Product } from './product';
import { sanFangFuManager } from './sanFangFuManager';
import { SkipCustomerServiceTip } from './skipCustomerServiceTip';
import { zhiFuType } from './zhiFuType';

const manager = sanFangFuManager.getInstance();
const goods: Product = { id: 7, name: '礼包', parprice: 600, paymode: 1 };
const device = { ...host };
const { channeltype } = GameConfig;

/** What the order service has received, and how it answers. */
let ordered: Record<string, unknown>[];
let answer: object;
/** The pay requests that have reached the native layer. */
let paid: Record<string, unknown>[];
let told: unknown[];
let waits: string[];

const tell = (...[ok, code, text]: unknown[]) => told.push([ok, code, text]);
const buy = (product: Product | null = goods) => manager.startPay(zhiFuType.appstore, product, tell);
const ext = (request: Record<string, unknown>) => JSON.parse(String(request.ext));

@component('MessageBoxLayer')
class MessageBox extends Component {
  text = '';
  ok?: () => void;
  setContent(text: string, ok: () => void) {
    Object.assign(this, { text, ok });
  }
}

@component('WaitingLayer')
class Waiting extends Component {
  onResetText(text: string, seconds: number) {
    waits.push(`${text} ${seconds}`);
  }
}

const screens = {
  messageBox2: <node component={MessageBox} />,
  waitingLayer: <node component={Waiting} />,
  SkipCustomerServiceTip: (
    <node component={SkipCustomerServiceTip}>
      <node name="tipBg" />
      <node name="tipMessageBox" />
      <node name="Button_selectBox" />
      <node name="Button_noSelectBox" />
    </node>
  ),
};

useHeadlessEngine();
beforeEach(() => {
  testBundle('hall', screenFiles(screens));
  pfbm.findPrefabName();
  muteConsole();
  [ordered, paid, told, waits] = [[], [], [], []];
  answer = { code: 0, data: { orderno: 'X1' } };
  vi.spyOn(Net.ajax, 'postByJson').mockImplementation((_, body, cb) => {
    ordered.push(JSON.parse(body).data);
    cb?.(null, answer, {});
  });
  vi.spyOn(thirdSdkManager.prototype, 'pay').mockImplementation(request => void paid.push({ ...request }));
  // No answer comes so soon that it would have to wait for a second tap.
  let now = 0;
  vi.spyOn(performance, 'now').mockImplementation(() => (now += 1000));
  spg.isValid = true;
  UserData.yb = 60;
});
afterEach(() => {
  spg.isValid = false;
  GameConfig.channeltype = channeltype;
  pcFrame.PLATFORM = Platform.WEB;
  ProjectConfig.mode = ProjectConfig.MODE.DEBUG;
  setHost(device);
  pfbm.releaseAll();
  vi.restoreAllMocks();
});

it('lets the player wait for the store, and no longer than a minute', async () => {
  buy();
  await pass(50);
  expect(waits).toEqual(['正在支付中~ 60']);
  expect(pfbm.isShow('waitingLayer')).toBe(true);
  manager.onPayCB(202, '');
});

describe('the result of a payment', () => {
  const { ANDROID_MOBILE, IOS_MOBILE } = Platform;

  it.each([
    [ANDROID_MOBILE, 200, 'done', true, 'done'],
    [ANDROID_MOBILE, 201, 'x', false, '支付失败，请重新支付！(返回码201)'],
    [IOS_MOBILE, 201, 'x ', false, 'x 请更换网络后再进行尝试～'],
    [IOS_MOBILE, 201, 'Sdk ', false, 'Sdk 请查看网络连接～'],
    [IOS_MOBILE, 202, '', false, '您已取消本次购买～'],
    [IOS_MOBILE, 203, '', false, '请检查您的网络并重试！(返回码203)'],
    [IOS_MOBILE, 208, 'not JSON', false, '支付失败！(208)'],
    [IOS_MOBILE, 209, '{}', false, '支付失败！(209)'],
    [IOS_MOBILE, 220, '', false, '支付失败！(220)'],
  ])('on platform %i, code %i with "%s" is told once: %s, %s', (platform, code, message, ok, text) => {
    pcFrame.PLATFORM = platform;
    buy();
    for (const other of [102, 199, 221]) manager.onPayCB(other, '');
    manager.onPayCB(201, 'FROM_LOGIN');
    expect(told).toEqual([]);
    for (let times = 0; times < 2; times++) manager.onPayCB(code, message);
    expect(told).toEqual([[ok, code, text]]);
  });

  it('may be the order for other goods', async () => {
    buy();
    manager.onPayCB(208, '{"product_name":"月卡","product_price":"6.5","product_id":"m1"}');
    expect(ordered[1]).toMatchObject({ productid: 'm1', ext: { price: 6 } });
    expect(paid[1]).toMatchObject({ product_name: '月卡', product_price: 6, is_auto_order: '1' });
    await pass(50);
    manager.onPayCB(200, '');
    await pass(50);
    expect([told, pfbm.isShow('waitingLayer')]).toEqual([[], false]);
  });

  it('is that of the latest payment, also when it is told twice and the store has kept silent on another', () => {
    buy();
    manager.startPay(zhiFuType.appstore, goods, (...result) => tell('second', ...result));
    for (let times = 0; times < 2; times++) manager.onPayCB(200, 'done');
    expect(told).toEqual([['second', true, 200]]);
  });

  it('reaches a page that buys again at once', () => {
    manager.startPay(zhiFuType.appstore, goods, () => buy());
    manager.onPayCB(202, '');
    manager.onPayCB(200, 'done');
    expect(told).toEqual([[true, 200, 'done']]);
  });
});

describe('an order', () => {
  it.each([
    ['settled by the server', { code: 0, data: { orderno: 'X', paymode: '2' } }, [true, 0, 'paymode=2']],
    ['settled without a number', { code: 0, data: { paymode: 2 } }, [true, 0, 'paymode=2']],
    ['refused', { code: 9, data: {}, describe: '请求超时' }, [false, undefined, '请求超时']],
    ['without a number', { code: 0, message: 'ok' }, [false, undefined, '下单失败，请稍后再试！']],
  ])('%s sends nobody to the store', (_, given, result) => {
    answer = given;
    buy();
    expect([told, paid]).toEqual([[result], []]);
  });

  it('goes on with the goods that it was placed for', () => {
    buy({ ...goods, awardShowExt: ['award'] });
    const [{ batchno }] = ordered;
    answer = { code: 0, data: { orderno: 'X2', paymode: '1', batchno: String(batchno) } };
    buy({ ...goods, id: 8, extID: 'store8' });
    expect(ordered.map(order => order.batchno)).toEqual([batchno, Number(batchno) + 1]);
    expect(paid.map(request => [request.product_id, ext(request).private_order_no])).toEqual([
      [7, 'X1'],
      [7, 'X2'],
    ]);
    expect(manager.getProductShowAwardEx('X2')).toEqual(['award']);
    manager.init();
    expect(manager.getProductShowAwardEx('X2')).toBeUndefined();
  });

  it('needs goods', () => {
    buy(null);
    expect([told, ordered]).toEqual([[[false, 0, '下单失败，请稍后再试！']], []]);
  });
});

it.each([
  ['DEBUG', false, [true, 200, 'success']],
  ['RELEASE', false, [false, 201, '支付失败，请重新支付！(返回码201)']],
  ['DEBUG', true, [true, 200, 'success']],
  ['RELEASE', true, [false, 201, '支付失败，请重新支付！(返回码201)']],
] as const)('without a native layer a %s build (mobile: %s) answers at once', (mode, isMobile, result) => {
  spg.isValid = false;
  globalThis.practiceStore = { pay: (_, report) => report(200, 'success') };
  ProjectConfig.mode = ProjectConfig.MODE[mode];
  setHost({ isBrowser: true, isMobile });
  buy();
  expect(told).toEqual([result]);
});

it('fails in a page that offers no store', () => {
  spg.isValid = false;
  globalThis.practiceStore = undefined;
  buy();
  expect(told).toMatchObject([[false, 201, expect.any(String)]]);
});

describe('goods for diamonds', () => {
  it('are ordered when there are enough', () => {
    buy({ ...goods, paymode: '2' });
    expect(ordered).toMatchObject([{ paymode: '2' }]);
  });

  it('are offered for money when one is missing', async () => {
    UserData.yb = 59;
    buy({ ...goods, paymode: 2 });
    await pass(50);
    const box = pfbm.instance('messageBox2')?.getComponent(MessageBox);
    expect(box?.text).toBe('当前钻石不足，是否花费6元购买60钻石，购买成功后自动购买【礼包】');
    expect(ordered).toEqual([]);
    box?.ok?.();
    expect(ordered).toMatchObject([{ paymode: '2', productid: 7 }]);
  });

  it('are left to the lobby where it has its own word for it', async () => {
    UserData.yb = 0;
    vi.spyOn(manager, 'offersDiamonds').mockReturnValueOnce(true);
    buy({ ...goods, paymode: 2 });
    await pass(50);
    expect([ordered, pfbm.isShow('messageBox2')]).toEqual([[], false]);
  });

  it('need no check inside a web game', () => {
    UserData.yb = 0;
    manager.startH5Pay(zhiFuType.wx, { ...goods, paymode: 2 }, tell, { game: 5 });
    expect(ordered).toMatchObject([{ paychannelid: '1', ext: { game: 5 } }]);
    expect(ext(paid[0])).toMatchObject({ paychannelid: 1 });
  });
});

describe('inside WeChat on an iPhone', () => {
  let game: MiniGame;
  const tip = () => pfbm.asyncSp<SkipCustomerServiceTip>('SkipCustomerServiceTip');

  beforeEach(() => {
    game = new MiniGame();
    GameConfig.channeltype = 20019;
    setHost({ os: 'ios' });
  });
  afterEach(() => {
    delete weChatPage.wx;
    localStore.removeItem('skipCustomerServiceTip');
  });

  it('the customer service takes the payment, and diamonds are spent as usual', async () => {
    buy({ ...goods, paymode: 2 });
    expect(ordered).toHaveLength(1);
    buy({ ...goods, id: undefined, shopid: 51, usercouponid: 4 });
    expect(ordered).toHaveLength(1);
    const [[, conversation]] = game.calls;
    expect(conversation).toMatchObject({ sendMessageTitle: '礼包', showMessageCard: true });
    expect(JSON.parse(String(conversation.sessionFrom))).toMatchObject({
      paymode: '1',
      productid: 51,
      ext: { price: 6, isplover: 1, usercouponid: 4 },
      devicetype: expect.any(String),
      eventtype: 'charge',
    });
    await pass(100);
    expect([tip(), told]).toEqual([null, []]);
  });

  it('the customer service also takes what is paid in place of missing diamonds', async () => {
    UserData.yb = 0;
    buy({ ...goods, paymode: 2 });
    await pass(50);
    pfbm.instance('messageBox2')?.getComponent(MessageBox)?.ok?.();
    expect([ordered, game.calls]).toMatchObject([[], [['openCustomerServiceConversation', {}]]]);
  });

  it('a conversation that does not open is told until the player has had enough of it', async () => {
    game.openCustomerServiceConversation = ({ fail }) => fail?.({ errMsg: '' });
    buy();
    await pass(100);
    const view = tip();
    expect([view?.tipMessageBox.active, view?.tipBg.active]).toEqual([true, false]);
    view?.onClickSelectCheckBox();
    view?.onClickClose();
    buy();
    await pass(100);
    expect(tip()).toBeNull();
  });
});
