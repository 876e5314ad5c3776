import { afterAll, afterEach, beforeAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { host, setHost } from '#engine';
import { ProjectConfig } from '#framework/start/projectConfig';
import { MiniGame } from '../../../practice/hosts/miniGame';
import { type PartnerPlatform, startPartnerPlatform } from '../../../practice/partner/partnerPlatform';
import { HttpUtil } from './partner/httpUtil';
import type { PayRequest } from './partner/tradeOrder';
import { VkrConfig } from './partner/vkrConfig';
import { VKRSDK } from './partner/vkrSDK';
import { weChatPage } from './runtime';
import { weChatManager } from './weChatManager';

const manager = weChatManager.getInstance();
const device = { ...host };
let platform: PartnerPlatform;
let game: MiniGame;

beforeAll(() => manager.initVKRSDK());
beforeEach(async () => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  platform = await startPartnerPlatform();
  VkrConfig.vkrLoginUrl = VkrConfig.vkrTradeUrl = platform.url;
  game = new MiniGame();
});
afterEach(() => {
  vi.useRealTimers();
  platform.close();
  setHost(device);
  ProjectConfig.mode = ProjectConfig.MODE.DEBUG;
  manager.functionMap.clear();
  vi.restoreAllMocks();
});
afterAll(() => {
  delete weChatPage.wx;
});

/** The next result of the SDK, once `start` has made it work. */
const resultOf = (start: () => void) =>
  new Promise<[code: number, message: string]>(resolve => {
    manager.setListener(function once(code, message) {
      resolve([code, message]);
      return true;
    });
    start();
  });

const paths = () => platform.asked.map(({ path }) => path);

describe('login', () => {
  const login = () => resultOf(() => manager.login());

  it("exchanges WeChat's code for a session, which no log shows", async () => {
    const [code, sid] = await login();
    expect([code, JSON.parse(sid)]).toEqual([
      102,
      { uid: 'wx-practice-code', session: 'session of practice-code' },
    ]);
    expect(vi.mocked(console.log).mock.calls.flat().join()).not.toContain('practice-code');
  });

  it('fails without a code, and asks nobody', async () => {
    game.code = '';
    expect(await login()).toEqual([105, '登录失败']);
    expect(platform.asked).toEqual([]);
  });

  it('tries four times with the same code before it gives up', async () => {
    platform.failures = 3;
    expect((await login())[0]).toBe(102);
    platform.failures = 4;
    expect(await login()).toEqual([105, expect.stringContaining('[500]Internal Server Error:http')]);
    const sent = platform.asked.map(({ fields }) => fields);
    expect(sent).toHaveLength(8);
    expect(new Set(sent.map(({ third_data }) => third_data)).size).toBe(1);
    expect(new Set(sent.map(({ trace }) => trace)).size).toBe(8);
  });
});

