import { expect, it } from 'vitest';
import { shortAmount } from '#framework/format/amounts';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { type Player, useBrowser } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { useServers } from './servers';

useBrowser();
const servers = useServers();

const textsOf = ({ page }: Player) => page.evaluate(() => window.inspector.texts());

/** Shows the rooms of "Fenka双扣", the second game of the lobby. */
async function openRooms(): Promise<Player> {
  const player = await enterLobby();
  await player.taps('gameBtn1');
  await player.sees('Toggle42038');
  return player;
}

/** What the servers know of a guest. */

async function give(player: Player, gold: number): Promise<void> {
  const account = await accountOf(player, servers.gateway.world);
  account.gold = gold;
  account.send(new ToolProtocol.RespNewPlayerGameData({ sr: gold, ...account.record }));
  await player.sees(shortAmount(gold, 2));
}

/** Whether a room has the mark of the one that suits the player. */
const isMarked = ({ page }: Player, room: string) =>
  page.evaluate(name => {
    const mark = window.inspector.find('selectAniNode');
    const title = window.inspector.find(name);
    if (!mark || !title) return false;
    const isBeside = title.x > mark.x && title.x < mark.x + mark.width;
    return isBeside && title.y > mark.y && title.y < mark.y + mark.height;
  }, room);

it('lists the rooms of each game', async () => {
  const player = await openRooms();
  for (const [game, ...bases] of [
    [42061, 80, 200, 600, 1500, 5000, 12_000],
    // The 500 is the entry to the online match's room, which reads like a base.
    [42059, 50, 500, 50, 100, 300, 1000, 3000, 8000],
    [42228, 30, 100, 300, 800, 4000, 10_000],
    [42038, 60, 150, 500, 1200, 6000, 15_000],
  ]) {
    await player.taps(`Toggle${game}`);
    await player.sees(`${bases[0]}以上`);
    const shown = (await textsOf(player)).filter(text => /^\d+以上$/.test(text));
    expect(shown).toEqual(bases.map(base => `${base}以上`));
  }
});

it('recommends the room that suits the gold', async () => {
  const player = await openRooms();
  for (const [gold, room, base] of [
    [600, '新手房', 60],
    [30_000, '高级房', 500],
    [9000, '普通房', 150],
  ] as const) {
    await give(player, gold);
    await player.sees(`Fenka双扣 底分:${base}`);
    expect(await isMarked(player, room)).toBe(true);
  }
});

it('keeps players out who have too little or too much, and leads the others to a table', async () => {
  const player = await openRooms();
  await give(player, 4000);
  await player.taps('高级房');
  await player.sees('firstChargeLayer');
  await player.taps('btnClose');
  // He has declined the offer, and the relief is enough for the room.
  await player.sees('dibaoLayer');
  await player.taps('btnClose');
  await player.seesNo('dibaoLayer');
  await give(player, 2_000_000);
  await player.taps('普通房');
  await player.sees('您太富有了，去高级房间和更厉害的玩家一起游戏吧！');
  await player.taps('确定');
  await give(player, 40_000);
  const account = await accountOf(player, servers.gateway.world);
  await player.taps('高级房');
  await player.isInScene('42038');
  expect(servers.gateway.world.rooms.tableOf(account)?.room).toMatchObject({ game: 42038, level: 2 });
});

it('finds a room by itself', async () => {
  const player = await openRooms();
  await give(player, 9000);
  const account = await accountOf(player, servers.gateway.world);
  await player.taps('快速开始');
  await player.isInScene('42038');
  expect(servers.gateway.world.rooms.tableOf(account)?.room).toMatchObject({ game: 42038, level: 1 });
});
