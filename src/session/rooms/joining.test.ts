import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { enterScene } from '#engine/testing';
import { TextEncoderGBK } from '#framework/text/gbk';
import { connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { acceptLinks, type Gate } from '../../../practice/link/acceptLinks';
import { openNodeWebSocket } from '../../../practice/link/openNodeWebSocket';
import { UserData } from '../userData';
import type { JoinRecord } from './joinRecord';
import { type RoomEvent, RoomMessageCode, roomBus } from './roomCodes';
import { RoomData } from './roomData';
import { RoomManager } from './roomManager';

const {
  ReqPlayerLeave,
  RespEnterFinishRoom,
  RespJoinEmptyTable,
  RespJoinRoom,
  RespPlayerAct,
  RespPlayerInfo,
  RespPlayerLeave,
  RespStartGame,
} = GameProtocol;
const { RespPlayerPlace } = PlayerPlaceProtocol;

const player = { areaid: 10, numid: 77 };
const seat = (table_order: number, sit_order: number) =>
  new RespPlayerInfo({ ...player, table_order, sit_order, state: 1 });
const someoneElse = new RespPlayerInfo({ areaid: 10, numid: 78, table_order: 2, sit_order: 1, state: 9 });
const refusal = (flag: number, text: string) => ({ flag, msg_box: { text: TextEncoderGBK(text) } });

const accepted = new RespJoinRoom({ flag: 0 });
const entered = new RespEnterFinishRoom();
const seated = new RespPlayerAct({ flag: 0 });
const start = new RespStartGame({ can_start: true });

/** What the server answers, by the name of the request. */
type Answers = Record<string, Message[]>;

let gate: Gate;
let answers: Answers;
let asked: Message[];
const events: RoomEvent[] = [];
const manager = RoomManager.getInstance();

beforeAll(async () => {
  muteConsole();
  enterScene('hall');
  Object.assign(UserData, player);
  manager.addEventListener('Test');
  for (const name of [0, 1, 2] as const) roomBus.on(`Test${name}`, event => events.push(event));
  webSockets.open = openNodeWebSocket;
  gate = await acceptLinks(link => {
    link.onMessage = message => {
      asked.push(message);
      const { askid } = message;
      for (const answer of answers[message.constructor.name] ?? [])
        link.send(Object.assign(answer, { askid }));
    };
  });
  connect.connect(gate.url);
  await new Promise<void>(resolve =>
    connect.once(Processid.srs, SrsProtocol.MSGID.MSGID_RESPKEY, null, () => resolve()),
  );
  connect.socket!.isLoggedIn = true;
});

beforeEach(() => {
  asked = [];
  events.length = 0;
  answers = { ReqPlayerPlace: [new RespPlayerPlace()] };
});

afterEach(() => RoomData.setBoxRoomJoinInfo());

afterAll(async () => {
  const closed = new Promise<void>(resolve => connect.once('socket', 'close', null, resolve));
  await gate.close();
  await closed;
  vi.restoreAllMocks();
});

const join = (mode: number, more: Partial<JoinRecord> = {}) =>
  manager.startJoinRoom({ gameid: 42038, roomid: 4065, appid: 4066, mode, resgameid: '42038', ...more });

const names = () => asked.map(message => message.constructor.name);
const codeNames = Object.fromEntries(Object.entries(RoomMessageCode).map(([name, code]) => [code, name]));
const heard = () => events.map(({ code }) => codeNames[code]);

/** Waits for the last event, and gives it. */
async function outcome(code: keyof typeof RoomMessageCode): Promise<RoomEvent> {
  await vi.waitFor(() => expect(heard()).toContain(code));
  return events.at(-1)!;
}

const jion = { friendsType: 'jion', roomindex: 3, tableid: 12, tablepwd: '7', rule: '' } as const;
const creater = { friendsType: 'creater', roomindex: 3, tableid: -1, tablepwd: '7', rule: '双扣' } as const;

it.each<[string, number, typeof jion | typeof creater | null, Answers, object[]]>([
  ['a simple room', 4, null, { ReqJoinRoom: [accepted, seat(-1, -1), someoneElse, entered, start] }, []],
  [
    'a lineup room',
    220,
    null,
    { ReqJoinRoom: [accepted, seat(0, 0), entered], ReqPlayerAct: [seated, start] },
    [{ action: 1, table_id: 0, sit_order: 0 }],
  ],
  [
    "a friend's table",
    11,
    jion,
    { ReqJoinRoom: [accepted, seat(0, 0), entered], ReqPlayerAct: [seated, start] },
    [{ action: 1, table_id: 12, sit_order: -1, pwd: Uint8Array.of(0x37) }],
  ],
  [
    'a private table of his own',
    11,
    creater,
    {
      ReqJoinRoom: [accepted, seat(0, 0), entered],
      ReqJoinEmptyTable: [new RespJoinEmptyTable({ flag: 0, table_id: 31 }), start],
    },
    [{ data: { mask: 2, passwd: Uint8Array.of(0x37) }, rule: new TextEncoder().encode('双扣') }, {}],
  ],
])('seats the player in %s', async (_, mode, box, server, requests) => {
  RoomData.setBoxRoomJoinInfo(box);
  Object.assign(answers, server);
  join(mode, { hardware_flag: 5, jsonData: '{"gameid":42038}', is_friend: !!box });
  await outcome('CAN_START_GAME');
  expect(heard()).toEqual(['PLAYER_PLACE_NORMAL', 'CAN_START_GAME']);
  expect(asked).toMatchObject([
    { gameid: 0 },
    {
      room_id: 4065,
      client_type: 2,
      hardware_flag: 1288,
      ver: 20090420,
      data: new TextEncoder().encode('{"gameid":42038}'),
      reconnect: false,
    },
    ...requests,
  ]);
  expect(RoomData.getIsJoinRoomIng()).toBe(false);
  expect(RoomData.getPlayerInfo()).toEqual({ ...player, state: 1, isConnect: false });
  if (box === creater) expect(RoomData.getTableID()).toBe(31);
});

it('puts the player back at his table, and leaves it', async () => {
  answers = { ReqJoinRoom: [accepted, seat(3, 1), entered, start] };
  join(220, { is_connect: true });
  await outcome('CAN_START_GAME');
  expect(names()).toEqual(['ReqJoinRoom']);
  expect(asked[0]).toMatchObject({ reconnect: true });
  expect(RoomData.getPlayerInfo().isConnect).toBe(true);

  answers = { ReqPlayerLeave: [new RespPlayerLeave({ flag: 0 })] };
  manager.leaveTable();
  await vi.waitFor(() => expect(names()).toEqual(['ReqJoinRoom', 'ReqPlayerLeave', 'ReqLeaveRoom']));
  expect(asked[1]).toMatchObject({ type: ReqPlayerLeave.TYPE.kWillLeave });
});

it.each<[string, number, Answers, keyof typeof RoomMessageCode, object]>([
  [
    'a room that is none',
    4,
    { ReqJoinRoom: [new RespJoinRoom({ flag: 2 })] },
    'JOIN_ROOM_ERROR_NOROOM',
    { data: { gameid: 42038, roomid: 4065 } },
  ],
  [
    'a full room',
    220,
    { ReqJoinRoom: [new RespJoinRoom(refusal(7, '服务器已经人满为患'))] },
    'JOIN_ROOM_ERROR_CODEROOM',
    { data: { flag: 7, rmData: { roomid: 4065 } }, message: '服务器已经人满为患' },
  ],
  [
    'too little gold for the seat',
    220,
    {
      ReqJoinRoom: [accepted, seat(0, 0), entered],
      ReqPlayerAct: [new RespPlayerAct(refusal(5, 'x|SCORE|金币不足SCORE|9'))],
    },
    'JOIN_ROOM_ERROR_ACT_DOWN',
    { data: { flag: 5 }, message: '金币不足' },
  ],
  ...['桌子已设置密码,您输入的密码不对', '房主不存在', '桌子不存在,桌号:12'].map(
    text =>
      [
        `a private table: ${text}`,
        11,
        {
          ReqJoinRoom: [accepted, seat(0, 0), entered],
          ReqPlayerAct: [new RespPlayerAct(refusal(1, text))],
        },
        'JOIN_ROOM_ERROR_ACT_DOWN',
        { data: { flag: 1 }, message: '该房间不存在' },
      ] as [string, number, Answers, 'JOIN_ROOM_ERROR_ACT_DOWN', object],
  ),
  [
    'a game that cannot start',
    220,
    {
      ReqJoinRoom: [accepted, seat(0, 0), entered],
      ReqPlayerAct: [seated, new RespStartGame({ can_start: false })],
    },
    'SHOW_MESSAGE_BOX',
    { message: '无法开始游戏，请重新再试！' },
  ],
])('tells of %s', async (_, mode, server, code, event) => {
  RoomData.setBoxRoomJoinInfo(jion);
  Object.assign(answers, server);
  join(mode);
  expect(await outcome(code)).toMatchObject(event);
  expect(RoomData.getIsJoinRoomIng()).toBe(false);
});

it.each([
  ['in a new run', null],
  ['after he has opened one', creater],
])('tells a player who comes back to a private table that is gone, %s', async (_, box) => {
  RoomData.setBoxRoomJoinInfo(box);
  Object.assign(answers, { ReqJoinRoom: [accepted, seat(0, 0), entered] });
  join(11, { is_connect: true });
  expect(await outcome('SHOW_MESSAGE_BOX')).toMatchObject({
    message: '当前对局已结束，请重新选择房间游戏！',
  });
  await vi.waitFor(() => expect(names()).toEqual(['ReqJoinRoom', 'ReqLeaveRoom']));
  expect(RoomData.getIsJoinRoomIng()).toBe(false);
});

it('forgets a private table that the server has no room for', async () => {
  RoomData.setBoxRoomJoinInfo(creater);
  RoomData.setPassword('7');
  Object.assign(answers, {
    ReqJoinRoom: [accepted, seat(0, 0), entered],
    ReqJoinEmptyTable: [new RespJoinEmptyTable({ flag: 7 })],
  });
  join(11);
  expect(await outcome('JOIN_ROOM_ERROR_ACT_DOWN_EMPTY')).toMatchObject({ data: { flag: 7 } });
  expect([RoomData.getPassword(), RoomData.getTableID(), RoomData.getBoxRoomJoinInfo().friendsType]).toEqual([
    '',
    0,
    '',
  ]);
  expect(RoomData.getIsJoinRoomIng()).toBe(false);
});
