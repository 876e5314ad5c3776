import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { host } from '#engine';
import { shellPage } from '#framework/bridges/shell';
import { BaoTiLeiXingID, GameConfig, Platform } from '#framework/config/index';
import { pcFrame } from '#framework/pcFrame';
import { Util } from '#framework/util';
import {
  LoginData,
  LoginManager,
  LoginType,
  NO_ANSWER,
  THIRD_LOGIN_TYPE,
  UserType,
} from '#session/login/index';
import { DesktopShell } from '../../../practice/hosts/desktopShell';
import { CONSENT_KEY } from '../consent/loginTipsLayer';
import { answer, around, loginView, openLogin, tap, texts, tick, useLoginScene } from './login.fixture';

useLoginScene();
beforeEach(() => {
  Object.assign(GameConfig, { skinId: BaoTiLeiXingID.TROV, value: 2 });
  around.settings = { mode: 2, channelid: 10002002 };
});

it.each([
  [UserType.userid, THIRD_LOGIN_TYPE.apple, '账号登录'],
  [UserType.identify, THIRD_LOGIN_TYPE.apple, '游客登录'],
  [UserType.vkr, THIRD_LOGIN_TYPE.apple, '苹果登录'],
  [UserType.vkr, THIRD_LOGIN_TYPE.mobile, '一键登录'],
])('marks the last login of type %i and kind %i on its own button "%s"', async (type, kind, button) => {
  pcFrame.PLATFORM = Platform.IOS_MOBILE;
  around.settings = { mode: 2, channelid: 200015002 };
  Util.saveLocalData(CONSENT_KEY, 1);
  LoginData.setLastLoginInfo(type);
  LoginData.setLastThirdLoginType(kind);
  await openLogin();
  expect(loginView().topBtnBgNode.active).toBe(true);
  expect(texts().filter((_, i, all) => all[i + 1] === '上次登录')).toEqual([button]);
});

it('makes a new mini-game player who got no answer log in to WeChat anew, and tells of a second failure', async () => {
  const noLink = '连接失败，请检查您的网络';
  await openLogin();
  vi.spyOn(host, 'isMiniGame', 'get').mockReturnValue(true);
  LoginManager.getInstance().loginComp = { curLoginType: UserType.identify } as never;
  onTestFinished(() => void (LoginManager.getInstance().loginComp = undefined));
  await tick();
  await tap('游客登录');
  await answer(false, NO_ANSWER, noLink);
  expect(around.logins.at(-1)?.[0]).toBe(LoginType.wxMiniGame);
  expect(texts()).not.toContain(noLink);
  // That login passes no message on.
  await answer(false, NO_ANSWER);
  expect(around.logins).toHaveLength(2);
  expect(texts()).toContain(noLink);
});

it.each([
  ['has typed', UserType.userid],
  ['has come back to', UserType.session],
  ['has as a guest', UserType.identify],
])(
  'tells a mini-game player what is wrong with the account that he %s, and logs him in to no other',
  async (_, type) => {
    await openLogin();
    vi.spyOn(host, 'isMiniGame', 'get').mockReturnValue(true);
    LoginData.setLastLoginInfo(type === UserType.session ? UserType.userid : type);
    LoginManager.getInstance().loginComp = { curLoginType: type } as never;
    onTestFinished(() => void (LoginManager.getInstance().loginComp = undefined));
    await tick();
    await tap('游客登录');
    await answer(false, 4);
    expect([around.logins.length, texts()]).toEqual([
      1,
      expect.arrayContaining(['抱歉！您输入的账号错误或密码不正确！(4)']),
    ]);
  },
);

it("closes the desktop shell's window, or tries again, when its table can't be loaded", async () => {
  pcFrame.PLATFORM = Platform.CEF;
  onTestFinished(() => void delete shellPage.app);
  const shell = new DesktopShell();
  const load = vi.spyOn(Util, 'loadScene').mockReturnValue(true);
  around.missing = ['hall'];
  await openLogin();
  expect([texts().at(-2), load.mock.calls]).toEqual(['游戏加载失败，请检查网络后重试。', []]);
  shell.press('Close');
  expect(shell.messages.at(-1)?.method).toBe('TitleBarClose');
  around.missing = [];
  await tap('重试');
  expect(load).toHaveBeenCalledWith('42210', expect.anything());
});
