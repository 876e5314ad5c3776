import { afterAll, expect, it } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { hosts } from '../../../practice/hosts/hosts';

muteConsole();
const phone = hosts.android();
const { buyFirst, enterShops } = await import('./purchase.fixture');
const { player, orders, leave } = await enterShops();
afterAll(leave);

it('buys through the wallets of an Android app', async () => {
  expect(await buyFirst(1031)).toEqual([true, 200, 'success']);
  expect(player.gold).toBe(286_500 + 30_000);
  const [{ orderno }] = orders;
  const [payment, report] = phone.calls.map(({ text }) => JSON.parse(text));
  expect(payment).toEqual({ functionName: 'alipayopen_pay', args: [expect.any(String)] });
  const request = JSON.parse(payment.args[0]);
  expect(request).toMatchObject({ order_id: '', product_id: 1476, product_price: 3, role_name: 'player' });
  expect(JSON.parse(request.ext)).toMatchObject({ private_order_no: orderno, price: 3, paychannelid: 100 });
  expect(report).toEqual({ functionName: 'talkingdata_onPay', args: ['100001', orderno, 300, 'CNY', 10002] });
});
