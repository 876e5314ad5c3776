import { beforeEach, describe, expect, it, onTestFinished, vi } from 'vitest';
import { host } from '#engine';
import { page } from '#engine/assets/importChunk';
import { pass } from '#engine/testing';
import { BundleUtil } from '#framework/bundles/bundleUtil';
import { TextEncoderGBK } from '#framework/text/gbk';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { openLobby } from '#lobby/base/boxes/screens.fixture';
import { atEachLogin } from '#session/login/atEachLogin';
import {
  LoginData,
  LoginManager,
  LoginType,
  type RefusedReply,
  UserData,
  UserType,
} from '#session/login/index';
import { upgradeRecord } from '../account/upgradeRecord';
import { answer, around, loginView, openLogin, tap, texts, tick, useLoginScene } from './login.fixture';

useLoginScene();

const refusal = (flag: number, ext: object) =>
  ({ flag, ext: TextEncoderGBK(JSON.stringify(ext)) }) as unknown as RefusedReply;

/** A player who has ticked the box and waits for his login. */
async function logIn(): Promise<void> {
  await tick();
  await tap('游客登录');
}

let scenes: string[];
/** The gateway tells how much gold the player has. */
let tellGold: () => void;
beforeEach(async () => {
  scenes = [];
  vi.spyOn(Util, 'loadScene').mockImplementation(name => !!scenes.push(name));
  vi.spyOn(LoginManager.getInstance(), 'reqCurrencyInfo').mockImplementation((_game, callback) => {
    tellGold = () => callback!({ purse: 5 });
  });
  Object.assign(UserData, { numId: 77, numid: 77, areaId: 10 });
  await openLogin();
});

describe('a refused login', () => {
  it.each([
    [147, '', '登录信息认证失败，请联系客服！(147)', false],
    [999, '', '登录失败999', false],
    [1, '账号已冻结', '账号已冻结', true],
    [1, '', '登录失败1', false],
  ])('with flag %i and the message "%s" tells "%s"', async (flag, message, text, keepsTick) => {
    await logIn();
    expect(texts()).toContain('正在登录中...');
    await answer(false, flag, message);
    expect(texts()).toContain(text);
    expect(texts()).not.toContain('正在登录中...');
    expect(loginView().checkToggle.isChecked).toBe(keepsTick);
  });

  it('is not talked over by the end of its link, but a later link that fails is told of', async () => {
    const noLink = '连接失败，请检查您的网络';
    await logIn();
    await answer(false, 1, '账号已冻结');
    await answer(false, -1, noLink);
    expect(texts()).toContain('账号已冻结');
    await tap('确定');
    await logIn();
    await answer(false, -1, noLink);
    expect(texts()).toContain(noLink);
    expect(texts()).not.toContain('正在登录中...');
  });

  it('is not told of in the lobby, where its box would open when that has loaded at last', async () => {
    const load = pfbm.load.bind(pfbm);
    vi.spyOn(pfbm, 'load').mockImplementation((...ui) => void setTimeout(() => load(...ui), 2000));
    await logIn();
    await answer(false, -1, '连接失败，请检查您的网络');
    openLobby();
    await pass(3000);
    expect(pfbm.isShow('messageBox1')).toBe(false);
  });

  it('with a flag that is no number tells nothing', async () => {
    await logIn();
    const before = texts().filter(text => text !== '正在登录中...');
    await answer(false, '147' as unknown as number, '连接失败，请检查您的网络');
    expect(texts()).toEqual(before);
  });

  it.each([
    [{ usertype: 32 }, '前往微信登录'],
    [{ mobile: '139' }, '前往账号登录'],
    [{ usertype: 0, mobile: '' }, '抱歉！您输入的账号错误或密码不正确！(41)'],
  ])('of an old account with %j leads to "%s"', async (ext, text) => {
    await logIn();
    await answer(false, 41, '', refusal(41, ext));
    expect(texts()).toContain(text);
  });

  it('makes a mini-game player log in to WeChat anew, once', async () => {
    vi.spyOn(host, 'isMiniGame', 'get').mockReturnValue(true);
    await logIn();
    await answer(false, 147);
    expect(around.logins.at(-1)?.[0]).toBe(LoginType.wxMiniGame);
    await answer(false, 147);
    expect([around.logins.length, texts()]).toEqual([
      2,
      expect.arrayContaining(['登录信息认证失败，请联系客服！(147)']),
    ]);
  });
});

