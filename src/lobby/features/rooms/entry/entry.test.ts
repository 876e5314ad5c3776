import type { MockInstance } from 'vitest';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { ComponentClass } from '#engine';
import { Bundle, Component, component, type Entry, getBundle, Prefab, removeBundle } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { enterScene, pass, testBundle, useHeadlessEngine } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { GlobalData } from '#framework/config/globalData';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { saveLocalDataByNumid } from '#framework/util/playerRecords';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { HallData } from '#lobby/base/data/hallData';
import { PropConfig } from '#lobby/base/props/propConfig';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readRelief } from '#lobby/base/requests/subsidies';
import { connect } from '#net/connection/Connect';
import { UpdateManager } from '#platform/update/index';
import { standInLink } from '#session/links/standInLink.fixture';
import { RoomData, RoomManager } from '#session/rooms/index';
import type { JoinRecord } from '#session/rooms/joinRecord';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { endVisit } from '#session/visit';
import { gameEntry } from './gameEntry';

useHeadlessEngine();

const prefab = (path: string, kind: 'scene' | 'prefab'): Entry => ({
  path,
  kind,
  content: new Prefab('node', { name: 'Canvas' }, []),
});
const table = () =>
  testBundle('42038', [prefab('scene/42038', 'scene'), prefab('res/ui/playerLayer', 'prefab')]);

const room = (more: Partial<RoomItem>): RoomItem =>
  ({ gameId: 42061, roommode: 4, player: 999, minscore: 600, maxscore: -1, ...more }) as RoomItem;
const cheap = room({ name: '初级房', roomId: [4101], appId: [1], vrRoomLv: 0 });
const shared = { roomId: [4065, 4102], appId: [7, 8] };
const middle = room({ name: '中级房', vrRoomLv: 1, ...shared });
const top = room({ name: '顶级房', vrRoomLv: 5, ...shared });

/** Every test has a minute of its own: what happened in the one before is long over. */
let minute = Date.now();
let joins: MockInstance<(record: JoinRecord) => void>;
beforeEach(() => {
  muteConsole();
  vi.setSystemTime((minute += 60_000));
  openLobby();
  standInLink();
  joins = vi.spyOn(RoomManager.getInstance(), 'startJoinRoom').mockImplementation(() => {});
  Object.assign(UserData, { numid: 77, sr: 100, firstLogin: false });
  RoomData.setRoomInfo({ info: { 42061: { gameid: 42061, name: '双扣', data: [cheap, middle, top] } } });
});
afterEach(() => {
  pfbm.releaseAll();
  GlobalData.roomInfo = {};
  vi.restoreAllMocks();
});

const wait = () => textIn('waitingLayer', 'LabelWait');
const joined = () =>
  joins.mock.calls.map(([{ roomid, hardware_flag, is_connect }]) => [roomid, hardware_flag, is_connect]);

describe('the way to a table', () => {
  it('leads through the game that is loaded first', async () => {
    table();
    gameEntry.hears().checkJoinRoom(cheap, true);
    expect(joined()).toEqual([]);
    await pass(50);
    expect([joined(), wait(), RoomData.getCurGameId()]).toEqual([[[4101, 0, false]], '加载中...', 42061]);
    gameEntry.hears().enterGameScene('42038');
    await pass(400);
    expect([getSceneName(), wait()]).toEqual(['hall', '正在进入游戏']);
    await pass(200);
    expect(getSceneName()).toBe('42038');
  });

  it('ends in the lobby when the game cannot be loaded', async () => {
    const report = vi.spyOn(analyticsController, 'trackThinkDataInfo');
    testBundle('42038', [prefab('res/ui/playerLayer', 'prefab')]);
    gameEntry.enterGame(cheap);
    await pass(50);
    expect([joined(), wait()]).toEqual([[], undefined]);
    expect(textIn('messageBox1')).toBe('游戏加载失败，请检查网络后重试');
    expect(report.mock.lastCall).toMatchObject([
      'client_room_load_fail',
      { room_id: 4101, room_name: '初级房' },
    ]);
    gameEntry.hears().enterGameScene(undefined);
    await pass(50);
    expect(textIn('messageBox1')).toBe('游戏不存在');
  });

  it('is gone on though the lobby has been filled while the game loaded', async () => {
    table();
    gameEntry.enterGame(cheap);
    gameEntry.checkAutoJoinRoom();
    await pass(2000);
    expect(joined()).toEqual([[4101, 0, false]]);
  });

  it('is taken once for two quick taps', async () => {
    table();
    gameEntry.enterGame(cheap);
    await pass(1000);
    gameEntry.enterGame(middle);
    await pass(1);
    gameEntry.enterGame(middle);
    await pass(50);
    expect(joined()).toEqual([
      [4101, 0, false],
      [4065, 1, false],
    ]);
  });

  it.each([
    ['once by a player who taps again', () => gameEntry.enterGame(middle), [[4065, 1, false]]],
    ['by nobody who logs out', endVisit, []],
  ])('is gone %s while the game loads', async (_, act, joins) => {
    const { load } = Bundle.prototype;
    vi.spyOn(Bundle.prototype, 'load').mockImplementation(function (this: Bundle, ...args) {
      setTimeout(() => load.apply(this, args), 30_000);
    });
    table();
    gameEntry.enterGame(cheap);
    await pass(20_000);
    act();
    await pass(60_000);
    expect(joined()).toEqual(joins);
  });

  it('is closed while games are being installed', async () => {
    vi.spyOn(UpdateManager.getInstance(), 'isUpdating').mockReturnValue(true);
    gameEntry.joinRoom(cheap, true);
    await pass(50);
    expect([joined(), textIn('messageBox1')]).toEqual([[], '请等待游戏安装队列全部安装完毕再进行操作哦~']);
  });
});

