import { expect, it } from 'vitest';
import { ledgerOf } from '../practice/features/exchange/ledger';
import { countOf, propsOf } from '../practice/gateway/props';
import { type Player, useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { LeakWatch } from './leaks';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

const TEA = 120265;
const typed = { EditName: '欧阳小明', EditTelephone: '13912345678', EditAddrTips: '幸福路88号' };

async function confirms(player: Player, box: string): Promise<void> {
  await player.sees(box);
  await player.taps('btnOK');
  await player.seesNo(box);
}

async function buys(player: Player, product: string, couponsLeft: number): Promise<void> {
  await player.taps(product, 'btnBuy');
  await confirms(player, 'messageBox2');
  await player.sees(`福利券 ${couponsLeft}`);
  await player.taps('btnDone');
  await player.seesNo('ExchangeDebrisTips');
  await player.taps('btnClose');
  await player.seesNo('ExchangeProductInfo');
}

it('saves an address, buys a parcel, a gift card and a prop, and gets them', async () => {
  const leaks = new LeakWatch(servers.gateway.world);
  const player = await enterLobby();
  const { page } = player;
  const { world } = servers.gateway;
  const account = await accountOf(player, world);
  const tea = countOf(propsOf(account), TEA);
  await page.context().grantPermissions(['clipboard-read']);

  await player.taps('exchangeNode', '地址');
  for (const [field, text] of Object.entries(typed)) {
    await player.taps(field);
    await page.locator('input:focus').fill(text);
    await page.keyboard.press('Enter');
  }
  await player.taps('省份', '河北省', '区县', '长安区');
  const readAgain = page.waitForResponse('**/api/110');
  await player.taps('btnSure');
  await (await readAgain).finished();
  await player.sees('保存成功');
  await confirms(player, 'messageBox1');

  await buys(player, '保温杯', 10_500);
  await player.taps('实物购买', '生活用品');
  await buys(player, '50元购物卡', 3000);
  await player.taps('游戏道具');
  await buys(player, '茶水', 2985);

  const { cardno, cardpws } = ledgerOf(world).sales.find(({ card }) => card)!.card!;
  const secret = cardpws.replaceAll('-', '');
  await player.taps('记录', '查看卡密', 'Label_cardNum_pwd_copy');
  await expect.poll(() => page.evaluate(() => navigator.clipboard.readText())).toBe(secret);
  await player.taps('btnClose');
  await player.seesNo('ExchangeHistroyJD');
  await player.taps('btnClose', 'btnBack');
  await player.seesNo('ExchangeLayer');

  await player.sees('ZW_Hand');
  await player.taps('点击信封查看', '领取附件', '开心收下');
  expect(countOf(propsOf(account), TEA)).toBe(tea + 1);
  await leaks.expectNoneOf(...Object.values(typed), cardno, cardpws, secret);
});
