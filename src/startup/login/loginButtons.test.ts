import { beforeEach, describe, expect, it, vi } from 'vitest';
import { localStore, setHost } from '#engine';
import { pass } from '#engine/testing';
import { analyticsController } from '#framework/analytics/analyticsController';
import { GameConfig, Platform } from '#framework/config/index';
import { pcFrame } from '#framework/pcFrame';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { LoginData, LoginType, THIRD_LOGIN_TYPE, UserType } from '#session/login/index';
import { around, loginView, openLogin, panel, tap, texts, tick, useLoginScene } from './login.fixture';

useLoginScene();

/** What the phone answers, by function. */
let phone: Record<string, string>;
let calls: string[];
beforeEach(() => {
  phone = {};
  calls = [];
  vi.spyOn(thirdSdkManager.getInstance(), 'thirdSdkInvoke').mockImplementation(name => {
    calls.push(name);
    return phone[name];
  });
  return () => setHost({ isBrowser: false });
});

/** The login buttons that can be seen. */
const buttons = () =>
  texts().filter(text => text.includes('登录') && !text.includes('《') && text !== '上次登录');

it.each([
  ['the official channel on the web', 10002001, Platform.WEB, {}, ['游客登录', '账号登录']],
  ["the official channel in a host app's web view", 10002001, Platform.WEB_WV, {}, ['游客登录', '账号登录']],
  [
    'the official channel on a phone',
    10002001,
    Platform.ANDROID_MOBILE,
    {},
    ['游客登录', '微信登录', '账号登录'],
  ],
  ['a store', 10035001, Platform.ANDROID_MOBILE, {}, ['登录游戏']],
  ['a channel without a panel of its own', 7007001, Platform.WEB, {}, ['游客登录', '账号登录']],
  ['the mini-game host', 10019001, Platform.WECHAT, {}, ['游客登录', '账号登录']],
  [
    'an iPhone without a SIM card',
    200015001,
    Platform.IOS_MOBILE,
    { getHasSimCard: 'false', getPhoneVersion: '15.8', canOpenUrl: 'true' },
    ['游客登录', '微信登录', '苹果登录', '账号登录'],
  ],
  [
    'a newer one',
    200015001,
    Platform.IOS_MOBILE,
    { getHasSimCard: 'false', getPhoneVersion: '16.0' },
    ['一键登录', '苹果登录', '账号登录', '游客登录'],
  ],
  [
    'an iPhone with a SIM card and WeChat',
    200015001,
    Platform.IOS_MOBILE,
    { getHasSimCard: 'true', canOpenUrl: 'true' },
    ['一键登录', '微信登录', '苹果登录', '账号登录', '游客登录'],
  ],
])('%s', async (_, channelid, platform, answers, shown) => {
  around.settings = { mode: 2, channelid };
  pcFrame.PLATFORM = platform;
  phone = answers;
  await openLogin();
  if (texts().includes('同意')) {
    await tap('btnOk');
    await openLogin();
  }
  expect(buttons()).toEqual(shown);
});

it('lets nobody in without the tick, and says why', async () => {
  await openLogin();
  await tap('游客登录');
  expect([around.logins, texts()]).toEqual([[], expect.arrayContaining([expect.stringMatching('请先勾选')])]);
  expect(loginView().tipAniNode.active).toBe(true);
  await tick();
  await pass(3600);
  expect([loginView().tipAniNode.active, loginView().bgTipsNode.opacity]).toEqual([false, 0]);
  await tap('游客登录');
  const [type, account, , userType] = around.logins[0];
  expect([type, account, userType]).toEqual([LoginType.account, { account: '', psw: '' }, UserType.identify]);
});

it('logs a guest in with the id that the device keeps, which may be that of another tab', async () => {
  setHost({ isBrowser: true });
  await openLogin();
  localStore.setItem('LOCAL_UUID_RANDOM_KESTREL', 'made by the other tab');
  await tick();
  await tap('游客登录');
  expect(analyticsController.deviceID).toBe('made by the other tab');
});

describe('on a phone', () => {
  it.each([
    ['微信登录', 'WXLogin', THIRD_LOGIN_TYPE.weiXin, true],
    ['苹果登录', 'apple_login', THIRD_LOGIN_TYPE.apple, true],
    ['一键登录', 'yidonglogin_login', THIRD_LOGIN_TYPE.mobile, false],
  ])('"%s" asks the phone, and is remembered at once', async (button, name, kind, waits) => {
    around.settings = { mode: 2, channelid: 10001 };
    pcFrame.PLATFORM = Platform.IOS_MOBILE;
    phone = { canOpenUrl: 'true' };
    await openLogin();
    await tick();
    calls.length = 0;
    await tap(button);
    expect([calls, LoginData.getLastThirdLoginType()]).toEqual([[name], String(kind)]);
    expect(texts().includes('正在登录中...')).toBe(waits);
  });

  it('a login that is never answered ends with a word', async () => {
    around.settings = { mode: 2, channelid: 10001 };
    pcFrame.PLATFORM = Platform.IOS_MOBILE;
    await openLogin();
    await tick();
    await tap('苹果登录');
    await pass(29_000);
    expect(texts()).toContain('正在登录中...');
    await pass(1000);
    expect(texts()).toContain('登录超时，请稍后重试');
    expect(texts()).not.toContain('正在登录中...');
  });
});

it("opens the account dialog in a browser that has no store's login, with nothing in front of it", async () => {
  around.settings = { mode: 2, channelid: 10035001 };
  setHost({ isBrowser: true });
  await openLogin();
  await tick();
  await tap('登录游戏');
  expect([texts().at(-1), calls]).toEqual(['登录', expect.not.arrayContaining(['login'])]);
});

it.each([
  [UserType.userid, null, 'ZW_LastLogin_Userid'],
  [UserType.identify, null, 'ZW_LastLogin_Identify'],
  [UserType.vkr, THIRD_LOGIN_TYPE.weiXin, 'ZW_LastLogin_WeiXin'],
  [UserType.vkr, THIRD_LOGIN_TYPE.apple, undefined],
])('marks the last login of type %i and kind %j with %s alone', async (type, kind, mark) => {
  GameConfig.value = 2;
  LoginData.setLastLoginInfo(UserType.identify);
  await openLogin();
  LoginData.setLastLoginInfo(type);
  if (kind !== null) LoginData.setLastThirdLoginType(kind);
  loginView().tryInitLoginBtnUI();
  await pass(100);
  const shown: string[] = [];
  panel()?.walk(({ name, active }) => {
    if (active && name.startsWith('ZW_')) shown.push(name);
  });
  expect(shown).toEqual(mark ? [mark] : []);
});
