import { expect, it } from 'vitest';
import { useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { takesReward } from './offers';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

async function enter() {
  const player = await enterLobby();
  return { player, account: await accountOf(player, servers.gateway.world) };
}

it('sells the first pack, and then the gift of a room too dear', async () => {
  const { player, account } = await enter();
  await player.taps('firstChargeNode');
  await player.sees('6元');
  await player.taps('立即领取');
  await takesReward(player);
  await player.seesNo('firstChargeLayer');
  await player.sees('46.65万');
  await player.seesNo('firstChargeNode');

  await player.taps('gameBtn1');
  await player.taps('顶级房');
  await player.sees('加赠20%');
  await player.taps('购买');
  await player.taps('确定');
  await takesReward(player);
  await player.seesNo('enterRoomGiftPack');
  await player.sees('284.25万');
  expect(account).toMatchObject({ gold: 2_842_500, diamonds: 388 });
});

it('sells a week card, pays its reward, and shows the next purchase’s popup', async () => {
  const { player, account } = await enter();
  await player.taps('monthCard');
  await player.taps('10元购买');
  await takesReward(player);
  await player.taps('领取');
  await takesReward(player);
  await player.sees('40.65万');
  await player.taps('btnBack');
  await player.seesNo('monthCardLayer');

  await player.taps('daySaleChargeNode');
  await player.sees('6元');
  await player.taps('抽一次');
  await takesReward(player);
  await player.sees('已领取');
  expect(account.gold).toBeGreaterThanOrEqual(466_500);
});
