/*
 * Plays one long visit to the treasure hunt: guide, free draws, a bought round of ten, a chest and
 * an exchange. The steps build on each other, as later counts include earlier draws. The screen is
 * compared with the server's account on the way.
 */
import { expect, it } from 'vitest';
import { purseText } from '#framework/format/amounts';
import { huntOf } from '../practice/features/season/treasure/hunt';
import { countOf, propsOf, ROSE } from '../practice/gateway/props';
import { useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

it('leads through the treasure hunt, from the guide to an exchange', async () => {
  const player = await enterLobby();
  const account = await accountOf(player, servers.gateway.world);
  // Written straight into the server's account, so the visit starts from known amounts.
  account.diamonds = 50;
  huntOf(account).tokens = 30;

  async function takesAwards(): Promise<void> {
    await player.sees('恭喜获得');
    await player.seesNo('waitingLayer');
    // The purse on the screen must have caught up with the account before the box is closed.
    await player.sees(purseText(account.gold));
    await player.sees(purseText(account.diamonds));
    await player.taps('点击任意位置退出');
    await player.seesNo('TreasureAwardBox');
  }

  await player.taps('treasureBtn');
  await player.sees('买礼盒，送宝珠');
  await player.taps('btnRight');
  await player.sees('btnLeft');
  await player.taps('btnClose');
  await player.seesNo('TreasureGuideView');

  for (let free = 3; free > 0; free--) {
    await player.taps('本次免费');
    await takesAwards();
    await player.seesNo('opening');
  }
  await player.sees('抽1次');

  await player.taps('抽10次');
  await player.taps('200购买');
  await player.taps('确定');
  await takesAwards();
  await takesAwards();
  // Three free draws and the ten bought ones make 13.
  expect(huntOf(account)).toMatchObject({ draws: 13, beads: 0 });

  await player.taps('tab1');
  await player.taps('chest10');
  await takesAwards();
  await player.taps('tab2');
  // Counted just before the exchange, so roses won earlier do not blur the 5 it brings.
  const roses = countOf(propsOf(account), ROSE);
  await player.taps('goods6');
  await player.sees('x30');
  await player.taps('btnExchange');
  await player.taps('确认对换');
  await takesAwards();
  await player.sees('限购 1/20');
  expect(countOf(propsOf(account), ROSE)).toBe(roses + 5);
});
