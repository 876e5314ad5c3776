import { afterAll, expect, it } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { announceBuild } from '../../../practice/hosts/build';
import { MiniGame } from '../../../practice/hosts/miniGame';
import { startPartnerPlatform } from '../../../practice/partner/partnerPlatform';

muteConsole();
announceBuild('WECHAT', { os: 'android', isMobile: true, isBrowser: false, isMiniGame: true });
const game = new MiniGame();
const { buyFirst, enterShops } = await import('./purchase.fixture');
const { thirdSdkManager } = await import('../sdk/thirdSdkManager');
const { VkrConfig } = await import('../weChat/partner/vkrConfig');

const { player, orders, paid, leave } = await enterShops();
const platform = await startPartnerPlatform(0, paid);
VkrConfig.vkrTradeUrl = platform.url;
thirdSdkManager.getInstance().initVkrSDK();
afterAll(async () => {
  platform.close();
  await leave();
});

it('buys with Midas in a mini-game', async () => {
  expect(await buyFirst(1034)).toEqual([true, 200, '0|充值成功']);
  expect(player.diamonds).toBe(388 + 80 + 1);
  const [order] = platform.asked.map(({ fields }) => fields);
  expect(order).toMatchObject({ uid: '100001', product_id: '1490', product_price: 800 });
  expect(JSON.parse(String(order.trade_attach)).private_order_no).toBe(orders[0].orderno);
  expect(game.calls).toEqual([['requestMidasPayment', expect.objectContaining({ buyQuantity: 80 })]]);
});

it('ends when the player leaves the payment', async () => {
  game.payError = -2;
  expect(await buyFirst(1034)).toEqual([false, 202, '您已取消本次购买～']);
});
