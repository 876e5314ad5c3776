import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { enterScene, pass, useHeadlessEngine } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { GlobalData } from '#framework/config/globalData';
import { Platform } from '#framework/config/platform';
import { Net } from '#framework/http/net';
import { pcFrame } from '#framework/pcFrame';
import { readLocalDataByNumid } from '#framework/util/playerRecords';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { protocolManager } from '#net/messages/ProtocolManager';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { standInLink } from '../links/standInLink.fixture';
import { UserData } from '../userData';
import { endVisit } from '../visit';
import type { JoinRecord } from './joinRecord';
import { RoomMessageCode, roomBus } from './roomCodes';
import { RoomData } from './roomData';
import { RoomManager } from './roomManager';
import type { RoomItem } from './roomTable';

const { XYID } = GameProtocol;
const { CAN_QUIT_GAME, CAN_START_GAME, PLAYER_PLACE_NORMAL } = RoomMessageCode;

useHeadlessEngine();

const manager = RoomManager.getInstance();
manager.addEventListener('Test');

let sent: Message[];
let heard: unknown[];
/** The place requests that wait for their answers. */
let places: ((reply: object) => void)[];

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  sent = [];
  places = [];
  heard = [];
  vi.spyOn(connect, 'send').mockImplementation((message, callback) => {
    if (callback) places.push(callback);
    else sent.push(message);
  });
  for (const name of [0, 1, 2] as const)
    roomBus.on(`Test${name}`, ({ code, data }) => heard.push(data ? [code, data] : code), null, 'test');
  Object.assign(UserData, { numid: 77, areaid: 10 });
  RoomData.setJoinRoomData();
  enterScene('hall');
  standInLink();
});

afterEach(() => {
  roomBus.offKey('test');
  GlobalData.roomInfo = {};
  pcFrame.PLATFORM = Platform.WEB;
  vi.restoreAllMocks();
});

const record: JoinRecord = { gameid: 7, roomid: 4064, appid: 1, mode: 4, hardware_flag: 1 };
const probe: JoinRecord = { gameid: 0, roomid: 0, appid: 0, mode: 0, hardware_flag: 0 };
const nowhere = { places: [] };
const raise = (xyid: number, message: object) => connect.emit(Processid.game, xyid, message);

const room = { vrRoomLv: 1, name: '中级房', roomId: [4064, 4065], appId: [1, 2], player: 999 };
const listRoom = () =>
  RoomData.setRoomInfo({ info: { 7: { gameid: '7', name: 'g', data: [room as RoomItem] } } });

describe('the place check', () => {
  it('is all that a record without a room asks for', () => {
    manager.startJoinRoom(probe);
    places[0](nowhere);
    expect([heard, sent, RoomData.getIsJoinRoomIng()]).toEqual([[PLAYER_PLACE_NORMAL], [], false]);
  });

  it('sends the player out of a game in which he holds no seat', () => {
    enterScene('42038');
    protocolManager.setProcess2Appid(Processid.game140, 5);
    manager.startJoinRoom(probe);
    places[0](nowhere);
    expect([heard, sent]).toEqual([[PLAYER_PLACE_NORMAL, CAN_QUIT_GAME], []]);
    expect(protocolManager.getProcess2Appid(Processid.game140)).toBe(0);
  });

  it.each([
    [1, [RoomMessageCode.PLAYER_PLACE_IN_ROOM, { appId: 1, gameId: 7, roomId: 4064 }]],
    [9, RoomMessageCode.PLAYER_PLACE_IN_OTHERROOM],
  ])('ends the join of a player who sits elsewhere (application %i)', (appid, event) => {
    listRoom();
    manager.startJoinRoom(record);
    places[0]({ places: [{ appid, gameid: 7, roomid: 4064 }] });
    expect([heard, sent, manager.checkIsJoinRoomIng()]).toEqual([[event], [], false]);
  });

  it('asks again for an answer that was lost, and takes the first that comes', async () => {
    manager.startJoinRoom(record);
    await pass(5000);
    expect(places).toHaveLength(2);
    places[1](nowhere);
    places[0](nowhere);
    await pass(10_000);
    expect([places.length, sent]).toMatchObject([2, [{ room_id: 4064 }]]);
  });

  it("is nobody's business once the player has logged out", () => {
    manager.startJoinRoom(record);
    endVisit();
    places[0](nowhere);
    expect([heard, sent]).toEqual([[], []]);
  });

  it('heeds the newest request only, and none behind a resumed game', () => {
    manager.startJoinRoom(probe);
    manager.startJoinRoom(record);
    places[0](nowhere);
    expect([heard, sent]).toEqual([[], []]);
    places[1](nowhere);
    expect(sent).toMatchObject([{ room_id: 4064 }]);
    manager.startJoinRoom(probe);
    manager.startJoinRoom({ ...record, is_connect: true });
    places[2](nowhere);
    expect(sent).toMatchObject([{ reconnect: false }, { reconnect: true }]);
    expect(heard).toEqual([PLAYER_PLACE_NORMAL]);
  });
});

