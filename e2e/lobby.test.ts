import { beforeEach, expect, it } from 'vitest';
import type { Message } from '#net/messages/Message';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { dealNext } from '../practice/tables/shuangkou/deals.fixture';
import { until } from './atTable';
import { type Player, useBrowser } from './browser';
import { BEFORE_ANY_HAND, CardPlayer, newCardPlayer } from './cardTable';
import { enterLobby } from './enterLobby';
import { openLogin } from './loggingIn';
import { useServers } from './servers';

useBrowser();
const servers = useServers();
beforeEach(() => {
  servers.gateway.world.intercept = () => false;
  servers.gateway.world.pace = BEFORE_ANY_HAND;
});

const NO_NETWORK = '网络出现波动,请点击确认后重新登录!';
const CUT = 5000;

async function sitDown(): Promise<CardPlayer> {
  const guest = await newCardPlayer(servers.gateway.world);
  await guest.player.taps('快速开始');
  await seesTable(guest.player);
  return guest;
}

/** Only a running hand keeps a seat for a player who is away. */
async function beginHand(): Promise<CardPlayer> {
  servers.gateway.world.pace = 0.2;
  dealNext(servers.gateway.world, []);
  const guest = await sitDown();
  await guest.isOnTurnWith(27);
  return guest;
}

async function seesTable(player: Player): Promise<void> {
  await player.isInScene('42038');
  await player.sees('playrInfos_3');
}

/** No link of the player lives for a while: the old ones end, and new ones as soon as they speak. */
async function cutLinks({ player, account }: CardPlayer): Promise<void> {
  const { world } = servers.gateway;
  world.intercept = (_, link) => {
    link.drop();
    return true;
  };
  for (const link of Object.values(account.links)) link.drop();
  await player.sees('尝试第2次重连中');
  await player.page.waitForTimeout(CUT);
  world.intercept = () => false;
  await player.seesNo('waitingLayer');
}

/** The server says nothing about its rooms, for so many times. */
function withholdTree(times: number): { asked: number } {
  const tree = { asked: 0 };
  servers.gateway.world.intercept = (message: Message) =>
    message instanceof ToolProtocol.ReqFileVer && tree.asked++ < times;
  return tree;
}

it('leads a newcomer to a table and back', async () => {
  const player = await enterLobby();
  await player.taps('快速开始');
  await seesTable(player);
  await player.taps('btnQuit');
  await player.isInScene('hall');
  await player.sees('gameBtn4');
});

it('moves a player to another table', async () => {
  const guest = await sitDown();
  const { player, table } = guest;
  servers.gateway.world.pace = 1;
  await player.taps('btnChangeTable');
  await until(() => guest.table && guest.table !== table);
  await guest.seesCards(27);
});

it('brings a player back to his seat and his cards after a reload', async () => {
  const guest = await beginHand();
  const { player, table } = guest;
  await player.page.reload();
  await player.sees('您当前仍有对局进行中，请完成您的对局！');
  await player.taps('确定');
  await seesTable(player);
  await guest.seesOwnHand();
  expect(guest.table).toBe(table);
});

it('survives a lost link in the lobby', async () => {
  const guest = await newCardPlayer(servers.gateway.world);
  await cutLinks(guest);
  await guest.player.taps('快速开始');
  await seesTable(guest.player);
});

it('survives a lost link at the table, and keeps the seat', async () => {
  const guest = await beginHand();
  const { player, table } = guest;
  await cutLinks(guest);
  await seesTable(player);
  await guest.seesOwnHand();
  expect(guest.table).toBe(table);
  await player.taps('btnQuit');
  await player.taps('确定');
  await player.isInScene('hall');
});

it('fills the lobby when the rooms come late', async () => {
  const tree = withholdTree(1);
  const player = await openLogin('游客登录');
  await player.sees('gameBtn0');
  expect(tree.asked).toBeGreaterThan(1);
  await player.seesNo('waitingLayer');
  await player.taps('快速开始');
  await seesTable(player);
});

it('sends the player back to the login when the rooms never come', async () => {
  withholdTree(Number.POSITIVE_INFINITY);
  const player = await openLogin('游客登录');
  await player.isInScene('hall');
  await player.sees(NO_NETWORK);
  await player.taps('确定');
  await player.isInScene('loading');
  await player.sees('游客登录');
});
