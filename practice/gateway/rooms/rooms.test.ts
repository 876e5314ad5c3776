import { expect, it } from 'vitest';
import { TextDecoderGBK } from '#framework/text/gbk';
import { GameProtocol } from '#net/game/GameProtocol';
import { gameMessage, i32 } from '#net/messages/declare';
import { protocolManager } from '#net/messages/ProtocolManager';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { serverMessages } from '../../link/serverMessages';
import { TestClient, useGateway } from '../client.fixture';
import { type Play, tableGames } from './tableGames';
import { visitOf } from './visits';

const { PlayerStateInfo, ReqJoinEmptyTable, ReqJoinRoom, ReqLeaveRoom, ReqPlayerAct, ReqPlayerConnect } =
  GameProtocol;
const { ReqPlayerLeave, ReqPlayerSet, RespJoinEmptyTable, RespJoinRoom, RespLeaveRoom, RespPlayerAct } =
  GameProtocol;
const { RespPlayerConnect, RespPlayerInfo, RespPlayerLeave, RespStartGame } = GameProtocol;
const { ReqPlayerPlace, RespPlayerPlace } = PlayerPlaceProtocol;

const test = useGateway();

/** A player in the lobby. */
async function enter(device: string) {
  const client = new TestClient(test.gateway.urls.lobby);
  const { numid, sessionid } = await client.enter(device);
  return Object.assign(client, { sessionid, player: test.gateway.world.players.numbered(numid)! });
}

const join = (room_id: number, level = 0) => new ReqJoinRoom({ room_id, hardware_flag: (level << 8) | 8 });
const sit = (table_id: number, pwd = '') =>
  new ReqPlayerAct({ action: ReqPlayerAct.Action.kSitdown, table_id, sit_order: -1, pwd: Buffer.from(pwd) });
const textOf = ({ msg_box }: { msg_box: { text: Uint8Array } | null }) => TextDecoderGBK(msg_box?.text ?? []);

it('holds the seat of a player whose link is lost, until he leaves', async () => {
  let client = await enter('phone');
  expect(await client.ask(join(4103, 3), RespJoinRoom)).toMatchObject({ flag: 0 });
  expect(await client.hear(RespPlayerInfo)).toMatchObject({ table_order: 0, sit_order: 0 });
  client.send(sit(0));
  const { table_id, sit_order } = await client.hear(PlayerStateInfo);
  client.player.links.lobby!.drop();

  client = await enter('phone');
  const place = { appid: 4103, gameid: 42038, roomid: 4103 };
  expect(await client.ask(new ReqPlayerPlace(), RespPlayerPlace)).toMatchObject({ places: [place] });
  expect(await client.ask(join(4104, 4), RespJoinRoom)).toMatchObject({ flag: 3 });
  expect(await client.ask(join(4103), RespJoinRoom)).toMatchObject({ flag: 0 });
  expect(await client.hear(RespPlayerInfo)).toMatchObject({ table_order: table_id, sit_order });
  expect(await client.hear(RespStartGame)).toMatchObject({ can_start: true });

  expect(await client.ask(new ReqPlayerLeave({ type: 1 }), RespPlayerLeave)).toMatchObject({ flag: 0 });
  expect(await client.ask(new ReqLeaveRoom(), RespLeaveRoom)).toMatchObject({ flag: 0 });
  expect(await client.ask(new ReqPlayerPlace(), RespPlayerPlace)).toMatchObject({ places: [] });
});

it.each([
  ['no such room', 1, 0, 2, ''],
  ['too little gold', 4105, 999_999, 1, '您的金币不足，无法进入该房间！'],
  ['too much gold', 4100, 2_000_001, 1, '您的金币过多，请选择更高级的房间！'],
])('keeps a player out: %s', async (_, room, gold, flag, text) => {
  const client = await enter('phone');
  client.player.gold = gold;
  const answer = await client.ask(join(room), RespJoinRoom);
  expect([answer.flag, textOf(answer)]).toEqual([flag, text]);
});

it('forgets the room of a player who has closed the page in it, and comes back without a seat', async () => {
  const client = await enter('phone');
  await client.ask(join(4103, 3), RespJoinRoom);
  expect(visitOf(client.player).room?.level).toBe(3);
  client.player.links.lobby!.drop();
  expect(visitOf((await enter('phone')).player).room).toBeUndefined();
});

it('gives no new seat to a player in a room for which his gold is no longer enough', async () => {
  const client = await enter('phone');
  await client.ask(join(4103, 3), RespJoinRoom);
  client.player.gold = 100;
  expect(textOf(await client.ask(sit(0), RespPlayerAct))).toBe('您的金币不足，无法进入该房间！');
  expect(await client.ask(new ReqJoinEmptyTable(), RespJoinEmptyTable)).toMatchObject({ flag: 7 });
  expect(test.gateway.world.rooms.tableOf(client.player)).toBeUndefined();
});

it('gives the table of a player who has vanished to the next, once a server is full', async () => {
  const { rooms } = test.gateway.world;
  const [vanished, present, next] = await Promise.all(['a', 'b', 'c'].map(enter));
  const open = ({ player }: typeof next) => rooms.open(rooms.find(4103, 3)!, 4103, player)?.number;
  expect(open(vanished)).toBe(1);
  for (let number = 2; number <= 999; number++) open(present);
  expect(open(next)).toBeUndefined();
  delete vanished.player.links.lobby;
  expect(open(next)).toBe(1);
});

