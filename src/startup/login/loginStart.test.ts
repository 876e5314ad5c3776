import { beforeEach, describe, expect, it, vi } from 'vitest';
import { host, localStore } from '#engine';
import { pass } from '#engine/testing';
import { ChannelListID, GameConfig, Platform } from '#framework/config/index';
import { pcFrame } from '#framework/pcFrame';
import { saveLocalDataByNumid } from '#framework/util/playerRecords';
import { connect } from '#net/connection/Connect';
import { webSockets } from '#net/connection/linkSocket';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { silentSocket } from '#session/links/standInLink.fixture';
import { LoginData, LoginManager, LoginType, UserData, UserType } from '#session/login/index';
import { IS_REAL_NAME } from '#session/realName/realNameModule';
import { LoadingUI_DVSK } from './loadingUI_DVSK';
import { around, loginView, openLogin, panel, tap, texts, tick, useLoginScene } from './login.fixture';

useLoginScene();

const base = ['nodeModules', 'resources', 'loadingUI', 'loadingUI_DVSK'];

it('loads the lobby behind the bar, past what is missing, and then shows the buttons', async () => {
  around.missing = ['commonSkin'];
  const bar = vi.spyOn(LoadingUI_DVSK.prototype, 'updateLocalProgress');
  await openLogin();
  expect(around.bundles).toEqual([...base, 'hall', 'hall_DVSK']);
  const steps = bar.mock.calls.map(([part]) => Math.round(part * 140) / 10);
  // Three bundles and eleven folders, of which the first and the fourth have a picture.
  expect(steps).toEqual([0, 1, 2, 3, 3.5, 4, 5, 6, 6.5, 7, 8, 9, 10, 11, 12, 13, 14]);
  expect(texts()).toEqual(expect.arrayContaining(['游客登录', '账号登录', '我已阅读并同意']));
  expect([loginView().checkToggle.isChecked, around.logins]).toEqual([false, []]);
});

it('shows the buttons at once when the player comes back in the same run', async () => {
  await openLogin();
  around.bundles.length = 0;
  LoginData.setLastLoginInfo(UserType.identify, '', '', [1, 2], 77);
  await openLogin(300);
  expect([panel()?.name, around.bundles, around.logins]).toEqual(['LoginBtn_Android_Normal', [], []]);
});

describe('with a stored session', () => {
  beforeEach(() => {
    GameConfig.value = 2;
    LoginData.setLastLoginInfo(UserType.userid, '老王', 'x', [1, 250, 3], 77);
  });

  it('logs in by itself, and shows the buttons when that takes long', async () => {
    await openLogin();
    const [type, , , userType] = around.logins[0];
    expect([type, userType]).toEqual([LoginType.session, UserType.session]);
    expect([...Array.from(UserData.sessionId!), UserData.userId]).toEqual([1, 250, 3, '老王']);
    expect(panel()).toBeUndefined();
    await pass(2000);
    expect([panel()?.name, around.logins.length]).toEqual(['LoginBtn_Android_Normal', 1]);
  });

  it.each(['账号登录', '微信登录'])('makes way for a player who chooses %s', async button => {
    vi.mocked(LoginManager.getInstance().login).mockRestore();
    webSockets.open = silentSocket;
    connect.socket = undefined;
    pcFrame.PLATFORM = Platform.ANDROID_MOBILE;
    await openLogin(3000);
    await tick();
    expect(connect.socket).toBeDefined();
    await tap(button);
    expect(connect.socket).toBeUndefined();
  });

  it("stays a partner's login", async () => {
    LoginData.setLastLoginInfo(UserType.vkr);
    await openLogin();
    expect(UserData.lastLoginType).toBe(UserType.vkr);
  });

  it('knows its account also when another page is open by now', async () => {
    await openLogin();
    localStore.setItem('PAGES_COUNT', '2');
    expect(LoginData.getLastLoginInfo()).toMatchObject({ account: '老王', psw: 'x', numid: '77' });
  });

  it.each([
    ['the login fails to start', () => vi.spyOn(UserData, 'setData').mockImplementation(() => fail())],
    ['the real-name form keeps the player out', () => saveLocalDataByNumid(77, IS_REAL_NAME, false)],
    ['the channel does not do it', () => (around.settings = { mode: 2, channelid: 10035001 })],
  ])('shows the buttons when %s', async (_, prepare) => {
    prepare();
    await openLogin();
    expect([around.logins, panel()?.name]).toEqual([[], expect.stringMatching('LoginBtn')]);
  });
});

const fail = (): never => {
  throw new Error('no session');
};

it('asks a player of the App Store for his consent before it reads anything about the phone', async () => {
  around.settings = { mode: 2, channelid: 200015001 };
  pcFrame.PLATFORM = Platform.IOS_MOBILE;
  const invoke = vi.spyOn(thirdSdkManager.getInstance(), 'thirdSdkInvoke');
  await openLogin();
  expect(GameConfig).toMatchObject({ baotileixing: 1, channeltype: ChannelListID.IOS_APPSTORE });
  expect([invoke.mock.calls, texts()]).toEqual([[], expect.arrayContaining(['同意'])]);
  await tap('btnOk');
  await pass(1000);
  expect(invoke.mock.calls.map(([name]) => name)).toEqual(
    expect.arrayContaining(['sdk_init', 'getDeviceID']),
  );
  expect(loginView().checkToggle.node.activeInHierarchy).toBe(true);
});

it.each(['no JSON', { mode: 2 }])(
  'stops at the package settings %j, and can be started anew',
  async settings => {
    around.settings = settings;
    const restart = vi.spyOn(host, 'restart').mockImplementation(() => {});
    await openLogin();
    expect(around.bundles).toEqual(base);
    await tap('重试');
    expect(restart).toHaveBeenCalledOnce();
  },
);

it.each([
  ['', 2],
  ['0', 0],
  ['1', 1],
  ['3', 2],
  ['02', 2],
])('with the chosen server set "%s" it uses set %i', async (chosen, set) => {
  localStore.setItem('hotChooseLayer_Mode', chosen);
  await openLogin(300);
  expect(GameConfig.value).toBe(set);
});