describe('a join', () => {
  it('leaves its record behind, without the device id in the open one', () => {
    GameConfig.channelid = 10002002;
    RoomData.setCurGameId(7);
    const given = { ...record };
    manager.startJoinRoom(given);
    places[0](nowhere);
    expect(given).toEqual(record);
    expect(RoomData.getJoinRoomData()).toMatchObject({ ...record, room_id: 4064, channel_id: 10002002 });
    expect(RoomData.getLocalLastRoomInfo(77)).toEqual({ gameId: 7, roomId: 4064, vrLv: 1 });
    const stored = readLocalDataByNumid(77, 'LastJoinRoomData');
    expect(stored).toMatchObject({ ...record, ver: 20090420 });
    expect(stored).not.toHaveProperty('identify');
    expect([GlobalData.tempAppId, GlobalData.channelid]).toEqual([1, 10002002]);
    // What the room server reports stays with the join.
    raise(XYID.kPlayerInfo, { areaid: 10, numid: 77, table_order: 0, sit_order: 0, state: 2 });
    expect(RoomData.getPlayerInfo().isConnect).toBe(true);
    expect(RoomData.getRoomJoinData()).toMatchObject({ is_connect: false });
  });

  it.each([
    ['the first with room', { 4064: '999', 4065: '12' }, {}, 4065, 2],
    ['one that nobody has counted', { 4065: '12' }, {}, 4064, 1],
    ['the chosen one when all are full', { 4064: '999', 4065: '999' }, { roomid: 4065, appid: 2 }, 4065, 2],
    ["a friend's", { 4064: '999', 4065: '12' }, { is_friend: true }, 4064, 1],
  ])('takes of the room servers %s', (_, counts, chosen, room_id, appid) => {
    listRoom();
    RoomData.setPlayerCntData(7, counts);
    manager.startJoinRoom({ ...record, ...chosen });
    places[0](nowhere);
    expect(sent).toMatchObject([{ room_id, appid }]);
  });

  it('changes tables in the last room when none is named', () => {
    enterScene('42038');
    RoomData.setJoinRoomData({ ...record, mode: 220, is_connect: true });
    manager.startJoinRoom({ ...probe, is_changetable: true });
    places[0](nowhere);
    expect(sent).toMatchObject([{ room_id: 4064, reconnect: false }]);
    raise(XYID.kEnterRoomFinish, {});
    expect(heard).toEqual([PLAYER_PLACE_NORMAL]);
    expect(sent[1]).toBeInstanceOf(GameProtocol.ReqPlayerAct);
  });

  it('ends at once in a room of tables', () => {
    manager.startJoinRoom({ ...record, mode: 6 });
    places[0](nowhere);
    expect([heard, sent, RoomData.getIsJoinRoomIng()]).toEqual([[PLAYER_PLACE_NORMAL], [], false]);
  });

  it('tells the analytics of the tap, and of a lineup room that stays closed', () => {
    const track = vi.spyOn(analyticsController, 'trackThinkDataInfo');
    listRoom();
    RoomData.startEnterGameTime = Date.now() - 300;
    manager.reqJoinRoom({ ...record, mode: 220 });
    raise(XYID.kRespJoinRoom, { flag: 3, msg_box: null });
    const ids = { game_id: 7, room_id: 4064, room_name: '中级房' };
    expect(track.mock.calls).toEqual([
      ['client_room_click', { ...ids, room_lv: 1 }],
      [
        'client_room_load_fail',
        { ...ids, game_loading_duration: 300, game_loading_result: 'joinRoom失败：3' },
      ],
    ]);
  });

  it('counts as under way for 2 s at most', async () => {
    manager.startJoinRoom(record);
    await pass(1999);
    expect(manager.checkIsJoinRoomIng()).toBe(true);
    await pass(1);
    expect(manager.checkIsJoinRoomIng()).toBe(false);
  });

  it('is over for a player whom the server has taken from the table', () => {
    manager.startJoinRoom({ ...record, is_connect: true });
    raise(XYID.kPlayerLeaveEx_ToClient, {});
    raise(XYID.kStartGame, { can_start: true });
    expect(heard).toEqual([RoomMessageCode.SHOW_MESSAGE_BOX]);
  });
});

