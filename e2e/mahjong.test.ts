import { describe, it, vi } from 'vitest';
import { fixDeal } from '../practice/tables/mahjong/fixDeal.fixture';
import { fixedDealsOf } from '../practice/tables/mahjong/fixedDeals';
import { playStories } from '../practice/tables/mahjong/rules/fixedHands.fixture';
import type { FixedHand } from '../practice/tables/mahjong/rules/fixedWall.fixture';
import { PatientClock, until } from './atTable';
import { useBrowser } from './browser';
import { sessionIsKept } from './loggingIn';
import { MahjongPlayer, QUICK, ROOMS, STANDSTILL } from './mahjongTable';
import { useServers } from './servers';

useBrowser();
// Who comes back to his hand may have only five seconds.
const servers = useServers({ clock: new PatientClock(5) });

/** The dealer can make every kind of meld, and wins on the replacement for his last kong. */
const ALL_MELDS: FixedHand = {
  hands: ['346m 888s 229p 1114z', '2p 8s', '', '5m'],
  draws: '1z 2z 2z 2z 3z 3z 3z 9m 9m 2p',
  replacements: '5z 6z 9p',
  moves: [[], ['discard 2p', 'discard 8s'], [], ['discard 5m']],
};

async function sitDown(...hands: FixedHand[]): Promise<MahjongPlayer> {
  const { world } = servers.gateway;
  world.pace = QUICK;
  fixedDealsOf(world).length = 0;
  for (const hand of hands) fixDeal(world, hand);
  const me = await MahjongPlayer.inLobby(world);
  // A win must not make him too rich for the room.
  me.account.gold = 100_000;
  await me.entersRoom(ROOMS.whiteDragon);
  return me;
}

describe('at the mahjong table', () => {
  it('plays a hand with every meld to its result, and the next to a draw on auto-play', async () => {
    const me = await sitDown(ALL_MELDS, playStories.drawnHand);
    const { player } = me;
    await me.claims('gang');
    await me.discards(-1, '5z');
    await me.claims('peng');
    await me.discards(-1, '4z');
    await me.claims('gang');
    await me.discards(-1, '6z');
    await me.claims('chi');
    await me.player.taps('choice1');

    await me.raises(0);
    await player.sees('总计:7张');
    await me.discards(0, '3m');
    await me.claims('gang');
    await player.sees('btn_hu');
    await me.seesServersTable();
    await me.claims('hu');
    await player.sees('杠开 x2倍');
    await player.sees('13.30万');

    const won = me.hand;
    await me.player.taps('继续游戏');
    await until(() => me.hand !== won);
    await me.raises(0);
    await me.choosesInMenu('trustBtn');
    await player.sees('Node_LiuJu');
    await me.seesServersTable();
    await player.sees('startBtn');
    await player.seesNo('cancelTrustBtn');
  });

  it('goes on after a cut link, a reload and auto-play', async () => {
    const me = await sitDown(ALL_MELDS);
    const { player, account } = me;
    await me.claims('gang');
    await me.discards(-1, '5z');

    await player.sees('btn_peng');
    const shown = vi.spyOn(me.table!.play!, 'show');
    account.links.lobby!.drop();
    await until(() => shown.mock.calls.length);
    await me.claims('peng');

    await sessionIsKept(player);
    await player.page.reload();
    await player.sees('您当前仍有对局进行中，请完成您的对局！');
    await me.player.taps('确定');
    await player.isInScene('42092');
    await me.seesServersTable();

    // So slowly, auto-play is off again before it has made a move.
    account.world.pace = STANDSTILL;
    await me.choosesInMenu('trustBtn');
    await player.taps('cancelTrustBtn');
    await player.seesNo('cancelTrustBtn');
    await me.discards(-1, '4z');
  });
});
