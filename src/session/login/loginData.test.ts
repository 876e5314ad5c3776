import { afterEach, beforeEach, describe, expect, it } from 'vitest';
import { credentials, localStore, pageStore } from '#engine';
import { ChannelListID } from '#framework/config/channel';
import { GameConfig } from '#framework/config/gameConfig';
import { GlobalData } from '#framework/config/globalData';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { TextEncoderGBK } from '#framework/text/gbk';
import { UserData } from '../userData';
import { UserType } from './codes';
import { LoginData, THIRD_LOGIN_TYPE } from './loginData';

const { channeltype } = GameConfig;
const session = Uint8Array.of(1, 2, 255);
const ext = (account: object) => Uint8Array.from(TextEncoderGBK(JSON.stringify(account)));

beforeEach(() => {
  localStore.clear();
  pageStore.clear();
  for (const name of ['lastPsw1', 'lastSessionId1']) credentials.removeItem(name);
  GameConfig.value = 1;
  pcFrame.PLATFORM = Platform.WEB;
});
afterEach(() => {
  GameConfig.channeltype = channeltype;
});

describe('the last login', () => {
  it('is none at first', () => {
    expect(LoginData.getLastLoginInfo()).toEqual({
      type: null,
      account: '',
      psw: '',
      sessionid: '',
      numid: 0,
    });
  });

  it('keeps the account while the player comes in by other ways', () => {
    LoginData.setLastLoginInfo(UserType.userid, '阿明', 'geheim', session, 77);
    const account = { account: '阿明', psw: 'geheim' };
    LoginData.setLastLoginInfo(UserType.identify, '', '', [3], 78);
    expect(LoginData.getLastLoginInfo()).toEqual({ type: '5', ...account, sessionid: '[3]', numid: '78' });
    LoginData.setLastLoginInfo(UserType.session, undefined, undefined, [4], 79);
    expect(LoginData.getLastLoginInfo()).toEqual({ type: '5', ...account, sessionid: '[4]', numid: '79' });
    // A WeChat login that has only begun knows no session yet.
    LoginData.setLastLoginInfo(UserType.vkr);
    expect(LoginData.getLastLoginInfo()).toEqual({ type: '6', ...account, sessionid: '[4]', numid: '79' });
  });

  it.each([
    [ChannelListID.ANDROID_NORMAL, '[1,2,255]', [1, 2, 255]],
    [ChannelListID.ANDROID_GAME_WECHAT, '1,2,255', []],
  ])('on channel %i has its session as %s, also after a new password', (channel, text, bytes) => {
    GameConfig.channeltype = channel;
    LoginData.setLastLoginInfo(UserType.userid, 'a', 'old', session, 77);
    const { type, account, sessionid, numid } = LoginData.getLastLoginInfo();
    LoginData.setLastLoginInfo(type, account, 'new', sessionid, numid);
    expect(LoginData.getLastLoginInfo()).toMatchObject({ psw: 'new', sessionid: text });
    expect([...LoginData.stringToUint8Array(text)]).toEqual(bytes);
  });
});

describe('with several pages open', () => {
  const openPages = (count: number) => localStore.setItem('PAGES_COUNT', String(count));
  const player = (psw: string) => LoginData.setLastLoginInfo(UserType.userid, psw, psw, session, 77);

  it('each has a login of its own, and a new one has none', () => {
    player('other page');
    pageStore.clear();
    openPages(2);
    expect(LoginData.getLastLoginInfo()).toMatchObject({ type: null, account: '', psw: '', sessionid: '' });
    openPages(1);
    expect(LoginData.getLastLoginInfo()).toMatchObject({ account: 'other page', psw: 'other page' });

    openPages(2);
    player('this page 密\ud800');
    // Another page has logged in since.
    credentials.setItem('lastPsw1', 'other page');
    expect(LoginData.getLastLoginInfo()).toMatchObject({ psw: 'this page 密\ud800', sessionid: '[1,2,255]' });
  });

  it('no password or session lies in the clear', () => {
    player('geheim');
    const name = 'lastPsw1';
    expect([pageStore.getItem(name)?.includes('geheim'), localStore.getItem(name)]).toEqual([false, null]);
    pageStore.setItem(name, pageStore.getItem('lastSessionId1')!);
    openPages(2);
    expect(LoginData.getLastLoginInfo()).toMatchObject({ psw: '', sessionid: '[1,2,255]' });
  });

  it('an app has only one login all the same', () => {
    pcFrame.PLATFORM = Platform.ANDROID_MOBILE;
    openPages(2);
    player('geheim');
    expect(pageStore.getItem('lastAccount1')).toBeNull();
    expect(LoginData.getLastLoginInfo().psw).toBe('geheim');
  });
});

it('keeps what the gateway tells of each player, protected', () => {
  const account = ext({ sdheadurl: 'https:\\/\\/head\\/1', pwd: '密码' });
  UserData.aiHeadUrl = undefined;
  LoginData.setLoginExtInfo(77, account);
  expect(UserData.aiHeadUrl).toBe('https://head/1');
  expect(JSON.parse(LoginData.getLoginExtInfoString(77)).pwd).toBe('密码');
  expect([...LoginData.stringToUint8Array(LoginData.getLoginExtInfo(77)!)]).toEqual([...account]);

  LoginData.setLoginExtInfo(78, new Uint8Array());
  LoginData.setLoginExtInfo(79, Uint8Array.from(TextEncoderGBK('no JSON')));
  expect([LoginData.getLoginExtInfo(78), LoginData.getLoginExtInfoString(79)]).toEqual(['', 'no JSON']);
  expect([LoginData.getLoginExtInfo(), LoginData.getLoginExtInfoString(80)]).toEqual([undefined, '']);

  LoginData.setSessionLoginInfo('阿明', account);
  expect(credentials.getItem('sessionSkExt1')).toBe(LoginData.getLoginExtInfo(77));
  expect(localStore.getItem('sessionSkExt1')).toBeNull();
});

it('knows the first entry of a run, and the button used last', () => {
  expect([LoginData.isFirstLogin(), LoginData.isFirstAutoLogin()]).toEqual([true, true]);
  LoginData.setFirstAutoLogin();
  LoginData.setFirstLogin();
  expect([LoginData.isFirstLogin(), LoginData.isFirstAutoLogin(), GlobalData.firstInit]).toEqual([
    false,
    false,
    false,
  ]);
  expect(LoginData.getLastThirdLoginType()).toBe('');
  LoginData.setLastThirdLoginType(THIRD_LOGIN_TYPE.mobile);
  expect(LoginData.getLastThirdLoginType()).toBe('0');
});
