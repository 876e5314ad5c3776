import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { enterScene, pass, useHeadlessEngine } from '#engine/testing';
import { GlobalData } from '#framework/config/globalData';
import { pfbm } from '#framework/ui/pfbm';
import { saveLocalDataByNumid } from '#framework/util/playerRecords';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { connect } from '#net/connection/Connect';
import { GameProtocol } from '#net/game/GameProtocol';
import type { Message } from '#net/messages/Message';
import { Processid } from '#net/messages/Processid';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { standInLink } from '#session/links/standInLink.fixture';
import { RoomData, RoomEventName, RoomManager, RoomMessageCode } from '#session/rooms/index';
import { raiseRoomEvent } from '#session/rooms/roomCodes';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { endVisit } from '#session/visit';
import { lobbyRoomController } from './lobbyRoomController';
import { roomController } from './roomController';

const { XYID } = GameProtocol;
const { EVENT_JOIN_ROOM, EVENT_PLAYER_ACTION, EVENT_PLAYER_PLACE } = RoomEventName;
const ENDED = '当前对局已结束，请重新选择房间游戏！';

const room = (more: Partial<RoomItem>): RoomItem =>
  ({ roommode: 4, maxscore: -1, qsMaxScore: -1, player: 999, vrRoomLv: 0, ...more }) as RoomItem;

const rooms = [
  room({
    name: '初级房',
    roomId: [4101],
    appId: [1],
    minscore: 600,
    maxscore: 8000,
    qsMinScore: 600,
    qsMaxScore: 6999,
  }),
  room({ name: '中级房', roomId: [4102], appId: [2], minscore: 4000, qsMinScore: 7000, vrRoomLv: 1 }),
];

useHeadlessEngine();

let sent: Message[];
let told: unknown[];
beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  sent = [];
  told = [];
  vi.spyOn(connect, 'send').mockImplementation((message, callback) => {
    sent.push(message);
    // The place service knows of no seat.
    callback?.({ places: [] } as never);
  });
  Object.assign(UserData, { numid: 77, areaid: 10, sr: 5000 });
  openLobby();
  standInLink();
  playerGameDataController.init();
  for (const controller of [lobbyRoomController, roomController]) {
    RoomData.setIsJoinRoomIng(false);
    controller.clearHandleMsg();
    controller.init();
  }
  lobbyRoomController.onHandleMsgNew((...message) => told.push(message), null, 'test');
  RoomData.setRoomInfo({ info: { 42061: { gameid: '42061', name: '双扣', data: rooms } } });
});
afterEach(() => {
  pfbm.releaseAll();
  GlobalData.roomInfo = {};
  vi.restoreAllMocks();
});

const raise = (xyid: number, message: object = {}) => connect.emit(Processid.game, xyid, message);
const count = (type: unknown) => sent.filter(message => message instanceof (type as never)).length;
const joined = () =>
  sent.filter(m => m instanceof GameProtocol.ReqJoinRoom).map(m => (m as GameProtocol.ReqJoinRoom).room_id);

async function gameData(gold: number): Promise<void> {
  connect.emit(Processid.tool, ToolProtocol.XYID.kRespNewPlayerGameData, { sr: gold });
  await pass(20);
}

describe('a join', () => {
  it('takes room, server and kind of play from the room table', () => {
    const start = vi.spyOn(RoomManager.getInstance(), 'startJoinRoom');
    lobbyRoomController.startJoinRoom(42061, 4102);
    roomController.joinChangeRoom(4101, 0, 0, false, '', 0, 42061);
    expect(start.mock.calls.map(([record]) => record)).toEqual([
      {
        appid: 2,
        gameid: 42061,
        hardware_flag: 1,
        is_changetable: false,
        is_connect: false,
        is_friend: false,
        jsonData: '{"gameid":42061}',
        mode: 4,
        resgameid: '42038',
        roomid: 4102,
        ugameid: 42061,
      },
      expect.objectContaining({ appid: 1, roomid: 4101, hardware_flag: 0, is_changetable: true }),
    ]);
  });

  it('leads to the scene of the game', () => {
    lobbyRoomController.startJoinRoom(42061, 4101);
    raise(XYID.kRespJoinRoom, { flag: 0 });
    raise(XYID.kPlayerInfo, { areaid: 10, numid: 77, state: 0 });
    raise(XYID.kStartGame, { can_start: true });
    expect(told).toEqual([['enterGameScene', '42038']]);
  });
});

