import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { sceneMemory } from '#framework/bundles/sceneMemory';
import { ChannelListID } from '#framework/config/channel';
import { BaoTiLeiXingID } from '#framework/config/edition';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import * as boxes from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyGameListController as list } from '#lobby/base/gameList/lobbyGameListController';
import { type CheckCallback, CheckCode, type UpdateCallback } from '#platform/update/checkCode';
import { UpdateManager } from '#platform/update/index';
import { lobbyGameUpdateController as update } from './lobbyGameUpdateController';

const { channeltype, baotileixing } = GameConfig;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  Object.assign(GameConfig, { channeltype, baotileixing });
  Reflect.deleteProperty(pcFrame, 'PLATFORM');
  HallData.setTreeList({});
});

describe('the games of the lobby', () => {
  const shown = (gameList: unknown) => {
    list.initLobbyGameList(gameList);
    return HallData.getGameListConfig().map(({ gameid }) => gameid);
  };
  const all = [
    42038, 42061, 42059, 42228, 42092, 42083, 42205, 42208, 42210, 42225, 42070, 99001, 20096, 42211,
  ];
  const { ANDROID_NORMAL, ANDROID_XIAOMI, ANDROID_HUAWEI, ANDROID_OPPO, ANDROID_GAME_WECHAT, IOS_APPSTORE } =
    ChannelListID;
  const { TROV, TPMJ } = BaoTiLeiXingID;
  const { ANDROID_MOBILE, IOS_MOBILE } = Platform;
  const cards = [42038, 42061, 42059, 42228];

  // No version is approved, so every channel but the official one is in review.
  it.each([
    [ANDROID_NORMAL, TROV, ANDROID_MOBILE, all.slice(0, 12)],
    [ANDROID_XIAOMI, TROV, ANDROID_MOBILE, [...cards, 42205]],
    [ANDROID_XIAOMI, TPMJ, ANDROID_MOBILE, [42092, 42208]],
    [ANDROID_HUAWEI, TROV, ANDROID_MOBILE, all.slice(0, 11)],
    [ANDROID_OPPO, TROV, ANDROID_MOBILE, all.slice(0, 10)],
    [ANDROID_GAME_WECHAT, TPMJ, Platform.WECHAT, [...cards, 42092, 42083]],
    [IOS_APPSTORE, TROV, IOS_MOBILE, [...cards, 42092]],
  ])('on channel %i in edition %i, platform %i', (channel, edition, platform, games) => {
    Object.assign(GameConfig, { channeltype: channel, baotileixing: edition });
    pcFrame.PLATFORM = platform;
    expect(shown(all)).toEqual(games);
  });

  it('come once each, in the order of the server, and all at once', () => {
    const heard: unknown[][] = [];
    list.init();
    list.onHandleMsg((...message) => heard.push(message));
    expect(shown([42061, 20096, '42038', 42038, 42092])).toEqual([42061, 42038, 42092]);
    expect(heard).toEqual([['respGameList', HallData.getGameListConfig()]]);
    expect(list.getIsLiveGameid('42038')).toBe(true);
    expect([shown({}), shown(undefined), heard.length]).toEqual([[], [], 3]);
  });

  it('can be completed later', () => {
    shown([42038, 42061, 42092]);
    HallData.setGameListConfig(HallData.getGameListConfig().filter(({ gameid }) => gameid !== 42061));
    for (const id of [42061, 42083]) list.addGameInList(id);
    expect(HallData.getGameListConfig().map(({ gameid }) => gameid)).toEqual([42038, 42061, 42092]);
    const copy = [...HallData.getGameListConfig()];
    list.deleteGameInList(copy, '42061');
    expect(copy.map(({ gameid }) => gameid)).toEqual([42038, 42092]);
  });
});

describe('before the rooms of a game', () => {
  let heard: unknown[][];
  let answers: unknown[][];
  let told: string[];
  let report: CheckCallback;
  let progress: UpdateCallback;
  const manager = UpdateManager.getInstance();
  const check = (id = 42038) => update.checkUpdate(id, (...answer) => answers.push(answer));
  const download = (code: number, bytes = 0, isDecompressing = false) =>
    progress(code, '', { code: 5 }, bytes, 0, isDecompressing);

  beforeEach(() => {
    [heard, answers, told] = [[], [], []];
    sceneMemory.alreadyEnterRommListName = {};
    vi.spyOn(boxes, 'showMessage').mockImplementation(text => void told.push(text!));
    vi.spyOn(manager, 'isSupportUpdate').mockReturnValue(true);
    vi.spyOn(manager, 'start').mockImplementation((_id, _options, onCheck, onProgress) => {
      report = onCheck!;
      progress = onProgress!;
    });
    update.init();
    update.onHandleMsg((...message) => heard.push(message));
  });

  it('fetches what is new, once a run', () => {
    check();
    check();
    expect(manager.start).toHaveBeenCalledOnce();
    report(CheckCode.startToUpdata);
    report(CheckCode.needUpdate);
    download(5, 0.4);
    download(5, 0.6, true);
    download(8);
    expect(answers).toEqual([[true], [false]]);
    expect(heard).toEqual([
      ['initProgressUI', 42038],
      ['initProgressUI', 42038],
      ['updateProgressUI', 42038, 40],
      ['updateProgressUI', 42038, 60, true],
    ]);
    check();
    expect([answers.length, heard.length]).toEqual([3, 4]);
  });

  it.each([
    [CheckCode.success, [[false]], 1, []],
    [CheckCode.fail, [[false]], 2, []],
    [CheckCode.downloadFail, [[false, true, 8]], 2, []],
    [CheckCode.noHaveRemoteManifestFile, [], 2, ['网络波动，请重新再试~']],
  ])('after code %i the answer is %j, and %i checks are made for two taps', (code, answer, checks, texts) => {
    check();
    report(code);
    expect([answers, told]).toEqual([answer, texts]);
    const isClosed = heard.some(([message]) => message === 'closeProgressUI');
    expect(isClosed).toBe(code === CheckCode.downloadFail || code === CheckCode.noHaveRemoteManifestFile);
    check();
    expect(manager.start).toHaveBeenCalledTimes(checks);
  });

  it('waits for other downloads, but not for ever for an answer', () => {
    const isUpdating = vi.spyOn(manager, 'isUpdating').mockReturnValue(true);
    check();
    expect([told, answers]).toEqual([['当前有游戏在下载中，请稍后再试~'], []]);
    isUpdating.mockReturnValue(false);
    check();
    vi.advanceTimersByTime(29_000);
    check(42061);
    expect(manager.start).toHaveBeenCalledOnce();
    vi.advanceTimersByTime(1000);
    expect(heard.at(-1)).toEqual(['closeProgressUI', 42038]);
    check(42061);
    expect(manager.start).toHaveBeenCalledTimes(2);
  });
});