describe('a resumed lineup game', () => {
  beforeEach(() => {
    manager.startJoinRoom({ ...record, mode: 220, is_connect: true });
    raise(XYID.kPlayerInfo, { areaid: 10, numid: 77, table_order: 3, sit_order: 1, state: 2 });
    raise(XYID.kEnterRoomFinish, {});
    raise(XYID.kRespPlayerAct, { flag: 0 });
  });

  it.each<[string, () => void, unknown[], unknown[]]>([
    ['opens without a start message', () => {}, [], [CAN_START_GAME]],
    ['opens with it', () => raise(XYID.kStartGame, { can_start: true }), [CAN_START_GAME], [CAN_START_GAME]],
    ['stays closed behind a player who has left', () => raise(XYID.kPlayerLeaveEx_ToClient, {}), [], []],
    ['stays closed behind a player who has logged out', endVisit, [], []],
    ['gives way to another join', () => manager.startJoinRoom(record), [], []],
    ['gives way to another resumed game', () => manager.reqJoinRoom({ ...record, is_connect: true }), [], []],
  ])('%s', async (_, act, before, after) => {
    await pass(1000);
    act();
    await pass(999);
    expect(heard).toEqual(before);
    await pass(1);
    expect(heard).toEqual(after);
  });

  it('is over when the table has no seat for the player any more', () => {
    enterScene('42038');
    raise(XYID.kPlayerStateInfo, { areaid: 10, numid: 78, table_id: -1, sit_order: -1 });
    raise(XYID.kRespPlayerConnect, { flag: 0 });
    expect(heard).toEqual([]);
    raise(XYID.kPlayerStateInfo, { areaid: 10, numid: 77, table_id: -1, sit_order: -1 });
    raise(XYID.kRespPlayerConnect, { flag: 0 });
    expect(heard).toEqual([RoomMessageCode.SHOW_MESSAGE_BOX]);
  });
});

it('tells a player whose table has no seat for him any more, unless he has left it', () => {
  manager.startJoinRoom({ ...record, is_connect: true });
  raise(XYID.kRespPlayerConnect, { flag: 1 });
  enterScene('42038');
  raise(XYID.kRespPlayerConnect, { flag: 0 });
  expect(heard).toEqual([]);
  raise(XYID.kRespPlayerConnect, { flag: 1 });
  expect(heard).toEqual([RoomMessageCode.SHOW_MESSAGE_BOX]);
});

it('asks for the online counts once a minute', async () => {
  listRoom();
  deployment.onlineCounts = 'https://counts';
  const get = vi.spyOn(Net.ajax, 'get').mockImplementation((_url, _params, callback) => {
    callback!(null, 'x:4064:12:4065:30:4066R_1:9', {});
  });
  manager.updateAllRoomPlayerCnt();
  await pass(60_000);
  manager.updateRoomPlayerCntByGameid(7);
  expect(get.mock.calls.map(([url]) => url)).toEqual(['https://counts/gettq_online.php?gameid=7']);
  expect(RoomData.getPlayerCntData('7')).toEqual({ 4064: '12', 4065: '30' });

  await pass(1);
  get.mockImplementation((_url, _params, callback) => callback!('error', { code: 1003 }, {}));
  manager.updateRoomPlayerCntByGameid(7);
  expect(get).toHaveBeenCalledTimes(2);
  expect(RoomData.getPlayerCntData(7)).toEqual({ 4064: '12', 4065: '30' });
});

it('asks for gold and props at the table only, each at most twice a second, and once more for what came since', async () => {
  manager.reqSR();
  enterScene('42038');
  manager.reqSR();
  await pass(300);
  manager.reqProp(2);
  for (const mode of [3, 4]) manager.reqSR(mode);
  await pass(199);
  expect(sent).toMatchObject([{ mode: 1 }, { first: 2 }]);
  await pass(2);
  expect(sent.slice(2)).toMatchObject([{ mode: 4 }]);
  manager.reqSR();
  enterScene('hall');
  await pass(1000);
  expect(sent).toHaveLength(3);
});

it('speaks to the desktop shell in its own forms', () => {
  const kinds = () => sent.splice(0).map(message => message.constructor);
  const speak = () => {
    manager.leaveTable(0);
    manager.reqPlayerSet('rule', '7');
    return kinds();
  };
  expect(speak()).toEqual([GameProtocol.ReqPlayerLeave, GameProtocol.ReqPlayerSet]);
  pcFrame.PLATFORM = Platform.CEF;
  expect(speak()).toEqual([HallRelayProtocol.ReqPlayerLeave, HallRelayProtocol.ReqPlayerSet]);
});

it('tells every listener once, in the order of their coming', () => {
  const order: string[] = [];
  for (const name of ['', 'Test', 'Later', 'Gone'])
    roomBus.on(`${name}1`, () => order.push(name), null, 'test');
  for (const name of ['Later', 'Gone', 'Later', '']) manager.addEventListener(name);
  manager.reomveEventListener('Gone');
  manager.init();
  roomBus.emit('1', { code: CAN_START_GAME });
  manager.reomveEventListener('Later');
  expect(order).toEqual(['Test', 'Later', '']);
});
