import { expect, it } from 'vitest';
import { signUrl } from '#framework/util/signedQuery';
import { counted, grant } from '../../../gateway/goods';
import { propsOf } from '../../../gateway/props';
import { ssidOf } from '../../../gateway/ssidOf.fixture';
import { testWorld } from '../../../gateway/world.fixture';
import type { HttpRequest } from '../../../serveHttp';
import { store } from '.';

const START = { gold: 286_500, diamonds: 388 };

it.each<[string, object, string, object?, number?]>([
  ['gold with its bonus', { goodsid: 1478 }, '购买成功', { gold: 601_500, diamonds: 88 }],
  ['the cloth that costs something', { goodsid: 14 }, '购买成功', { diamonds: 358 }, 120204],
  ['a chat pack', { goodsid: 2618 }, '购买成功', { diamonds: 328 }, 120404],
  ['a rename card less a voucher', { goodsid: 52, deductid: 120274 }, '购买成功', { diamonds: 314 }],
  ['a voucher for another price', { goodsid: 1478, deductid: 120274 }, '抵用券不可用'],
  ['a voucher that he lacks', { goodsid: 1479, deductid: 120276 }, '抵用券不可用'],
  ['too dear', { goodsid: 1478, num: 2 }, '钻石不足'],
  ['a part', { goodsid: 17, num: 1.5 }, '请输入正确的购买数量'],
  ['less than none', { goodsid: 17, num: -1 }, '请输入正确的购买数量'],
  ['diamonds for diamonds', { goodsid: 1500 }, '商品不存在'],
])('exchanges %s', (_, fields, message, purse, dress) => {
  const world = testWorld();
  const player = world.players.known('a');
  grant(player, [counted(120274)]);
  const ssid = ssidOf(player);
  const query = new URLSearchParams(signUrl({ ssid, num: 1, ...fields }, 1, 'param'));
  const answer = store.pages?.['POST /currencyexchange/exchange'](query, world, {} as HttpRequest);
  expect(answer).toMatchObject({ code: purse ? 0 : 1, message });
  expect(player).toMatchObject({ ...START, ...purse });
  if (dress) expect(propsOf(player).dresses).toHaveProperty(String(dress));
});
