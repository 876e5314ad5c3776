/*
 * Runs the plug-in controller against PluginHost, which records the messages meant for the app and
 * emits result codes back. The version handed to start() decides which of the controller's two
 * ways is taken, and whether the host answers by itself or the test emits each answer. The checks
 * look at the recorded messages, at what the tiles were told, and at whether the update manager
 * counts as busy. The controller and the manager are shared by all tests, so each test has to
 * leave them idle.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { muteConsole } from '#engine/console.fixture';
import { pass, useHeadlessEngine } from '#engine/testing';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { openLobby, tap, textIn, ui } from '#lobby/base/boxes/screens.fixture';
import { pluginCodes as codes } from '#platform/plugins/pluginCodes';
import { UpdateManager } from '#platform/update/index';
import { LoginManager, UserData } from '#session/login/index';
import { PluginHost } from '../../../../../practice/hosts/pluginHost';
import messageBoxSpecial from '../../../base/boxes/MessageBoxSpecialScreen';
import { lobbyGameUpdateController } from '../lobbyGameUpdateController';
import { lobbyPluginGameController as plugins } from './lobbyPluginGameController';

useHeadlessEngine();
const GAME = 42070;
/**
 * Read before any test runs, because the tests overwrite both values and afterEach puts these
 * back.
 */
const { version, baotileixing } = GameConfig;
const manager = UpdateManager.getInstance();

let host: PluginHost;
let progress: unknown[][];
let canLogIn: boolean;

beforeEach(() => {
  muteConsole('log', 'warn');
  openLobby({ messageBoxSpecial });
  pcFrame.PLATFORM = Platform.ANDROID_MOBILE;
  GameConfig.baotileixing = BaoTiLeiXingID.TROV;
  host = new PluginHost();
  [progress, canLogIn] = [[], true];
  Object.assign(UserData, { userId: 'player', numId: 77, areaId: 10 });
  // The login answers within the call itself. A result that leads to a start has therefore sent
  // its message by the time emit returns, and tests can check it without waiting.
  vi.spyOn(LoginManager.getInstance(), 'reLogin').mockImplementation((_, answer) => {
    answer?.(canLogIn, 0, '');
    return undefined;
  });
  lobbyGameUpdateController.init();
  lobbyGameUpdateController.onHandleMsg((...message) => progress.push(message));
});
afterEach(() => {
  // A start that is still open would make the controller refuse the next test's one, and its timer
  // would go on running.
  plugins.clearPluginProcess(GAME);
  pfbm.releaseAll();
  Object.assign(GameConfig, { version, baotileixing });
  Reflect.deleteProperty(pcFrame, 'PLATFORM');
  Reflect.deleteProperty(globalThis, 'nativeMessages');
  vi.restoreAllMocks();
});

/** Starts the game with an app of this version. The test gives the host's answers itself unless it lets it work. */
function start(appVersion: string, works = false): void {
  GameConfig.version = appVersion;
  // The replaced send still records each message, but the host no longer reacts to it.
  if (!works)
    vi.spyOn(host, 'send').mockImplementation((name, text) => void host.messages.push({ name, text }));
  plugins.startPluginGame(GAME);
}

const OLD = '5.9.18';
const NEW = '5.9.19';
const asked = () => host.messages.map(({ name }) => name.replace('RePluginSdk_', ''));
const isBusy = () => manager.isUpdating();
/**
 * The installed version stays 1.0.1, so a different last version makes the game outdated.
 */
const status = (last: string) =>
  JSON.stringify({ plugin_current_version: '1.0.1', plugin_last_version: last });

it('installs a game that is missing and starts it, with an older app', async () => {
  start(OLD, true);
  // The first start is still under way, so this one is refused with a message and doesn't disturb
  // it: the list of messages below holds each step once.
  plugins.startPluginGame(GAME);
  await pass(50);
  expect([isBusy(), textIn('messageBox1')]).toEqual([true, '当前已有游戏在下载中，请稍后再试~']);
  await pass(10_000);
  expect(asked()).toEqual(['queryPluginStatus', 'isInstallPlugin', 'installPlugin', 'startApk']);
  // The login data is JSON inside a JSON message, hence the two parses. JSON leaves out keys whose
  // value is undefined, so the list also proves that each of these got a value. It has no _Old
  // keys and no thirdPay.
  expect(Object.keys(JSON.parse(JSON.parse(host.messages.at(-1)!.text).loginJsonStr))).toEqual(
    'uaalType deviceID userID numID areaID sessionID channelID cpsID aliPay wechatPay hostPackageName hostActivity'.split(
      ' ',
    ),
  );
  expect(progress).toContainEqual(['updateProgressUI', GAME, 42]);
  expect([progress.at(-1), isBusy()]).toEqual([['closeProgressUI', GAME], false]);
});

