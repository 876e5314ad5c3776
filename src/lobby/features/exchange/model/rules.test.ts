import { expect, it } from 'vitest';
import { noAddress } from '#lobby/base/address/address';
import type { Product } from '#session/exchange/products';
import { productWith } from '../products.fixture';
import { categories, categoriesIn, limited, productsIn, Tab } from './categories';
import { canBeDelivered, RequireInfo } from './delivery';
import { faultInAccount, oneMore, questionFor, refusalOf } from './order';
import { RespStringToTable } from './product';
import { deliveryOf, type Purchase, stateOf } from './records';

it.each([
  [0, []],
  [100_011, ['限量抢购', '限时折扣']],
  [1_000_000_000, ['数码专区']],
  [3_000_000, ['生活用品']],
  [102_000_000, ['视频会员']],
  [3, ['视频会员']],
  [12_000, []],
  [201_000, ['游戏道具', '福卡购买']],
])('lists the code %i under %j', (code, captions) => {
  expect(categoriesIn({ nTreasureID: [1], nIDType: [code] }).map(({ caption }) => caption)).toEqual(captions);
});

it('takes a product with an id from 10000 on for welfare goods', () => {
  const known = { 10000: productWith({ nID: 10_000, nType: 1010 }) };
  const props = categories.find(({ tab }) => tab === Tab.props)!;
  expect([props, limited].map(category => productsIn(category, [10_000], known).length)).toEqual([0, 1]);
});

it('needs only as much of the address as the goods do', () => {
  const withMobile = { ...noAddress, mobile: '1' };
  const whole = { ...withMobile, rname: '王', province: '省', city: '市', addr: '路' };
  const delivered = (code: number) =>
    [noAddress, withMobile, whole].map(each => +canBeDelivered(code, each)).join('');
  expect([1000, 2_000_000, 13_000_000, 1_999_999].map(delivered)).toEqual(['111', '011', '011', '001']);
  expect([noAddress, withMobile].map(each => RequireInfo(1_999_999, each))).toEqual([
    ' 联系人 手机号 省份 城市 详细地址',
    ' 联系人 省份 城市 详细地址',
  ]);
});

it('skips the pieces of a data text that are no pairs', () => {
  expect(RespStringToTable('daylimit=4;odd;a=b=c;daylimit=5;')).toEqual({ daylimit: '5' });
});

it.each<[Partial<Product>, number, number | string]>([
  [{}, 4, 5],
  [{}, 5, 5],
  [{ nTotalCnt: 0 }, 0, 0],
  [{ nMaxCnt: 2 }, 2, '该商品一次只允许购买2件'],
  [{ szData: 'daylimit=3;dayexccnt=2' }, 1, '该商品今日最多可购买3件'],
  [{ szData: 'daylimit=9' }, 5, 5],
  [{ szData: 'total=2;exccnt=1' }, 1, '该商品最多可购买2件'],
])('one more of %j than %i: %s', (fields, count, expected) => {
  expect(oneMore(productWith(fields), count)).toBe(expected);
});

it.each<[Partial<Product>, number, string | undefined]>([
  [{ nDiscount: 50 }, 100, undefined],
  [{}, 199, '您的福利券不够了'],
  [{ nGrabCnt: 6 }, 999, '该商品没有库存了'],
  [{ szData: 'daylimit=2;dayexccnt=1' }, 999, '该商品今日最多可购买2件'],
  [{ szData: 'total=1;exccnt=1' }, 999, undefined],
])('two of %j with %i coupons: %s', (fields, balance, refusal) => {
  expect(refusalOf(productWith(fields), 2, balance)).toBe(refusal);
});

it('checks an account by its platform', () => {
  const cases = [
    ['', 'QQ'],
    ['x', '腾讯QQ'],
    ['23800000000', '优酷'],
    ['13800000000', '优酷'],
    ['', '别家'],
  ];
  expect(cases.map(([account, platform]) => !faultInAccount(account, platform))).toEqual([
    false,
    true,
    false,
    true,
    true,
  ]);
});

it('names the mobile number of phone credit in place of the quantity', () => {
  expect(['茶', '话费'].map(szName => questionFor(productWith({ szName }), 3, '138'))).toEqual([
    '是否使用300福利券购买[茶*3]?',
    '是否使用300福利券购买[话费\n充值到手机号：138]?',
  ]);
});

const purchase = (fields: Partial<Purchase>) =>
  ({ szName: '香米', nStart: 1_700_000_000, nState: 2, nType: 1_000_000, szData: '', ...fields }) as Purchase;
const card = (szName: string, secret: object) => ({
  szName,
  szData: JSON.stringify({ data: { cards: [{ cardno: 7, ...secret }] } }),
});

it.each<[Partial<Purchase>, object | undefined]>([
  [{ szData: '{"expressnum":"KD1"}' }, { kind: 'parcel', expressnum: 'KD1' }],
  [{ szData: '{"expressnum":"KD1"}', nState: 1 }, undefined],
  [{ szData: 'no JSON' }, undefined],
  [card('购物卡', { cardpws: 'AB-CD' }), { card: { number: '7', secret: 'ABCD' } }],
  [card('购物卡', { cardpws: 'ABCD' }), { card: { secret: '' } }],
  [card('加油卡', { cardpwd: 'ABCD' }), { card: { secret: 'ABCD' } }],
])('reads the delivery of %j', (fields, delivery) => {
  expect({ delivery: deliveryOf(purchase(fields)) }).toMatchObject({ delivery });
});

it('knows no state of old and of virtual purchases', () => {
  expect([{}, { nStart: 1_593_746_332 }, { nType: 3_000_000 }].map(each => stateOf(purchase(each)))).toEqual([
    2, 0, 0,
  ]);
});
