import { expect, it } from 'vitest';
import { type Player, useBrowser } from './browser';
import { enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

/** The room server of private tables with two wild jokers, which are kind 3. */
const SERVER = 4193;

async function joinTable(player: Player, number: string): Promise<void> {
  for (const digit of number) await player.taps(`Button_${digit}`);
  await player.sees(number);
  await player.taps('Button_Confirm');
}

/** Two clients draw at once, which a busy machine does slowly. */
const PATIENCE = 120_000;

it('brings friends to one table by its number', { timeout: PATIENCE }, async () => {
  const owner = await enterLobby();
  await owner.taps('好友');
  await owner.taps('btnCreate');
  await owner.sees('createBoxRoom');
  await owner.taps('8局');
  await owner.taps('btnCreate');
  await owner.isInScene('42038');
  const { number, password, players, rule } = servers.gateway.world.rooms.table(SERVER, 1)!;
  expect(rule).toContain('gametype=3;gamezhang=3;MBR=8;');

  const table = `03${String(number).padStart(3, '0')}`;
  const friend = await enterLobby();
  await friend.taps('好友');
  await joinTable(friend, `${table}${(Number(password) + 1) % 10}`);
  await friend.sees('该房间不存在');
  await friend.taps('确定');
  await friend.seesNo('messageBox1');
  // The lobby takes a second try within one second for a double tap, and no person types so fast.
  await friend.page.waitForTimeout(1000);
  await joinTable(friend, `${table}${password}`);
  await friend.isInScene('42038');
  await friend.sees(players[0].nickname);
  await owner.sees(servers.gateway.world.rooms.table(SERVER, 1)!.players[1].nickname);
});