describe('a refusal', () => {
  const { JOIN_ROOM_ERROR_CODEROOM, SHOW_MESSAGE_BOX } = RoomMessageCode;
  const { JOIN_ROOM_ERROR_ACT_DOWN, JOIN_ROOM_ERROR_ACT_DOWN_EMPTY } = RoomMessageCode;
  const full = '服务器已经人满为患，请稍后';

  it.each([
    [1, '您的金币不足', '您的金币已不足，请补充后再来~'],
    [1, '', '进房失败，请稍后再试！'],
    [1, '房间维护中', '房间维护中'],
    [3, '房间维护中', '您还在其他游戏房间中，请完成游戏后再试！'],
    [4, '', '已经在游戏中,请稍后再试！'],
    [9, '您的金币不足', '您的金币不足'],
    [3, full, '该房间已经人满为患，请稍后再试！'],
  ])('with flag %i and "%s" reads "%s"', async (flag, message, text) => {
    const data = { flag, rmData: { gameid: 42061 } };
    raiseRoomEvent(EVENT_JOIN_ROOM, { code: JOIN_ROOM_ERROR_CODEROOM, data, message });
    await pass(20);
    expect(textIn('messageBox1')).toBe(text);
  });

  it('at the table leads out of it, whichever button is tapped', async () => {
    enterScene('42038');
    for (const button of ['btnOK', 'btnClose']) {
      raiseRoomEvent(EVENT_JOIN_ROOM, { code: SHOW_MESSAGE_BOX });
      await pass(20);
      await tap(ui('messageBox1').find(button)!);
    }
    expect(sent).toMatchObject([{ type: 0 }, { type: 0 }]);
  });

  it.each([
    [{ code: JOIN_ROOM_ERROR_ACT_DOWN, data: { flag: 1 } }, '坐下失败，请稍后再试!', 0],
    [{ code: JOIN_ROOM_ERROR_ACT_DOWN_EMPTY, data: { flag: 7 } }, '创建桌子失败，请重新再试!', 1],
    [{ code: JOIN_ROOM_ERROR_ACT_DOWN_EMPTY }, '创建房间失败!(-1)', 0],
  ])('of a seat leaves the room: %o', async (event, text, leaves) => {
    lobbyRoomController.startJoinRoom(42061, 4101);
    raiseRoomEvent(EVENT_PLAYER_ACTION, event);
    await pass(20);
    expect(textIn('messageBox1')).toBe(text);
    expect([count(GameProtocol.ReqLeaveRoom), count(GameProtocol.ReqPlayerLeave)]).toEqual([1, leaves]);
  });
});

describe('a room that is gone', () => {
  const refuse = () => raise(XYID.kRespJoinRoom, { flag: 2 });

  it.each([
    ['again while the gold suits it', 7000, 4101],
    ['or else the one that suits', 8000, 4102],
  ])('is joined %s', async (_, gold, next) => {
    lobbyRoomController.startJoinRoom(42061, 4101);
    refuse();
    await gameData(gold);
    expect(joined()).toEqual([4101, next]);
  });

  it('is joined only once more for each tap', async () => {
    for (const tries of [2, 4]) {
      lobbyRoomController.startJoinRoom(42061, 4101);
      refuse();
      await gameData(5000);
      refuse();
      await gameData(5000);
      expect([joined().length, textIn('messageBox1'), RoomData.getIsJoinRoomIng()]).toEqual([
        tries,
        ENDED,
        false,
      ]);
    }
  });

  it('is told as such when no room suits', async () => {
    lobbyRoomController.startJoinRoom(42061, 4101);
    refuse();
    await gameData(100);
    expect([joined(), textIn('messageBox1')]).toEqual([[4101], ENDED]);
  });

  it('is forgotten with the next join, and after a while', async () => {
    lobbyRoomController.startJoinRoom(42061, 4101);
    refuse();
    lobbyRoomController.startJoinRoom(42061, 4102);
    await gameData(5000);
    expect(joined()).toEqual([4101, 4102]);
    refuse();
    await pass(31_000);
    await gameData(5000);
    expect(joined()).toEqual([4101, 4102]);
  });
});

