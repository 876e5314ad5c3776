import { it } from 'vitest';
import { tiles } from '#games/mahjong/model/tiles/tiles.fixture';
import { fixDeal } from '../practice/tables/mahjong/fixDeal.fixture';
import { PatientClock } from './atTable';
import { useBrowser } from './browser';
import { MahjongPlayer, QUICK, ROOMS } from './mahjongTable';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: QUICK, clock: new PatientClock(), options: { pickDeals: true } });

// He comes with 286,500 and pays a fee of 3,000. As the dealer he gets 18,000 times the fans.
it.each([
  ['whiteDragon', undefined, '123456789m 123s 7z', '爆头 x2倍', 319_500, '31.95万'],
  ['turnedUp', '5p', '1133m 5577s 22p 112z', '清七对 x4倍', 355_500, '35.55万'],
] as const)('wins with picked tiles in the room %s', async (room, turnedUp, hand, fans, gold, shownAs) => {
  const { world } = servers.gateway;
  fixDeal(world, { turnedUp, hands: [], moves: [] });
  const me = await MahjongPlayer.inLobby(world);
  const { player } = me;
  const pick = async (names: string, button: string) => {
    await player.sees(button);
    await player.seesNo('startGameAni');
    const picks = tiles(names);
    for (const tile of picks) await me.tapsOneOf(String(tile), 'specfMahsPanel', 0);
    await player.sees(picks.join());
    await player.taps(button);
    await player.seesNo(button);
  };
  await me.entersRoom(ROOMS[room]);
  await pick(hand, 'btnHandMah');
  await pick('2z', 'btnDanFangMah');
  await player.taps('btnEndSpecf');
  await me.claims('hu');
  await player.sees(fans);
  await me.leavesWith(gold, shownAs);
});
