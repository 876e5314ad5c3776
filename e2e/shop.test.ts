import { expect, it } from 'vitest';
import { countOf, hasDress, propsOf, VOICE_PACK } from '../practice/gateway/props';
import { useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { takesReward } from './offers';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

async function enterShop(tab: string, address = '') {
  const player = await enterLobby(address);
  const account = await accountOf(player, servers.gateway.world);
  await player.taps('storeBtnAni');
  await player.taps(tab);
  return { player, account };
}

it('buys diamonds for money, gold for diamonds, and gold with a coupon', async () => {
  const { player, account } = await enterShop('钻 石');
  await player.taps('160钻石');
  await takesReward(player);
  await player.sees('549');

  await player.taps('金 币');
  await player.taps('8万金币');
  await player.taps('购买');
  await takesReward(player);
  await player.sees('36.65万');
  await player.sees('469');

  await player.taps('优惠券');
  await player.taps('coupon_0');
  await takesReward(player);
  await player.sees('48.65万');
  await player.seesNo('充6送6');
  expect(account).toMatchObject({ gold: 486_500, diamonds: 469 });
});

it('buys props by quantity, and redeems a code once', async () => {
  const { player, account } = await enterShop('道 具');
  await player.taps('玫瑰');
  await player.taps('add');
  await player.taps('2000金币');
  await player.sees('购买成功');
  await player.taps('确定');
  await player.seesNo('messageBox1');
  await player.taps('btnClose');
  await player.seesNo('StoreItemLayer');

  await player.taps('福利码');
  const redeem = async () => {
    await player.taps('ZW_AwardBox_editBoxNum');
    await player.page.locator('input').fill('HUANYING');
    await player.page.keyboard.press('Enter');
  };
  await redeem();
  await takesReward(player);
  await redeem();
  await player.sees('该福利码已使用');
  expect([account.gold, account.diamonds, countOf(propsOf(account), 120267)]).toEqual([334_500, 398, 2]);
});

it.each(['&host=android', '&host=wechat&channel=10019001'])('delivers a purchase with %s', async address => {
  const { player, account } = await enterShop('钻 石', address);
  await player.taps('160钻石');
  await takesReward(player);
  expect(account.diamonds).toBe(549);
});

it('sells nothing for money in a release build', async () => {
  const { player, account } = await enterShop('钻 石');
  const { page } = player;
  // That build has no inspector. The guest is remembered, and the UI manager opens the shop for him.
  await page.goto(`${page.url()}&build=RELEASE`);
  await page.waitForFunction("window.pfbm?.instance('forbidLayer')?.active === false");
  await page.evaluate(
    "pfbm.async().ui('StoreLayer').show().callFun('onInitData', { type: 'zuanshi' }) && undefined",
  );
  const tile = "pfbm.instance('StoreLayer')?.find('zuanshi_0')";
  await page.waitForFunction(`!!${tile}`);
  await page.evaluate(`${tile}.components.find(part => part.click).click()`);
  await page.waitForFunction(
    "pfbm.instance('messageBox1')?.find('content').components.some(part => part.text?.includes('返回码201'))",
  );
  expect(servers.orders.orders.at(-1)?.numid).toBe(String(account.numid));
  expect(account.diamonds).toBe(388);
});

it('sells gold and a chat pack at a table', async () => {
  const player = await enterLobby();
  const account = await accountOf(player, servers.gateway.world);
  await player.taps('gameBtn1');
  await player.sees('Toggle42038');
  await player.taps('快速开始');
  await player.isInScene('42038');
  await player.sees('talkBtn');
  await player.taps('chargeBtn');
  await player.taps('8万金币');
  await player.taps('购买');
  await player.sees('购买成功');
  await player.taps('确定');
  await player.seesNo('messageBox1');
  await player.taps('btnClose');
  await player.seesNo('StoreSimpleLayer');
  await player.sees('36.65万');

  await player.taps('talkBtn');
  await player.sees('lock');
  await player.taps('scrollView_Label');
  await player.taps('确认兑换');
  await takesReward(player);
  await player.seesNo('lock');
  expect([account.diamonds, hasDress(account, VOICE_PACK)]).toEqual([388 - 80 - 60, true]);
});
