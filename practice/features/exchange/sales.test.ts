import { expect, it } from 'vitest';
import { findProp } from '#lobby/base/props/catalogue/findProp';
import { COUPON, FUKA } from '#lobby/features/exchange/model/product';
import { nextMonthStart } from '../../gateway/calendar';
import { DAY } from '../../gateway/clock';
import { counted, grant } from '../../gateway/goods';
import { countOf, propsOf } from '../../gateway/props';
import { serversWith } from '../activities/servers.fixture';
import { prizesOf } from '../contests/audition/prizes';
import { endingCoupons } from './expiry';
import { renewSale } from './ledger';
import { products } from './products';
import { buy } from './sales';

const home = {
  rname: '王小明',
  mobile: '13800000000',
  province: '浙江省',
  city: '杭州市',
  address: '幸福路8号',
};

function shop() {
  const servers = serversWith('buyer');
  const { player, world } = servers;
  propsOf(player).counted[COUPON] = 10_000;
  renewSale(world);
  return {
    ...servers,
    coupons: () => countOf(propsOf(player), COUPON),
    buy: (id: number, count = 1, account = '') =>
      buy(player, products.find(each => each.id === id)!, count, account),
  };
}

it.each([
  ['a discounted parcel', 201, 2, '', 'SUCCESS', 3000],
  ['nothing', 201, 0, '', 'OTHER', 0],
  ['more than at once', 501, 6, '', 'OVER_LIMIT', 0],
  ['what is sold out', 106, 1, '', 'OVER_LIMIT', 0],
  ['more than in a day', 401, 2, '', 'OVER_LIMIT', 0],
  ['more than for all time', 404, 3, '10001', 'OVER_LIMIT', 0],
  ['a membership without an account', 404, 1, '', 'OTHER', 0],
  ['what is too dear', 101, 3, '', 'NOT_ENOUGH', 0],
])('answers the wish for %s', (_, id, count, account, result, cost) => {
  const { ask, buy, coupons } = shop();
  ask('POST /api/2', home);
  expect([buy(id, count, account), 10_000 - coupons()]).toEqual([result, cost]);
});

it('wants an address, opens the day limit anew, and ends a sale', () => {
  const { ask, buy, clock } = shop();
  expect([buy(201), buy(401), buy(501)]).toEqual(['OTHER', 'OTHER', 'SUCCESS']);
  ask('POST /api/2', home);
  expect([buy(401), buy(401)]).toEqual(['SUCCESS', 'OVER_LIMIT']);
  clock.advance(3 * DAY);
  expect([buy(401), buy(201)]).toEqual(['SUCCESS', 'OVER_TIME']);
});

it('keeps the identity number over a save without one, and tells a stranger nothing', () => {
  const { ask } = shop();
  ask('POST /api/2', { ...home, sfz: '33010019900101123X' });
  ask('POST /api/2', { ...home, sfz: '' });
  expect(ask('POST /api/110')).toMatchObject({ code: 0, data: { ...home, sfz: '33010019900101123X' } });
  expect(ask('POST /api/110', { ssid: '{0}' })).toEqual({ code: 1, msg: '登录信息已失效' });
});

it('takes at the end of his second month what a player has begun with, and nothing that he has earned', () => {
  const { ask, buy, clock, coupons, player } = shop();
  ask('POST /api/2', home);
  const { count, end } = endingCoupons(player);
  expect(end).toBe(nextMonthStart(nextMonthStart(clock.now())));
  // The coupons that end are spent first.
  expect([count, buy(501, 2), endingCoupons(player).count]).toEqual([1500, 'SUCCESS', 1470]);
  grant(player, [counted(COUPON, 300)]);
  const before = coupons();
  clock.advance(end - clock.now() - 1);
  expect([endingCoupons(player).count, coupons()]).toEqual([1470, before]);
  for (const later of [1, 31 * DAY, 31 * DAY]) {
    clock.advance(later);
    expect([endingCoupons(player).count, coupons()]).toEqual([0, before - 1470]);
  }
});

it('restocks in the next week what the shop says is being restocked', () => {
  const { ask, buy, clock, player } = shop();
  propsOf(player).counted[COUPON] = 100_000;
  ask('POST /api/2', home);
  for (let week = 0; week < 2; week++, clock.advance(7 * DAY))
    expect([buy(504, 3), buy(504)]).toEqual(['SUCCESS', 'OVER_LIMIT']);
});

it('sells a gift card for as many coupons as a prize of that worth holds', () => {
  const couponsAYuan = (name: string, coupons: number) => coupons / Number.parseInt(name, 10);
  const { name, price } = products.find(({ isCard }) => isCard)!;
  const prize = prizesOf.month.tiers[1].prizes.find(({ propid }) => propid === COUPON)!;
  expect(couponsAYuan(name, price)).toBe(couponsAYuan(prize.name!, prize.value));
});

it('gives phone credit and gold for 福卡, at the rate that the card tells', () => {
  const { ask, buy, player } = shop();
  const [rate, price] = /(\d+)福卡=1元话费/.exec(findProp(FUKA)?.desc ?? '')!;
  ask('POST /api/2', home);
  for (const name of ['1元话费券', '1万金币']) {
    propsOf(player).counted[FUKA] = Number(price);
    const product = products.find(each => each.currency === FUKA && each.name === name);
    expect([rate, name, buy(product?.id ?? 0), countOf(propsOf(player), FUKA)]).toEqual([
      rate,
      name,
      'SUCCESS',
      0,
    ]);
  }
});