describe('a seat that is still held', () => {
  it('is looked for at once after a login, and otherwise a second later', async () => {
    UserData.firstLogin = true;
    gameEntry.checkAutoJoinRoom();
    expect(joined()).toEqual([[0, 0, undefined]]);
    gameEntry.checkAutoJoinRoom();
    await pass(900);
    expect(joined()).toHaveLength(1);
    gameEntry.checkAutoJoinRoom();
    await pass(1100);
    expect(joined()).toHaveLength(2);
  });

  it('is looked for again at a table that a new link has left behind, until the scene has changed', async () => {
    enterScene('42038');
    gameEntry.checkAutoJoinRoom();
    await pass(41_500);
    expect(joined()).toHaveLength(3);
    const { socket } = connect;
    connect.socket = undefined;
    await pass(20_000);
    expect(pfbm.isShow('messageBox1')).toBe(false);
    connect.socket = socket;
    enterScene('42038');
    await pass(60_000);
    expect(joined()).toHaveLength(3);
  });

  const seat = { appId: 8, gameId: 42061, roomId: 4102 };

  it.each([
    ['at the level of the last join there', { appid: 8, roomid: 4102, gameid: 42061 }, 5],
    ['at the lowest one when that was elsewhere', { appid: 7, roomid: 4065, gameid: 42061 }, 1],
  ])('is taken again %s', async (_, last, level) => {
    table();
    saveLocalDataByNumid(77, 'LastJoinRoomData', { ...last, hardware_flag: 5 });
    gameEntry.hears().autoEnterGame(seat);
    await pass(50);
    expect(joined()).toEqual([[4102, level, true]]);
  });

  it('is taken again from a table whose game has no update on the phone', async () => {
    table();
    vi.spyOn(UpdateManager.getInstance(), 'isSupportUpdate').mockReturnValue(true);
    enterScene('42038');
    gameEntry.hears().autoEnterGame(seat);
    await pass(50);
    expect(joined()).toEqual([[4102, 1, true]]);
  });

  it('in an unknown room leaves the player in the lobby', async () => {
    pfbm.async().ui('waitingLayer').show();
    await pass(20);
    gameEntry.hears().autoEnterGame({ ...seat, roomId: 9 });
    await pass(20);
    expect([joined(), wait()]).toEqual([[], undefined]);
  });
});

it.each([[null], [[]]])('opens no table for a record whose file is %j', async file => {
  table();
  gameEntry.hears().playFupan(file, { gameid: '42061' });
  await pass(700);
  expect([getSceneName(), textIn('messageSimpleBox')]).toEqual(['hall', '该局没有录像']);
});

it('shows a replay even when some of its pictures are missing', async () => {
  table();
  const folder = getBundle('42038')!;
  vi.spyOn(folder, 'loadDir').mockImplementation((_dir, _kind, _progress, done) =>
    done(new Error('gone'), []),
  );
  gameEntry.hears().playFupan([1], { gameid: '42061' }, 3);
  await pass(700);
  expect([getSceneName(), GlobalData.fpFile, GlobalData.fpRound]).toEqual(['42038', [1], 3]);
  GlobalData.clearFupanData();
  removeBundle(folder);
  enterScene('hall');
});

it.each([
  ['table', () => gameEntry.enterGame(cheap)],
  ['replay', () => gameEntry.hears().playFupan([1], { gameid: '42061' }, 3)],
])('says that a %s loads for as long as it does', async (_, enter) => {
  table();
  vi.spyOn(getBundle('42038')!, 'load').mockImplementation(() => {});
  enter();
  await pass(50_000);
  expect(wait()).toBe('加载中...');
  GlobalData.clearFupanData();
});

