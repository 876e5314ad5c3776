import { it } from 'vitest';
import { goldRecord } from '#lobby/features/rooms/records/records.fixture';
import { type Player, useBrowser } from './browser';
import { BEFORE_ANY_HAND } from './cardTable';
import { enterLobby, numberOf } from './enterLobby';
import { useServers } from './servers';

useBrowser();
useServers({ pace: BEFORE_ANY_HAND });

/** What the device keeps of the player's games. */
const store = async (player: Player, records: unknown[]) =>
  player.page.evaluate(
    ([number, text]) => {
      localStorage.setItem(`Record${number}`, text);
      // On this device, records may be moved.
      localStorage.setItem('ShowRecord', '1');
    },
    [await numberOf(player), JSON.stringify(records)] as const,
  );

async function openRecords(player: Player): Promise<void> {
  await player.taps('headSprite');
  await player.taps('recordToggle');
  await player.sees('recordLayer');
}

it('lists a game, and brings it back from the server after the device has lost it', async () => {
  const player = await enterLobby();
  await player.taps('快速开始');
  await player.isInScene('42038');
  await player.sees('playrInfos_3');
  await player.taps('btnQuit');
  await player.isInLobby();
  await store(player, [goldRecord({ winLost: 12_345 })]);

  await openRecords(player);
  await player.sees('+1.2万');
  await player.taps('BtnUpRecord');

  await store(player, []);
  await player.taps('btnClose');
  await player.seesNo('userInfo');
  await openRecords(player);
  await player.sees('NoRecordSign');
  await player.taps('下载');
  await player.sees('+1.2万');
});