it('lets friends meet at a private table', async () => {
  const players = await Promise.all(['a', 'b', 'c', 'd', 'e'].map(enter));
  const [owner, friend, ...others] = players;
  for (const client of players) await client.ask(join(4193), RespJoinRoom);
  owner.send(new ReqPlayerSet({ data: { mask: 2, passwd: Buffer.from('7') }, rule: Buffer.from('rule') }));
  const { table_id } = await owner.ask(new ReqJoinEmptyTable(), RespJoinEmptyTable);
  expect(test.gateway.world.rooms.tableOf(owner.player)).toMatchObject({ rule: 'rule', number: table_id });

  const outcome = async (client: TestClient, ...seat: Parameters<typeof sit>) =>
    textOf(await client.ask(sit(...seat), RespPlayerAct));
  expect(await outcome(friend, table_id, '8')).toBe('桌子已设置密码,您输入的密码不对');
  expect(await outcome(friend, table_id + 1, '7')).toBe(`桌子不存在,桌号:${table_id + 1}`);
  const answers = [];
  for (const client of [friend, ...others]) answers.push(await outcome(client, table_id, '7'));
  expect(answers).toEqual(['', '', '', '桌子已坐满']);
  owner.send(new ReqPlayerLeave({ type: 1 }));
  expect(await outcome(others[2], table_id, '7')).toBe('房主不存在');
  expect(await outcome(owner, table_id, '7')).toBe('');
  owner.send(new ReqPlayerLeave({ type: 1 }));

  const guesses = [];
  for (let password = 0; password < 6; password++)
    guesses.push(await outcome(others[2], table_id, String(password)));
  expect(guesses.at(-1)).toBe('尝试次数过多，请稍后再试！');
});

it("stops whoever guesses at a private table's password, also with a friend's table in between, and no friend", async () => {
  const [owner, friend, guesser] = await Promise.all(['a', 'b', 'c'].map(enter));
  const open = async (client: TestClient, password: string) => {
    await client.ask(join(4193), RespJoinRoom);
    client.send(new ReqPlayerSet({ data: { mask: 2, passwd: Buffer.from(password) } }));
    return (await client.ask(new ReqJoinEmptyTable(), RespJoinEmptyTable)).table_id;
  };
  const [table, other] = [await open(owner, '7'), await open(friend, '1')];
  const outcome = async (client: TestClient, ...seat: Parameters<typeof sit>) => {
    await client.ask(join(4193), RespJoinRoom);
    return textOf(await client.ask(sit(...seat), RespPlayerAct));
  };
  const WRONG = '桌子已设置密码,您输入的密码不对';
  const TOO_OFTEN = '尝试次数过多，请稍后再试！';
  for (let guess = 0; guess < 4; guess++) expect(await outcome(guesser, table, '0')).toBe(WRONG);
  expect(await outcome(guesser, other, '1')).toBe('');
  await guesser.ask(new ReqPlayerLeave({ type: 1 }), RespPlayerLeave);
  expect(await outcome(guesser, table, '0')).toBe(WRONG);
  expect(await outcome(guesser, table, '7')).toBe(TOO_OFTEN);
  expect(await outcome(await enter('d'), table, '7')).toBe('');
});

it('hands the table over to its game', async () => {
  class msgPass extends gameMessage(1430, { nSeat: i32 }) {}
  serverMessages.addGameProtocol({ msgPass }, 7);
  const seen: unknown[] = [];
  const play: Play = {
    show: player => void seen.push(['show', player.numid]),
    receive: (message, { player }) => void seen.push([player.numid, message]),
    lostLink: () => {},
    release: (_, isForced) => isForced,
    seeOff: () => {},
    left: () => void seen.push('left'),
    useProp: () => false,
    propsChanged: () => {},
    end: () => void seen.push('end'),
  };
  tableGames.set(42038, { messages: 7, begin: () => play });

  const client = await enter('phone');
  client.player.gold = 1000;
  await client.ask(join(4100), RespJoinRoom);
  await client.hear(RespStartGame);
  const session = { session_id: client.sessionid };
  expect(await client.ask(new ReqPlayerConnect(), RespPlayerConnect)).toMatchObject({ flag: 1 });
  expect(await client.ask(new ReqPlayerConnect(session), RespPlayerConnect)).toMatchObject({ flag: 0 });
  client.send(new msgPass({ nSeat: 2 }));
  await client.ask(new HallRelayProtocol.ReqSR(), GameProtocol.RespSR);
  expect(await client.ask(new ReqPlayerLeave({ type: 1 }), RespPlayerLeave)).toMatchObject({ flag: 1 });
  expect(await client.ask(new ReqPlayerLeave({ type: 0 }), RespPlayerLeave)).toMatchObject({ flag: 0 });
  const { numid } = client.player;
  expect(seen).toEqual([['show', numid], [numid, expect.objectContaining({ nSeat: 2 })], 'left', 'end']);
  tableGames.clear();
  protocolManager.clearGameProtocol();
});
