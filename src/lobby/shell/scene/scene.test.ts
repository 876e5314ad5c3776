import { afterEach, beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { Button, type ComponentClass, host, localStore, Prefab, setHost } from '#engine';
import { muteConsole } from '#engine/console.fixture';
import { canvas, enterScene, pass, useHeadlessEngine } from '#engine/testing';
import { getSceneName, sceneMemory } from '#framework/bundles/sceneMemory';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { readLocalDataByNumid } from '#framework/util/playerRecords';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { NO_NETWORK } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { runHorseController } from '#lobby/base/marquee/runHorseController';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { LOGIN_OFFER } from '#lobby/base/visit/leaving';
import { dailySignInController } from '#lobby/features/activities/index';
import { onBigMatchIMMessage } from '#lobby/features/contests/index';
import { gameEntry } from '#lobby/features/rooms/entry/gameEntry';
import { connect } from '#net/connection/Connect';
import { Processid } from '#net/messages/Processid';
import { toolController } from '#net/roomTree/toolController';
import type { TreeNode } from '#net/roomTree/treeFile';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { weChatPage } from '#platform/weChat/runtime';
import { weChatManager } from '#platform/weChat/weChatManager';
import { imChannel } from '#session/im/imChannel';
import { ImManager } from '#session/im/imModuleIndex';
import { standInLink } from '#session/links/standInLink.fixture';
import { atEachLogin } from '#session/login/atEachLogin';
import { loginBus } from '#session/login/loginEvents';
import { IS_REAL_NAME } from '#session/realName/realNameModule';
import { RealNameManager } from '#session/realName/realNameModuleIndex';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { MiniGame } from '../../../../practice/hosts/miniGame';
import { HallTopPanel } from '../panels/top/hallTopPanel';
import { TopPanel } from '../panels/top/TopPanel';
import { HallScene } from './hall';
import { HallScene_DVSK } from './hall_DVSK';

useHeadlessEngine();

const tree: TreeNode = { ext: {}, children: [{ ext: { id: '42038', name: '双扣' }, children: [] }] };
const record = { gameList: [42038], registerTime: 1, lastLoginTime: 1 };

let probes: { mock: { calls: unknown[] } };

beforeEach(() => {
  muteConsole();
  standInLink();
  vi.spyOn(connect, 'send').mockImplementation(() => {});
  vi.spyOn(toolController, 'getTreeList').mockImplementation(() => {});
  vi.spyOn(ImManager.getInstance('im'), 'connectIm').mockImplementation(() => {});
  vi.spyOn(RealNameManager.getInstance(), 'isRealName').mockImplementation(tell => tell(0));
  probes = vi.spyOn(gameEntry, 'checkAutoJoinRoom').mockImplementation(() => {});
  toolController.treeData = {};
  HallData.setGameListConfig([]);
  HallData.setLobbyUserAwardInfo({});
  GameConfig.value = 2;
  Object.assign(UserData, { numid: 77, numId: 77, userId: 'u77' });
});
afterEach(() => {
  GameConfig.value = -1;
  pfbm.releaseAll();
  vi.restoreAllMocks();
});

const sceneOf = (component: ComponentClass) =>
  new Prefab('node', { name: 'lobby', component }, [new Prefab('node', { name: 'NodeLobbyBg' }, [])]);

/** Starts a lobby, which asks for the player's record; `times` tells how often it has. */
async function startLobby(from = 'loading', component: ComponentClass = HallScene_DVSK) {
  const asked = vi.spyOn(lobbyAwardController, 'onReqLobbyAward');
  sceneMemory.preSceneName = from;
  openLobby();
  canvas().addChild(sceneOf(component).build());
  await pass(50);
  return { times: () => asked.mock.calls.filter(([, type]) => type === 7757).length };
}

const answer = () => {
  HallData.setLobbyUserAwardInfo({ ...record });
  lobbyAwardController.HandleMsg('finishLoginConfig');
};
function receive(treeData: TreeNode): void {
  Object.assign(toolController, { treeData });
  toolController.HandleMsg('treeCame');
}
const games = () => HallData.getGameListConfig().map(({ gameid }) => gameid);

describe('a lobby without its data', () => {
  it('fills itself when the rooms come after the record', async () => {
    setTimeout(() => receive(tree), 3500);
    const lobby = await startLobby();
    answer();
    await pass(3000);
    expect([games(), textIn('waitingLayer', 'LabelWait')]).toEqual([[], '请求数据中...']);
    await pass(1500);
    expect([games(), lobby.times(), probes.mock.calls.length]).toEqual([[42038], 1, 1]);
    expect(textIn('waitingLayer', 'LabelWait')).toBeUndefined();
    answer();
    await pass(5000);
    expect([textIn(LOGIN_OFFER), probes.mock.calls.length]).toEqual([undefined, 1]);
  });

  it('looks for no other seat once a room was tapped', async () => {
    toolController.treeData = tree;
    await startLobby();
    RoomData.setIsJoinRoomIng(true);
    answer();
    RoomData.setIsJoinRoomIng(false);
    expect([games(), probes.mock.calls]).toEqual([[42038], []]);
  });

  it.each([
    ['neither rooms nor games', {}, []],
    ['rooms, but no record', tree, []],
    ['what it had before the game', tree, [{ gameid: 42038 }]],
  ])('gives up after 30 seconds of a living link: %s', async (_, rooms, list) => {
    toolController.treeData = rooms;
    HallData.setGameListConfig(list);
    await startLobby('42038');
    const { socket } = connect;
    connect.socket = undefined;
    await pass(20_000);
    connect.socket = socket;
    await pass(29_000);
    expect(textIn(LOGIN_OFFER)).toBeUndefined();
    await pass(1100);
    expect(textIn(LOGIN_OFFER)).toBe(NO_NETWORK);
  });
});

describe('the popups of a slow start', () => {
  const signIn = { ...record, lastLoginTime: 1 };
  const lists = { ...tree, ext: { popOther: JSON.stringify(['dailySignIn']) } };
  const today = () => Math.floor(Date.now() / 1000);

  it.each([
    ['the record takes over three seconds', 3500, 0],
    ['the rooms come after the record', 0, 1500],
  ])('are kept when %s', async (_, recordAfter, treeAfter) => {
    localStore.clear();
    const shown = vi.spyOn(pfbm, 'ui');
    vi.spyOn(dailySignInController, 'getActivePageInfo').mockImplementation(reply =>
      reply?.(0, {}, { code: 0 }),
    );
    const lobby = await startLobby();
    setTimeout(() => {
      HallData.setLobbyUserAwardInfo(signIn);
      lobbyAwardController.HandleMsg('finishLoginConfig');
    }, recordAfter);
    setTimeout(() => receive(lists), treeAfter);
    await pass(3600);
    // The server takes a second question for a second visit.
    if (lobby.times() > 1) {
      HallData.setLobbyUserAwardInfo({ ...signIn, lastLoginTime: today() });
      lobbyAwardController.HandleMsg('finishLoginConfig');
    }
    await pass(2000);
    expect(shown.mock.calls.map(([name]) => name)).toContain('dailySignIn');
  });
});

describe('a lost link', () => {
  const lost = { success: false, isLast: false, rConnetTimes: 2 };
  const last = { ...lost, isLast: true };

  it.each([
    ['goes on trying', lost, '尝试第3次重连中', undefined],
    ['has only begun to try', { ...last, rConnetTimes: 0 }, '尝试第1次重连中', undefined],
    ['gives up', last, undefined, NO_NETWORK],
    ['is refused', { ...last, tip: '账号被封' }, undefined, '账号被封'],
  ])('%s', async (_, notice, wait, message) => {
    await startLobby();
    loginBus.emit('RE_CONNECT_UI', notice);
    await pass(50);
    expect([textIn('waitingLayer', 'LabelWait'), textIn(LOGIN_OFFER)]).toEqual([wait, message]);
  });

  it('leads back to the login, however its message is closed', async () => {
    const load = vi.spyOn(Util, 'loadScene').mockImplementation(() => {});
    await startLobby();
    loginBus.emit('RE_CONNECT_UI', last);
    await pass(50);
    pfbm.async().hideTopPfb();
    expect(load.mock.lastCall?.[0]).toBe('loading');
  });

  it('is told in a box that no other message takes, and no longer once he is logged in', async () => {
    await startLobby();
    loginBus.emit('RE_CONNECT_UI', { ...last, tip: '账号被封' });
    await pass(50);
    showMessage('游戏中不能退出');
    await pass(50);
    expect([textIn('messageBox1'), textIn(LOGIN_OFFER)]).toEqual(['游戏中不能退出', '账号被封']);
    for (const begin of atEachLogin) begin();
    await pass(0);
    expect([textIn('messageBox1'), textIn(LOGIN_OFFER)]).toEqual(['游戏中不能退出', undefined]);
  });

  it('is told as such when nothing is heard of it for half a minute', async () => {
    await startLobby('42038');
    sceneMemory.preSceneName = 'hall';
    enterScene('42038');
    openLobby();
    loginBus.emit('RE_CONNECT_UI', lost);
    await pass(29_000);
    expect(textIn(LOGIN_OFFER)).toBeUndefined();
    await pass(1100);
    expect(textIn(LOGIN_OFFER)).toBe(NO_NETWORK);
  });

  it.each([
    ['outlasts a new lobby', () => startLobby(), NO_NETWORK],
    [
      'is forgotten after a reconnect',
      () => loginBus.emit('RE_CONNECT_UI', { ...lost, success: true }),
      undefined,
    ],
  ])('%s', async (_, happen, message) => {
    toolController.treeData = tree;
    await startLobby();
    loginBus.emit('RE_CONNECT_UI', lost);
    await happen();
    answer();
    await pass(31_000);
    expect(textIn(LOGIN_OFFER)).toBe(message);
  });
});

it('takes touches as soon as it is filled, however long the real-name service thinks', async () => {
  vi.mocked(RealNameManager.getInstance().isRealName).mockImplementation(() => {});
  toolController.treeData = tree;
  await startLobby();
  expect(pfbm.isShow('forbidLayer')).toBe(true);
  answer();
  await pass(20);
  expect(pfbm.isShow('forbidLayer')).toBe(false);
});

describe('the start of the popups', () => {
  it.each([
    [0, 'http://names', 1, undefined],
    [2, '', 1, undefined],
    [2, 'http://names', 0, 'realName'],
  ])('with the real-name flag %i and the service "%s"', async (flag, service, starts, gate) => {
    deployment.realName = service;
    vi.mocked(RealNameManager.getInstance().isRealName).mockImplementation(tell => tell(flag));
    const start = vi.spyOn(lobbyPopUpController, 'startPopUp').mockImplementation(() => {});
    const opened = vi.spyOn(pfbm, 'ui');
    toolController.treeData = tree;
    await startLobby();
    answer();
    await pass(1100);
    expect(start).not.toHaveBeenCalled();
    await pass(200);
    expect(start).toHaveBeenCalledTimes(starts);
    expect(opened.mock.calls.map(([name]) => name).find(name => name === 'realName')).toBe(gate);
    expect(readLocalDataByNumid(77, IS_REAL_NAME)).toBe(gate && false);
  });
});

describe('what the IM service tells', () => {
  const delivery = {
    private_order_no: 'x1',
    goods: [{ type: 8, value: 500 }],
    attach: [{ type: 8, value: 20 }],
  };

  it('shows a purchase, with what its order adds, when the purse is fresh', async () => {
    vi.spyOn(sanFangFuManager.getInstance(), 'getProductShowAwardEx').mockReturnValue([
      { type: 11, propid: 120346, value: 1 },
    ]);
    toolController.treeData = tree;
    await startLobby();
    answer();
    const shown = vi.spyOn(pfbm, 'callFun');
    const awards = () =>
      shown.mock.calls.filter(([method]) => String(method) === 'onUpdateData').map(([, map]) => map);
    imChannel.HandleMsg('respImChargeMessage', delivery);
    await pass(2100);
    expect(awards()).toEqual([]);
    connect.emit(Processid.tool, ToolProtocol.XYID.kRespNewPlayerPropsData, { yb: 0, charm: 0 });
    connect.emit(Processid.tool, ToolProtocol.XYID.kRespNewPlayerGameData, {});
    await pass(2100);
    expect(awards()).toEqual([{ gold: 520, 120346: 1 }]);
  });

  it('brings the VIP level that a purchase has earned', async () => {
    await startLobby();
    vi.mocked(lobbyAwardController.onReqLobbyAward).mockClear();
    imChannel.HandleMsg('respImChargeMessage', { private_order_no: 'x2' });
    await pass(2100);
    const { calls } = vi.mocked(lobbyAwardController.onReqLobbyAward).mock;
    expect(calls.map(call => call.slice(0, 2))).toContainEqual([{ reqType: 'getInfo' }, 7760]);
  });

  it('reaches the marquee of every lobby, also when the link was ready before', async () => {
    vi.spyOn(ImManager.getInstance('im'), 'getIsConnect').mockReturnValue(true);
    for (let logins = 0; logins < 2; logins++) {
      runHorseController.stopAllTimer();
      await startLobby();
      expect(runHorseController.getHadInit()).toBe(true);
    }
    runHorseController.stopAllTimer();
  });

  it('invites to the prize match once a day, and counts only what was seen', async () => {
    const shown = vi.spyOn(pfbm, 'callFun');
    const invitations = () => shown.mock.calls.filter(([method]) => String(method) === 'showMsg').length;
    HallData.setGameListConfig([{ gameid: 42038 }]);
    enterScene('42038');
    onBigMatchIMMessage();
    expect(invitations()).toBe(0);
    openLobby();
    onBigMatchIMMessage();
    onBigMatchIMMessage();
    expect(invitations()).toBe(1);
  });
});

it('warns a player who has asked for the end of his account', async () => {
  await startLobby();
  lobbyAwardController.HandleMsg('respLogoutStatus', { status: 0 });
  await pass(50);
  expect(textIn('messageBox2')).toBeUndefined();
  lobbyAwardController.HandleMsg('respLogoutStatus', { status: 1 });
  await pass(50);
  expect(textIn('messageBox2')).toContain('15天冻结期满将注销此账号');
  expect(getSceneName()).toBe('hall');
  await tap(ui('messageBox2').find('btnOK')!);
});

it('keeps the profile button of the mini-game host off every page, and takes it along', async () => {
  const game = new MiniGame();
  const { buttons } = game;
  const device = { ...host };
  const { PLATFORM } = pcFrame;
  setHost({ isBrowser: false, isMiniGame: true, isMobile: true });
  pcFrame.PLATFORM = Platform.WECHAT;
  onTestFinished(() => {
    Object.assign(pcFrame, { PLATFORM });
    setHost(device);
    delete weChatPage.wx;
  });
  weChatManager.getInstance().initVKRSDK();
  await startLobby('loading', HallScene);
  const seen: boolean[] = [];
  const look = async () => {
    await pass(100);
    seen.push(buttons.some(({ isThere }) => isThere));
  };
  const enter = () => {
    const panel = TopPanel({ view: HallTopPanel, isCollection: true }).build();
    canvas().addChild(panel);
    return panel;
  };
  const panel = enter();
  await look();
  panel.destroy();
  await look();
  // Whoever has refused opens his own profile with the next tap.
  game.willGrant = false;
  const next = enter();
  await look();
  buttons.at(-1)!.tap();
  await look();
  next.destroy();
  await look();
  // A page may be open before the button is made.
  enter();
  showMessage('正在维护');
  await look();
  ui('messageBox1').find('btnOK')!.getComponent(Button)!.click();
  await look();
  enterScene('42038');
  await look();
  expect(seen).toEqual([true, false, true, false, false, false, true, false]);
});