describe('payment', () => {
  const product: PayRequest = { product_id: 7, product_name: '金币', product_price: 19.9, product_count: 1 };
  const pay = (request = product) => resultOf(() => manager.pay(request));

  it('orders, pays and confirms, in whole fen', async () => {
    expect(await pay({ ...product, tradeParameters: { openid: 'o', pf: 'android' } })).toEqual([
      200,
      '0|充值成功',
    ]);
    const [order, notice] = platform.asked.map(({ fields }) => fields);
    expect(order).toMatchObject({ channel_id: 40006, product_id: '7', product_price: 1990, product_qty: 1 });
    expect(game.calls[0][1]).toMatchObject({ buyQuantity: 199, currencyType: 'CNY', zoneId: '1' });
    expect(notice).toEqual({ order_no: expect.any(String), openid: 'o', pf: 'android' });
  });

  it.each([
    ['the player leaves it', () => (game.payError = -2), product, [202, '-2|requestMidasPayment:fail']],
    ['it fails', () => (game.payError = -1), product, [201, '-1|requestMidasPayment:fail']],
    ['the order is refused', () => {}, { ...product, product_price: 0 }, [201, '商品没有价格']],
    ['the phone is an iPhone', () => setHost({ os: 'ios' }), product, [201, 'iOS平台不支持支付']],
  ])('ends unpaid when %s', async (_, prepare, request, result) => {
    prepare();
    expect(await pay(request)).toEqual(result);
    expect(paths()).not.toContain('/notify');
  });

  it('pays nothing that has no order number', async () => {
    vi.spyOn(HttpUtil, 'post').mockResolvedValue({ code: 0, data: { trade_request_type: 'CUSTOM' } });
    expect(await pay()).toEqual([201, '下单失败，请稍后再试！']);
    expect(game.calls).toEqual([]);
  });

  it('confirms what is paid until the platform has heard of it, over a reload, too', async () => {
    vi.useFakeTimers();
    let isDown = true;
    const trade = { trade_request_type: 'CUSTOM', order_no: '7', notify_url: 'notify', token: 'his' };
    const post = vi.spyOn(HttpUtil, 'post').mockImplementation(async url => {
      if (url !== 'notify') return { code: 0, data: trade };
      if (isDown) throw 'no network';
      return { code: 0, data: '充值成功' };
    });
    const told = vi.fn();
    manager.pay(product, told);
    await vi.advanceTimersByTimeAsync(60_000);
    expect(told.mock.calls).toEqual([[203, '订单确认失败：no network']]);

    vi.clearAllTimers();
    isDown = false;
    const begin = async () => {
      VKRSDK.getInstance().isInit = false;
      manager.initVKRSDK();
      await vi.advanceTimersByTimeAsync(1000);
    };
    await begin();
    expect(post.mock.lastCall?.slice(0, 3)).toMatchObject([
      'notify',
      { order_no: '7' },
      { Authorization: 'his' },
    ]);
    const asked = post.mock.calls.length;
    await begin();
    expect([post.mock.calls.length, told.mock.calls.length]).toEqual([asked, 1]);
  });

  it('is played in a desktop browser, but never in a release', async () => {
    delete weChatPage.wx;
    setHost({ isBrowser: true, isMobile: false });
    expect(await pay()).toEqual([200, '0|充值成功']);
    ProjectConfig.mode = ProjectConfig.MODE.RELEASE;
    expect((await pay())[0]).toBe(201);
  });
});

it('asks for the profile with a button, until the player has granted it', async () => {
  const asked = vi.fn();
  const profile = () => manager.getUserInfo(asked);
  profile();
  await vi.waitFor(() => expect(game.buttons).toHaveLength(1));
  game.willGrant = false;
  game.buttons[0].tap();
  expect(asked.mock.lastCall).toEqual([40014002, '玩家拒绝授权']);
  game.willGrant = true;
  game.buttons[0].tap();
  expect(JSON.parse(asked.mock.lastCall?.[1])).toMatchObject({ nickName: '微信玩家' });
  manager.destroyUserInfoBtn();
  await vi.waitFor(() => expect(game.buttons[0].isThere).toBe(false));
  profile();
  await vi.waitFor(() => expect(asked).toHaveBeenCalledTimes(3));
  expect(game.buttons).toHaveLength(1);
});

it('opens a conversation, and shows a card for a payment only', async () => {
  const done = vi.fn();
  for (const type of [1, 2]) manager.openCustomerServiceWithNoraml(type, '{"a":1}', '金币', done);
  await vi.waitFor(() => expect(done.mock.calls).toEqual([[true], [true]]));
  expect(game.calls.map(([, card]) => [card.showMessageCard, card.sendMessageTitle])).toEqual([
    [true, '金币'],
    [false, '联系客服'],
  ]);
  expect(game.calls[0][1].sendMessagePath).toBe('page/index/index?params={"a":1}');
});

it('puts the data of a GET behind what the address holds already', async () => {
  await HttpUtil.get(`${platform.url}/login?x=1`, { a: 1, b: undefined, c: '&' }).catch(() => {});
  expect(platform.asked[0].fields).toEqual({ x: '1', a: '1', c: '&' });
});
