/*
 * Plays two purchases through the lobby in a browser and checks them against the server's record
 * of the player. Each test enters the lobby, gets the account from the gateway's world, and then
 * taps and looks in a fixed order. The account is live, so the last line of each test reads what
 * the taps have changed in it.
 */
import { expect, it } from 'vitest';
import { vipLevel } from '../practice/gateway/charges';
import { propsOf } from '../practice/gateway/props';
import { type Player, useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

async function takesReward(player: Player): Promise<void> {
  await player.taps('开心收下');
  await player.seesNo('awardBox');
}

it('buys a higher VIP level and takes its award', async () => {
  const player = await enterLobby();
  const account = await accountOf(player, servers.gateway.world);
  await player.taps('UI_VIP');
  await takesReward(player);
  await player.taps('提升等级');
  await player.taps('37元  抢购');
  await player.taps('前往领奖');
  await player.seesNo('messageBoxTip');
  await player.sees('会员5专享特权');
  // Copied after the level is bought and before its award is taken, so the difference below is
  // that award alone: 300,000.
  const { gold } = account;
  await player.taps('upAwardBtn');
  await takesReward(player);
  await player.sees('已领取');
  expect([vipLevel(account), account.gold - gold]).toEqual([5, 300_000]);
});

it('takes the welfare, then buys a cloth and wears it', async () => {
  const player = await enterLobby();
  const account = await accountOf(player, servers.gateway.world);
  await player.taps('storeBtnAni');
  await player.taps('免费领取');
  await takesReward(player);
  await player.sees('明日再来');

  await player.taps('装 扮');
  await player.taps('经典格纹');
  await player.taps('30(30天)');
  await player.sees('购买成功');
  await player.taps('确定');
  await player.seesNo('messageBox1');
  await player.taps('使用');
  await player.seesNo('使用');
  expect([propsOf(account).worn[33], account.diamonds]).toEqual([120204, 358]);
});
