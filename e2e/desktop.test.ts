import { expect, it } from 'vitest';
import { fixDeal } from '../practice/tables/mahjong/fixDeal.fixture';
import { fanStories } from '../practice/tables/mahjong/rules/fixedHands.fixture';
import { dealNext, QUICK_WIN } from '../practice/tables/shuangkou/deals.fixture';
import { PatientClock, until } from './atTable';
import { Player, useBrowser } from './browser';
import { CardPlayer } from './cardTable';
import { MahjongPlayer } from './mahjongTable';
import { useServers } from './servers';

useBrowser();
const servers = useServers({ pace: 0.05, clock: new PatientClock() });

/** The shell has logged a guest in, and has named him in the address of the table's page. */
async function openWindow(game: number) {
  const player = await Player.open(`&host=desktop&game=${game}`);
  const numid = await player.page.evaluate(() => new URLSearchParams(location.search).get('numid'));
  return [player, servers.gateway.world.players.numbered(Number(numid))!] as const;
}

it('plays a hand of cards through the relay', async () => {
  dealNext(servers.gateway.world, QUICK_WIN);
  const me = new CardPlayer(...(await openWindow(42038)));
  await me.isOnTurnWith(27);
  await me.player.seesNo('chargeBtn');
  await me.playsOutByHints();
  await me.player.sees('胜 利');

  await me.player.page.click('text=关闭');
  await me.player.page.waitForSelector('text=窗口已关闭');
  await until(() => !me.table);
});

it('plays a hand of mahjong through the relay, and changes the table', async () => {
  const { world } = servers.gateway;
  for (const _ of ['here', 'at the next table']) fixDeal(world, fanStories.平胡);
  const me = new MahjongPlayer(...(await openWindow(42092)));
  await me.player.sees('btn_hu');
  await me.seesServersTable();
  const { table, account } = me;
  const before = account.gold;
  await me.claims('hu');
  await me.player.sees('继续游戏');
  expect(account.gold).toBeGreaterThan(before);

  await me.player.taps('Btn_Change');
  await until(() => me.table && me.table !== table);
  await me.player.sees('btn_hu');
});