it('lets a newer app do it all, and allows the start', async () => {
  start(NEW, true);
  await pass(10_000);
  // The notices are left out, which leaves the order of opening and allowing.
  expect(asked().filter(name => name !== 'postToTollerquina')).toEqual(['openPlugin', 'allowStartPlugin']);
  expect([progress.at(-1), isBusy()]).toEqual([['closeProgressUI', GAME], false]);
});

describe('with an older app', () => {
  it('starts a game as it is when its update fails', () => {
    start(OLD);
    // 1.0.2 differs from the installed 1.0.1, so the first "installed" leads to an installation.
    // Its failure raises the count to 1 and asks again; the second "installed" sees that count and
    // starts the game without another attempt.
    host.emit(codes.RePluginSdk_queryPluginStatus_available, status('1.0.2'));
    host.emit(codes.RePluginSdk_isInstallPlugin_installed);
    host.emit(codes.RePluginSdk_installPlugin_failure);
    host.emit(codes.RePluginSdk_isInstallPlugin_installed);
    expect(asked()).toEqual([
      'queryPluginStatus',
      'isInstallPlugin',
      'installPlugin',
      'isInstallPlugin',
      'startApk',
    ]);
  });

  it('gives up a game that can’t be installed three times', async () => {
    start(OLD);
    // The first two failures bring the count to 1 and 2 and ask again whether the game is
    // installed. The third reaches the limit of 3 and ends the start.
    for (let i = 0; i < 3; i++) {
      host.emit(codes.RePluginSdk_isInstallPlugin_notInstall);
      host.emit(codes.RePluginSdk_installPlugin_failure);
    }
    await pass(50);
    expect(asked().filter(name => name === 'installPlugin')).toHaveLength(3);
    expect([isBusy(), textIn('messageBox1')]).toEqual([false, '游戏下载失败，请检查您的网络后重试！']);
  });

  it('offers another try after a failed download, which can be declined', async () => {
    start(OLD);
    const box = () => ui('messageBoxSpecial');
    const fail = async () => {
      // Only the part before "|" counts: reason 4 allows another try.
      host.emit(codes.RePluginSdk_installPlugin_downloadFailure, '4|3');
      await pass(50);
    };
    // Not busy while the box is open, although the start isn't over: other games may be downloaded
    // until the player decides.
    await fail();
    expect([textIn('messageBoxSpecial', 'txtContent'), isBusy()]).toEqual([
      '网络异常，请检查网络后重新点击下载',
      false,
    ]);
    // Longer than the 60 seconds of patience. The timer is stopped while the player decides;
    // otherwise the start would be given up before he taps.
    await pass(100_000);
    await tap(box().find('nodeBtn')!.children[0]);
    expect([asked().at(-1), isBusy()]).toEqual(['installPlugin', true]);
    await fail();
    await tap(box().find('btnClose')!);
    expect([progress.at(-1), isBusy()]).toEqual([['closeProgressUI', GAME], false]);
  });

  it('takes the back key for a no to another try', async () => {
    start(OLD);
    host.emit(codes.RePluginSdk_installPlugin_downloadFailure, '4|3');
    await pass(50);
    // Emptied so that the check sees what the back key causes, which has to be exactly one closing
    // message.
    progress.length = 0;
    pfbm.async().hideTopPfb();
    await pass(50);
    expect(progress).toEqual([['closeProgressUI', GAME]]);
  });

  // The empty message of a failed download matches no known reason, so it becomes the general text
  // and ends the start instead of offering another try.
  it.each([
    [codes.RePluginSdk_queryPluginStatus_unAvailable, '', '游戏维护中，您可以体验其他游戏~'],
    [codes.RePluginSdk_queryPluginStatus_failure, '', '游戏状态获取失败，请稍后再试~'],
    [codes.RePluginSdk_installPlugin_downloadFailure, '', '下载失败，请检测您的网络后再试！'],
    [codes.RePluginSdk_installPlugin_success, '', '游戏启动验证失败，请重新登录后再试！'],
  ])('ends after result %s "%s" with "%s"', async (code, message, text) => {
    // Matters for the last row alone, where the game is installed and the login comes next. The
    // other rows end before a login is tried.
    canLogIn = false;
    start(OLD);
    host.emit(code, message);
    await pass(50);
    expect([textIn('messageBox1'), isBusy(), progress.at(-1)]).toEqual([
      text,
      false,
      ['closeProgressUI', GAME],
    ]);
  });
});

// Each result starts the 60 seconds anew. The one after 59 seconds keeps the start alive at 118;
// two seconds later 61 have passed since it, and the start is over.
it.each([OLD, NEW])('gives up when app %s falls silent, and ignores what it says then', async app => {
  start(app);
  await pass(59_000);
  host.emit(codes.RePluginSdk_installPlugin_downloading, '5');
  await pass(59_000);
  expect(isBusy()).toBe(true);
  await pass(2000);
  expect(isBusy()).toBe(false);
  const { length } = progress;
  // No game is being started any more, so this progress must not reach the tiles.
  host.emit(codes.RePluginSdk_installPlugin_downloading, '6');
  expect(progress).toHaveLength(length);
});
