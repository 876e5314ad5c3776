import { expect, it } from 'vitest';
import { purseText } from '#framework/format/amounts';
import { type Player, useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

async function claims(player: Player, button: string, screen: string): Promise<void> {
  await player.seesNo('waitingLayer');
  await player.taps(button);
  await player.taps('开心收下');
  await player.seesNo('awardBox');
  await player.taps('btnClose');
  await player.seesNo(screen);
}

it("collects the day's gold for signing in, for the hour and for a task", async () => {
  const player = await enterLobby();
  const { world } = servers.gateway;
  const account = await accountOf(player, world);
  const before = account.gold;
  world.notices.orderDelivered.tell({ player: account, goodsId: 0, yuan: 6, paidWith: 'money' });

  await player.taps('taskBtn');
  await claims(player, 'claim', 'Task');
  await player.taps('hourLoginAwardNode');
  await claims(player, 'claim', 'hourLoginAward');
  await player.taps('fuliBtn');
  await player.sees('金币x500');
  await player.sees('新人补助');
  await player.taps('每日签到');
  await claims(player, 'signInBtn', 'dailySignIn');

  expect([2000, 3000]).toContain(account.gold - before - 12_000 - 500);
  await player.sees(purseText(account.gold));
});
