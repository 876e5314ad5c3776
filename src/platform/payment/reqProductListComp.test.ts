import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { connect } from '#net/connection/Connect';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { UserData } from '#session/userData';
import { ReqProductListComp } from './reqProductListComp';

const heard = vi.fn();
const shops = new ReqProductListComp(heard);
let sent: object[];
let reply: object;

beforeEach(() => {
  sent = [];
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(connect, 'send').mockImplementation((message, cb) => {
    sent.push(message);
    cb?.(new ToolProtocol.RespAwardInfo(reply));
  });
  UserData.numId = 77;
});
afterEach(() => {
  vi.restoreAllMocks();
  heard.mockClear();
});

it('asks for a shop and for one of its goods', () => {
  reply = { msg: '' };
  shops.reqProductList(51, 42108);
  shops.reqProduct(0, 7);
  expect(sent).toMatchObject([
    {
      areaid: 10,
      gameid: 1600,
      numid: 77,
      type: 2001,
      data: 'askid=100051;sdkid=51;gameid=42108;shopid=51;apptype=3;reqNewSkProductList=1',
    },
    { data: 'askid=100000;sdkid=0;goodsid=7;apptype=3;reqNewSkProduct=1' },
  ]);
});

const list = {
  askid: 100051,
  data: [
    { id: 1, name: 'a|b', parprice: '600', extID: 'gold.6', ext: '{"jiazeng":5}' },
    { id: 2, parprice: 800, ext: { x: 1 } },
    { id: 3, ext: '{' },
  ],
};

it('reads a list whatever it holds', () => {
  reply = { msg: `respNewSkProductList|${JSON.stringify({ ...list, data: [null, ...list.data] })}` };
  shops.reqProductList(51, 42108);
  const data = [
    { id: 1, name: 'a|b', parprice: 600, extID: 'gold.6', ext: { jiazeng: 5 } },
    { id: 2, parprice: 800, ext: { x: 1 } },
    { id: 3, parprice: 0 },
  ];
  expect(heard).toHaveBeenCalledExactlyOnceWith({ askid: 100051, shopid: 51, data }, 'respNewSkProductList');
});

it.each([
  ['a failure', { error_code: 3, msg: `respNewSkProduct|${JSON.stringify(list)}` }],
  ['another answer', { msg: `respTaskInfo|${JSON.stringify(list)}` }],
  ['half an answer', { msg: 'respNewSkProductList|{"askid":1' }],
  ['nothing', { msg: '' }],
])('says nothing after %s', (_, answer) => {
  reply = answer;
  shops.reqProductList(51, 42108);
  expect(heard).not.toHaveBeenCalled();
});
