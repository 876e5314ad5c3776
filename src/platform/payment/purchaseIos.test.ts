import { afterAll, expect, it } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { hosts } from '../../../practice/hosts/hosts';

muteConsole();
const phone = hosts.ios();
const { buyFirst, enterShops } = await import('./purchase.fixture');
const { player, orders, leave } = await enterShops();
afterAll(leave);

it('buys in the store of an iPhone', async () => {
  expect(await buyFirst(1034)).toEqual([true, 200, 'success']);
  expect(player.diamonds).toBe(388 + 80 + 1);
  expect(phone.calls).toEqual([{ face: 'PaymentInterface', method: 'IAP', text: expect.any(String) }]);
  const { product_id, ext } = JSON.parse(phone.calls[0].text);
  expect([product_id, JSON.parse(ext).private_order_no]).toEqual([1490, orders[0].orderno]);
});

it('tells why the store has sold nothing', async () => {
  phone.functions.set('IAP', () => phone.report(201, 'SDK offline. '));
  expect(await buyFirst(1034)).toEqual([false, 201, 'SDK offline. 请查看网络连接～']);
});