describe('a seat that the player still holds', () => {
  const seat = { appId: 1, gameId: 42038, roomId: 4101 };
  const find = (data: object = seat) =>
    raiseRoomEvent(EVENT_PLAYER_PLACE, { code: RoomMessageCode.PLAYER_PLACE_IN_ROOM, data });

  it('is taken again from the lobby, whatever else he is told and whichever button he taps', async () => {
    for (const button of ['btnOK', 'btnClose']) {
      find();
      showMessage('您的图片未通过审核');
      await pass(400);
      await tap(ui('messageBox1').find('btnOK')!);
      expect(textIn('messageBox1seat')).toBe('您当前仍有对局进行中，请完成您的对局！');
      await pass(400);
      await tap(ui('messageBox1seat').find(button)!);
      expect([told.pop(), textIn('waitingLayer', 'LabelWait')]).toEqual([
        ['autoEnterGame', seat],
        '正在进入房间...',
      ]);
    }
  });

  it.each([
    ['the game that was played there', 1, 42061],
    ['its own game when another server was the last one', 2, 42038],
  ])('is taken at once in a game scene, for %s', (_, appid, gameId) => {
    enterScene('42038');
    saveLocalDataByNumid(77, 'LastJoinRoomData', { appid, gameid: 42061 });
    find();
    expect([told, textIn('messageBox1')]).toEqual([[['autoEnterGame', { ...seat, gameId }]], undefined]);
  });

  it('is taken without a word when only the totals are left to read', async () => {
    const atTotals = { ...seat, isOver: true };
    find(atTotals);
    await pass(20);
    expect([told, textIn('messageBox1')]).toEqual([[['autoEnterGame', atTotals]], undefined]);
  });
});

describe('the way back from a table', () => {
  const back = vi.fn();
  beforeEach(() => {
    enterScene('42038');
    back.mockClear();
    roomController.backHall(-1, back);
  });
  const left = () => raise(XYID.kRespLeaveRoom);

  it('is the one that the table has named, once', () => {
    expect(sent).toEqual([]);
    roomController.backHall(0, null, true);
    expect(sent).toMatchObject([{ type: 0 }]);
    left();
    left();
    expect(back).toHaveBeenCalledOnce();
  });

  it('is not taken in the middle of a join or of a change of tables', async () => {
    roomController.setIsChangeRoom(true);
    left();
    roomController.startChangeRoom(42061, 4101);
    await pass(20);
    expect(roomController.getIsChangeRoom()).toBe(false);
    left();
    roomController.backHall(1);
    expect([back.mock.calls.length, count(GameProtocol.ReqPlayerLeave)]).toEqual([0, 0]);
    await pass(2000);
    left();
    expect(back).toHaveBeenCalledOnce();
  });

  it('is heard from a table that opens before its join is answered', async () => {
    const next = vi.fn();
    roomController.startChangeRoom(42061, 4101);
    roomController.backHall(-1, next);
    await pass(2020);
    left();
    expect([next.mock.calls.length, back.mock.calls.length]).toEqual([1, 0]);
  });

  it('can be counted down', async () => {
    const seconds: number[] = [];
    roomController.setDelayExit(3, left => seconds.push(left));
    left();
    await pass(3900);
    expect([seconds, back.mock.calls.length]).toEqual([[3, 2, 1], 0]);
    await pass(200);
    expect([seconds, back.mock.calls.length]).toEqual([[3, 2, 1, 0], 1]);
    roomController.backHall(-1, back);
    left();
    expect(back).toHaveBeenCalledTimes(2);
  });

  it('comes no later for a player who taps the exit while it is counted down', async () => {
    roomController.setDelayExit(3, () => {});
    for (let taps = 0; taps < 5; taps++) {
      left();
      await pass(900);
    }
    expect(back).toHaveBeenCalledOnce();
  });

  it('is not counted down for a player who has gone', async () => {
    roomController.setDelayExit(1);
    left();
    endVisit();
    await pass(5000);
    expect(back).not.toHaveBeenCalled();
  });

  it('opens when the server holds the player at no table', () => {
    raiseRoomEvent(EVENT_JOIN_ROOM, { code: RoomMessageCode.CAN_QUIT_GAME });
    expect(count(GameProtocol.ReqLeaveRoom)).toBe(1);
    raiseRoomEvent(EVENT_JOIN_ROOM, { code: RoomMessageCode.JOIN_ROOM_ERROR_NOROOM });
    expect(back).toHaveBeenCalledOnce();
  });

  it('notes a refusal until the next try', () => {
    raise(XYID.kRespPlayerLeave, { flag: 3 });
    expect(roomController.getLeaveTableFail()).toBe(true);
    roomController.leaveTable();
    expect(roomController.getLeaveTableFail()).toBe(false);
  });
});

it('knows rooms of a match from private ones', () => {
  const isMatch = (record: object) => {
    RoomData.setJoinRoomData({ gameid: 1, roomid: 1, appid: 1, mode: 220, ...record });
    return roomController.checkMatchRoom(42061);
  };
  expect([isMatch({}), isMatch({ is_friend: true }), isMatch({ mode: 4 })]).toEqual([true, false, false]);
});
