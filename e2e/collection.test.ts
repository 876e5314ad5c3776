import { it } from 'vitest';
import { dealNext, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock } from './atTable';
import { useBrowser } from './browser';
import { CardPlayer } from './cardTable';
import { accountOf, enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

it('the collection edition has a lobby and goods of its own, and the same tables', async () => {
  const { world } = servers.gateway;
  const player = await enterLobby('&edition=trov');
  await player.sees('moreGameBtn');
  await player.taps('背包');
  await player.taps('壁纸');
  await player.sees('卯兔迎春');
  await player.taps('btnBack');
  await player.seesNo('Bag');

  dealNext(world, QUICK_WIN);
  const guest = new CardPlayer(player, await accountOf(player, world));
  await player.taps('快速开始');
  await guest.isOnTurnWith(27);
  await guest.playsOutByHints();
  await player.sees('胜 利');
});
