import { describe, expect, it } from 'vitest';
import { countOf, DOUBLE_BUFF, propsOf } from '../practice/gateway/props';
import { fixDeal } from '../practice/tables/mahjong/fixDeal.fixture';
import { fanStories } from '../practice/tables/mahjong/rules/fixedHands.fixture';
import { PatientClock, until } from './atTable';
import { useBrowser } from './browser';
import { MahjongPlayer, QUICK, ROOMS } from './mahjongTable';
import { buys, closes } from './offers';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ clock: new PatientClock() });

/** The dealer wins at once. */
async function sitDown(room: number, dealer: number, gold: number): Promise<MahjongPlayer> {
  const { world } = servers.gateway;
  world.pace = QUICK;
  world.options.popups = false;
  fixDeal(world, fanStories.平胡, dealer);
  const me = await MahjongPlayer.inLobby(world);
  world.options.popups = true;
  await me.entersRoom(room);
  await until(() => me.hand);
  me.account.gold = gold;
  return me;
}

describe('between two hands of mahjong', () => {
  it('sells the gift after a win, whose gold takes him a room up', async () => {
    const me = await sitDown(ROOMS.whiteDragon, 0, 1_950_000);
    const { player, account } = me;
    await me.claims('hu');
    await buys(player, 'doubleGiftLayer');
    expect(countOf(propsOf(account), DOUBLE_BUFF)).toBe(1);

    account.world.pace = 1;
    await me.player.taps('Btn_Start');
    await player.sees('底分20000');
    await until(() => me.hand);
    expect(me.table?.room.level).toBe(2);
  });

  it('rescues a ruined player, who plays on with the gold from the shop', async () => {
    const me = await sitDown(ROOMS.whiteDragon, 1, 10_000);
    const { player, account } = me;
    // A new player's subsidy comes first, and ends the chain.
    await closes(player, 'xinRenBuZhu');
    const lost = me.hand;
    await me.player.taps('Btn_Start');
    await player.sees('StoreSimpleLayer');
    account.gold = 50_000;
    await closes(player, 'StoreSimpleLayer');
    await player.taps('startBtn');
    await until(() => me.hand && me.hand !== lost);
  });
});