it('does not follow the player to the scene that he has gone to meanwhile', async () => {
  table();
  gameEntry.enterGameScene('42038');
  enterScene('loading');
  await pass(700);
  expect(getSceneName()).toBe('loading');
});

it('takes no table for the replay that was never closed', () => {
  GlobalData.setFupanData([1], { gameid: '42061' }, 0);
  gameEntry.tryEnterGame(cheap);
  expect(GlobalData.fpFile).toBeNull();
});

describe('a player who is short of gold', () => {
  /** What is opened, and with what. */
  let opened: unknown[];
  const DAY = 86_400;

  @activeUIEmit
  @component('Offer')
  class Offer extends Component {
    override onEnable() {
      opened.push(this.node.name);
    }
  }
  @component('FirstChargeLayer')
  class FirstChargeLayer extends Offer {
    close?: () => void;
    override onListens(_: string, close: () => void) {
      this.close = close;
    }
  }
  @component('EnterRoomGiftPack')
  class EnterRoomGiftPack extends Offer {
    close?: () => void;
    setData(data: object) {
      opened.push(data);
    }
    setCloseCallBack(close: () => void) {
      this.close = close;
    }
  }
  @component('DibaoLayer')
  class DibaoLayer extends Offer {}

  const screen = (name: string, type: ComponentClass) => new Prefab('node', { name, component: type }, []);

  beforeEach(() => {
    opened = [];
    openLobby({
      firstChargeLayer: screen('firstChargeLayer', FirstChargeLayer),
      enterRoomGiftPack: screen('enterRoomGiftPack', EnterRoomGiftPack),
      dibaoLayer: screen('dibaoLayer', DibaoLayer),
    });
    const relief = { flag: 0, info: { totalCount: 3, curCount: 1, award: 3000 } };
    vi.spyOn(lobbyAwardController, 'onReqBankruptcy').mockImplementation((_game, done) =>
      done?.(readRelief(relief)),
    );
  });

  /** `days` since the registration, relief `claims` that are left, and whether the first purchase is still to come. */
  const player = (days: number, claims: number, isFirst: boolean) => {
    HallData.setLobbyUserAwardInfo({ registerTime: Date.now() / 1000 - days * DAY });
    HallData.setBrokenData({ nApplyCount: claims, nBAward: 3000 });
    UserData.propInfo = { [PropConfig.lobbyConfigProp]: { count: isFirst ? 2 : 1 } };
  };

  it.each<[string, Parameters<typeof player>, [number?, number?], string]>([
    ['young, with relief left', [1, 1, true], [0, 600], 'dibaoLayer'],
    ['young, without relief', [1, 0, true], [0, 600], 'firstChargeLayer'],
    ['young, who has paid before', [1, 0, false], [0, 600], 'enterRoomGiftPack'],
    ['no longer young', [4, 1, true], [0, 600], 'firstChargeLayer'],
    ['at a middle room', [1, 1, true], [3, 100_000], 'firstChargeLayer'],
    ['at a dear room', [1, 1, true], [3, 100_001], 'enterRoomGiftPack'],
    ['at a top room', [1, 1, true], [4, 600], 'enterRoomGiftPack'],
    ['who can afford no room at all', [4, 1, true], [], 'enterRoomGiftPack'],
  ])('%s', async (_, who, wanted, screenName) => {
    player(...who);
    gameEntry.hears().enterRoomMinscore(...wanted);
    await pass(50);
    expect(opened[0]).toBe(screenName);
  });

  it.each([
    [3100, ['firstChargeLayer', 'dibaoLayer']],
    [3101, ['firstChargeLayer']],
  ])('gets the relief behind an offer if that is enough for %i', async (minscore, screens) => {
    player(4, 1, true);
    gameEntry.hears().enterRoomMinscore(1, minscore);
    await pass(50);
    pfbm.getSp<FirstChargeLayer>('FirstChargeLayer', ui('firstChargeLayer'))?.close?.();
    await pass(50);
    expect(opened).toEqual(screens);
  });

  it('reads why he cannot play when there is no offer to show', async () => {
    openLobby();
    player(4, 1, true);
    gameEntry.hears().enterRoomMinscore(1, 600);
    await pass(50);
    expect(textIn('messageBox1')).toBe('您的金币已不足，请补充后再来~');
    await tap(ui('messageBox1').find('btnOK')!);
    expect(textIn('messageBox1')).toBe('您已领取3000金币');
  });
});
