/*
 * Checks the build questions, the answers about the host and the version comparison under
 * different platforms, channels and editions. These all read shared mutable objects, so each case
 * first sets the platform or configuration it needs, through run or directly, and afterEach puts
 * the saved values back to keep cases independent.
 */
import { afterEach, describe, expect, it, vi } from 'vitest';
import { hostBridges } from '../bridges/hostBridges';
import { GameConfig } from '../config/gameConfig';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import * as builds from './builds';
import * as info from './hostInfo';
import { checkVersion } from './version';

const config = { ...GameConfig };
/**
 * A shallow copy: it brings back a replaced native object, but not a function changed inside that
 * object.
 */
const bridges = { ...hostBridges };

afterEach(() => {
  const { channeltype, baotileixing, version } = config;
  Object.assign(GameConfig, { channeltype, baotileixing, version });
  Object.assign(hostBridges, bridges);
  Reflect.deleteProperty(pcFrame, 'PLATFORM');
});

/**
 * The defaults are an official channel and edition 1, so a case that cares only about the platform
 * can leave them out.
 */
const run = (platform: Platform, channeltype = 10002, baotileixing = 1) => {
  pcFrame.PLATFORM = platform;
  Object.assign(GameConfig, { channeltype, baotileixing });
};

describe('where the client runs', () => {
  const { isIOSMode, isAndroidMode, isWeChatMode, isAndroidGW, isPlatFormGW } = builds;
  const tests = { isIOSMode, isAndroidMode, isWeChatMode, isAndroidGW, isPlatFormGW };
  it.each([
    ['WEB', 10002, 'isAndroidMode isAndroidGW isPlatFormGW'],
    ['WEB', 60001, 'isAndroidMode'],
    ['WECHAT', 1003, 'isAndroidMode isWeChatMode isAndroidGW isPlatFormGW'],
    ['IOS_MOBILE', 20019, 'isIOSMode isWeChatMode isPlatFormGW'],
    ['CEF', 60001, 'isPlatFormGW'],
  ] as const)('on %s from channel %i: %s', (platform, channel, names) => {
    run(Platform[platform], channel);
    // Names are joined in the order of the keys in tests, so the expected texts must list them in
    // that order too.
    expect(
      Object.entries(tests)
        .filter(([, test]) => test())
        .map(([name]) => name)
        .join(' '),
    ).toBe(names);
  });

  it.each([
    [60001, 1, 'OPPO_DVSK'],
    [10002, 4, '_VQSK'],
    [10019, 9, 'ANDROID_GAME_WECHAT_'],
  ])('channel %i and edition %i are %s', (channel, edition, name) => {
    run(Platform.ANDROID_MOBILE, channel, edition);
    expect(builds.getUniqueName()).toBe(name);
  });
});

describe('the host', () => {
  // A function, because the questions must be asked after run and the bridges are set up.
  const answers = () => [
    info.getPackageVersion(),
    info.getPhoneType(),
    info.getPhoneVersion(),
    info.getPackageName(),
  ];
  const others = 'com.dururodir.client';

  it.each([
    ['ANDROID_MOBILE', 10002, ['getVersionName', 'getSystemModel', 'getSystemVersion', 'getAppName']],
    ['IOS_MOBILE', 200015, ['getBundleVersion', 'getPhoneType', 'getPhoneVersion', others]],
    ['WEB', 10002, ['1.0.35', '', '', others]],
    ['WECHAT', 10002, ['1.1.14', '', '', others]],
  ] as const)('on %s tells of itself', (platform, channel, expected) => {
    run(Platform[platform], channel);
    // Both bridges answer with the name they were called by, so the expected list shows which host
    // function each question reaches. On the web and in WeChat the versions come from GameConfig
    // instead.
    hostBridges.activity = method => method;
    hostBridges.native = { isSupportFunction: () => true, thirdSdkInvoke: name => name };
    expect(answers()).toEqual(expected);
  });

  it('may fail', () => {
    run(Platform.IOS_MOBILE);
    hostBridges.native.thirdSdkInvoke = () => {
      throw new Error('no such function');
    };
    // The package name survives because iOS gets a constant and does not ask the bridge.
    expect(answers()).toEqual(['', '', '', others]);
    // Needed by hand, since afterEach restores only the native object itself and the throwing
    // function would stay in it.
    hostBridges.native.thirdSdkInvoke = () => undefined;
  });

  // Without support the bridge must not be called at all. On the web the copy goes through the
  // page, so even a supporting bridge stays untouched.
  it.each([
    ['IOS_MOBILE', true, [['sysfunc_copy_clipboard', 'text']]],
    ['ANDROID_MOBILE', false, []],
    ['WEB', true, []],
  ] as const)('on %s with support %s copies a text by %j', (platform, supported, calls) => {
    run(Platform[platform]);
    const thirdSdkInvoke = vi.fn();
    hostBridges.native = { isSupportFunction: () => supported, thirdSdkInvoke };
    info.copyToClipboard('text');
    expect(thirdSdkInvoke.mock.calls).toEqual(calls);
  });
});

it.each([
  ['1.0.35', '1.0.35', false],
  ['1.0.35', '1.0.34', true],
  ['1.0.101', '1.1.0', true],
  ['5.10.0', '5.9.25', true],
  ['', '1.0.0', false],
  ['1.0.0', '', false],
])('version %s is above %s: %s', (own, other, above) => {
  // The first differing part does not settle the answer: 1.0.101 counts as above 1.1.0. An empty
  // version on either side gives false.
  GameConfig.version = own;
  expect(checkVersion(other)).toBe(above);
});
