import { expect, it } from 'vitest';
import { shortAmount } from '#framework/format/amounts';
import { dealNext, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock } from './atTable';
import { useBrowser } from './browser';
import { newCardPlayer } from './cardTable';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

it('takes the meeting gift, plays a hand and claims the task that it has finished', async () => {
  const { world } = servers.gateway;
  const guest = await newCardPlayer(world);
  const { player, account } = guest;
  dealNext(world, QUICK_WIN);

  await player.taps('newPlayerAwardNode');
  await player.sees('新人见面礼');
  await player.seesNo('waitingLayer');
  await player.taps('btnBuy');
  // The first guest has an odd number, so his popup leads to a table.
  await player.taps('ZW_Define_Btn');
  await guest.isOnTurnWith(27);
  await guest.playsOutByHints();
  await player.sees('resultLayerNew');
  await player.taps('btnQuit');
  await guest.isBackInLobby();

  const before = account.gold;
  await player.taps('newPlayerAwardNode');
  for (const fortune of [10, 20]) {
    await player.sees('claim');
    await player.seesNo('waitingLayer');
    await player.taps('claim');
    await player.taps('开心收下');
    await player.seesNo('awardBox');
    await player.sees(`已累计福气值 ${fortune}`);
  }
  await player.taps('btnClose');
  expect(account.gold).toBe(before + 3000);
  await player.sees(shortAmount(account.gold, 2));
});
