import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { Net } from '#framework/http/net';
import { UserData } from '#session/userData';
import { sell } from '../../../practice/gateway/goods';
import { settleOn } from '../../../practice/gateway/login/devices';
import { openSession } from '../../../practice/gateway/sessions';
import { testWorld } from '../../../practice/gateway/world.fixture';
import { type OrderServer, startOrderServer } from '../../../practice/orders/orderServer';
import { type OrderCallback, ReqOrderComp } from './reqOrderComp';
import { zhiFuType } from './zhiFuType';

const purchase = { id: 7, parprice: 1990, batchno: 3 };
sell({ id: 7, name: '礼包', yuan: 19.9, items: [] });
let server: OrderServer;

beforeEach(async () => {
  const world = testWorld();
  server = await startOrderServer(world);
  deployment.orders = server.url;
  deployment.keys.orderSign = 'shared secret';
  const player = world.players.known('player');
  analyticsController.deviceID = 'phone';
  // His link may be lost just now.
  settleOn(player, 'phone', openSession(player, 'phone'));
  UserData.numId = player.numid;
});
afterEach(() => {
  server.close();
  vi.restoreAllMocks();
});

const order = (product = purchase, extra?: object) =>
  new Promise<Parameters<OrderCallback>>(done =>
    new ReqOrderComp().reqOrder(product, (...answer) => done(answer), zhiFuType.appstore, extra),
  );

it('places a signed order and leaves the notes of the caller alone', async () => {
  const notes = { room: '湖"边"', price: 1 };
  const [ok, orderNo, text, data] = await order({ ...purchase, paymode: 1, usercouponid: 5 } as never, notes);
  expect([ok, text, data.batchno]).toEqual([true, orderNo, 3]);
  expect(notes).toEqual({ room: '湖"边"', price: 1 });
  expect(server.orders).toEqual([
    {
      orderno: orderNo,
      areaid: 10,
      channelid: 10002002,
      paychannelid: '100',
      paymode: '1',
      numid: '100001',
      appid: 1083,
      productid: 7,
      version: '3000100',
      ext: { room: '湖"边"', price: 19.9, paychannelid: '100', isplover: 1, usercouponid: 5 },
      hardware: analyticsController.deviceID,
      devicetype: analyticsController.clientType,
      batchno: 3,
      reqid: expect.any(String),
    },
  ]);
});

it('gets nothing from a service that does not know its key', async () => {
  const { postByJson } = Net.ajax;
  vi.spyOn(Net.ajax, 'postByJson').mockImplementation((url, body, ...rest) =>
    postByJson(url, body.replace('"price":19.9', '"price":0.1'), ...rest),
  );
  expect(await order()).toEqual([false, undefined, '签名错误', {}]);
  expect(server.orders).toEqual([]);
});

it('can not spend for a player from a device on which he is not', async () => {
  for (const device of ['stolen', '']) {
    analyticsController.deviceID = device;
    expect((await order()).slice(0, 3)).toEqual([false, undefined, '登录信息已失效']);
  }
  expect(server.orders).toEqual([]);
});

it.each<[string, unknown, Parameters<OrderCallback>]>([
  ['no record', null, [false, undefined, '下单失败，请稍后再试！', {}]],
  [
    'a refusal',
    { code: 5, data: { orderno: 'X' }, message: '商品已下架' },
    [false, 'X', '商品已下架', { orderno: 'X' }],
  ],
  ['a refusal without a word', { code: 5 }, [false, undefined, '下单失败，请稍后再试！', {}]],
  ['no order number', { code: 0, message: 'ok' }, [true, undefined, 'ok', {}]],
])('reads %s', async (_, answer, result) => {
  vi.spyOn(Net.ajax, 'postByJson').mockImplementation((_, __, cb) => cb?.(null, answer, {}));
  expect(await order()).toEqual(result);
});
