import { afterEach, expect, it } from 'vitest';
import type { Message } from '#net/messages/Message';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { Player, useBrowser } from './browser';
import { enterLobby, numberOf } from './enterLobby';
import { useServers } from './servers';

useBrowser();
const servers = useServers();
afterEach(() => {
  servers.gateway.world.intercept = () => false;
});

const NO_NETWORK = '网络出现波动,请点击确认后重新登录!';
const CUT = 5000;

/** Without waiting for the lobby to be ready. */
async function logIn(): Promise<Player> {
  const player = await Player.open();
  await player.taps('checkToggle');
  await player.sees('checkmark');
  await player.taps('游客登录');
  await player.isInScene('hall');
  return player;
}

async function sitDown(): Promise<Player> {
  const player = await enterLobby();
  await player.taps('快速开始');
  await seesTable(player);
  return player;
}

async function seesTable(player: Player): Promise<void> {
  await player.isInScene('42038');
  await player.sees('seats3');
}

/** What the servers know of a guest. */
const guest = async (player: Player) => servers.gateway.world.players.numbered(await numberOf(player))!;

const tableOf = async (player: Player) => servers.gateway.world.rooms.tableOf(await guest(player));

/** No link of the player lives for a while: the old ones end, and new ones as soon as they speak. */
async function cutLinks(player: Player): Promise<void> {
  const { world } = servers.gateway;
  const { links } = await guest(player);
  world.intercept = (_, link) => {
    link.drop();
    return true;
  };
  for (const link of Object.values(links)) link.drop();
  await player.sees('尝试第2次重连中');
  await player.page.waitForTimeout(CUT);
  world.intercept = () => false;
  await player.seesNo('waitingLayer');
}

/** The server says nothing about its rooms, for so many times. */
function withholdTree(times: number): void {
  servers.gateway.world.intercept = (message: Message) =>
    message instanceof ToolProtocol.ReqFileVer && times-- > 0;
}

it('leads a newcomer to a table and back', async () => {
  const player = await enterLobby();
  await player.taps('快速开始');
  await seesTable(player);
  await player.taps('btnLeave');
  await player.isInScene('hall');
  await player.sees('gameBtn4');
});

it('moves a player to another table', async () => {
  const player = await sitDown();
  const table = await tableOf(player);
  await player.taps('换桌');
  await player.seesNo('seats3');
  await seesTable(player);
  expect(await tableOf(player)).toBeDefined();
  expect(await tableOf(player)).not.toBe(table);
});

it('brings a player back to his seat after a reload', async () => {
  const player = await sitDown();
  const table = await tableOf(player);
  await player.page.reload();
  await player.sees('您当前仍有对局进行中，请完成您的对局！');
  await player.taps('确定');
  await seesTable(player);
  expect(await tableOf(player)).toBe(table);
});

it('survives a lost link in the lobby', async () => {
  const player = await enterLobby();
  await cutLinks(player);
  await player.taps('快速开始');
  await seesTable(player);
});

it('survives a lost link at the table, and keeps the seat', async () => {
  const player = await sitDown();
  const table = await tableOf(player);
  await cutLinks(player);
  await seesTable(player);
  expect(await tableOf(player)).toBe(table);
  await player.taps('btnLeave');
  await player.isInScene('hall');
});

it('fills the lobby when the rooms come late', async () => {
  withholdTree(1);
  const player = await logIn();
  await player.sees('请求数据中...');
  await player.sees('gameBtn0');
  await player.seesNo('waitingLayer');
  await player.taps('快速开始');
  await seesTable(player);
});

it('sends the player back to the login when the rooms never come', async () => {
  withholdTree(Number.POSITIVE_INFINITY);
  const player = await logIn();
  await player.sees(NO_NETWORK);
  await player.taps('确定');
  await player.isInScene('loading');
  await player.sees('游客登录');
});