describe('an accepted login', () => {
  it('asks for the gold on each new link', async () => {
    await logIn();
    await answer(true);
    // The link is lost with the question, and comes back.
    tellGold = () => {};
    for (const begin of atEachLogin) begin();
    tellGold();
    await pass(100);
    expect(scenes).toEqual(['hall']);
  });

  it('opens the lobby with the answer about the gold, after the pictures of the wallpaper', async () => {
    const folder = 'res/texture/public/SmallLobbyBg';
    Util.saveLocalDataByNumid(77, 'ZW_LOBBY_STROESCENEBG_BIZHI_PATH', folder);
    let loaded = () => {};
    vi.spyOn(BundleUtil, 'loadDir').mockImplementation((...load: unknown[]) => {
      expect(load.slice(0, 3)).toEqual(['hall', folder, 'frame']);
      loaded = load[4] as () => void;
    });
    await logIn();
    await answer(true);
    expect(scenes).toEqual([]);
    tellGold();
    expect(scenes).toEqual([]);
    // That may take longer than any login, and nobody else can log in meanwhile.
    await pass(31_000);
    expect(texts().join()).not.toMatch(/登录超时|游客登录/);
    loaded();
    expect([scenes, UserData.firstLogin]).toEqual([['hall'], true]);
  });

  it('first loads what the start could not, and after some attempts leaves the next to the player', async () => {
    // Loaded all the same, because another bundle shows its pictures.
    BundleUtil.failBundleNames.push('hall');
    around.missing = ['hall'];
    await logIn();
    await answer(true);
    tellGold();
    await pass(7900);
    expect(texts()).not.toContain('重试');
    await pass(200);
    expect(texts()).toContain('大厅加载失败，请检查网络后重试。');
    expect(texts()).not.toContain('正在登录中...');
    around.missing = [];
    await pass(5000);
    expect(scenes).toEqual([]);
    await tap('重试');
    expect(scenes).toEqual(['hall']);
  });

  it('begins a new run of the client when another release has taken the code of the lobby away', async () => {
    const restart = vi.spyOn(host, 'restart').mockReturnValue();
    onTestFinished(() => void (page.isOutdated = false));
    page.isOutdated = true;
    BundleUtil.failBundleNames.push('hall');
    around.missing = ['hall'];
    await logIn();
    await answer(true);
    tellGold();
    await pass(8100);
    await tap('重试');
    expect(restart).toHaveBeenCalledOnce();
  });

  /** By a player whom an older package has handed over. */
  async function logInByDigest(ext: unknown): Promise<void> {
    await logIn();
    UserData.lastLoginType = UserType.sessionMD5;
    const text = typeof ext === 'string' ? ext : JSON.stringify(ext);
    vi.spyOn(LoginData, 'getLoginExtInfoString').mockReturnValue(text);
    await answer(true);
  }

  const newAccount = { userid: '新王', pwd: 'new123', sk_numid: 5 };

  it('shows the new account of an upgraded player before the lobby, and keeps it', async () => {
    upgradeRecord.write(5, { newnumid: 5, addTime: 9, isOldPacketUpdate: true });
    await logInByDigest(newAccount);
    expect(texts()).toEqual(expect.arrayContaining(['新账号：新王', '新密码：new123']));
    await tap('确定');
    tellGold();
    const record = { newnumid: 77, newcustomer: '新王', pwd: 'new123', addTime: 9, isOldPacketUpdate: true };
    expect([upgradeRecord.read(5), upgradeRecord.read(77), scenes]).toEqual([record, record, ['hall']]);
    expect(LoginData.getLastLoginInfo()).toMatchObject({ type: '0', account: '新王', psw: 'new123' });
  });

  it.each(['no JSON', { userid: '新王' }])('opens the lobby in spite of the broken upgrade %j', async ext => {
    await logInByDigest(ext);
    tellGold();
    expect(scenes).toEqual(['hall']);
  });
});
