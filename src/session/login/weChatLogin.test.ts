import { createHash } from 'node:crypto';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Node } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { MEvents } from '#framework/events/moduleEvent';
import { pfbm } from '#framework/ui/pfbm';
import { weChatPage } from '#platform/weChat/runtime';
import { MiniGame } from '../../../practice/hosts/miniGame';
import { type PartnerPlatform, startPartnerPlatform } from '../../../practice/partner/partnerPlatform';
import { UserData } from '../userData';
import { LoginType, UserType, WXAuthType } from './codes';
import { answerOf, until, useGateway } from './gateway.fixture';
import { LoginManager } from './LoginManager';
import { loginBus, ModuleName } from './loginEvents';
import { ServerConfig } from './serverConfig';
import { makeCode } from './weChatCode';
import './weChatMiniGameComp';
import { isInnerIP, returnAddress } from './weChatPages';
import { WechatComp } from './weChatWebComp';

const test = useGateway();
const manager = LoginManager.getInstance();

const codeOf = (login: { data: ArrayLike<number> }) =>
  new TextDecoder().decode(Uint8Array.from(login.data as number[]));

/** The signed text of a code, or nothing when the signature is wrong. */
function signedText(code: string): string | null {
  const [, text, digest] = /^(.*)&([\da-f]{32})$/s.exec(code) ?? [];
  const own = createHash('md5').update(text + ServerConfig.ST_DEV.vkr.clientkey);
  return own.digest('hex') === digest ? text : null;
}

describe('inside the mini-game host', () => {
  /** What the caller gets; nothing stands for the values that a WeChat login leaves out. */
  const login = async () => {
    const answer = await answerOf(done => manager.login(LoginType.wxMiniGame, null, done));
    return answer.filter(value => value !== undefined);
  };
  let game: MiniGame;

  beforeEach(() => {
    game = new MiniGame();
    game.hasGranted = true;
    vi.spyOn(pfbm, 'async').mockReturnThis();
    vi.spyOn(pfbm, 'ui').mockReturnThis();
    vi.spyOn(analyticsController, 'evt').mockImplementation(() => {});
  });
  afterEach(() => {
    delete weChatPage.wx;
  });

  it("logs in with WeChat's code, signed, and shows it to nobody else", async () => {
    expect(await login()).toEqual([true]);
    const [sent] = test.gateway.logins;
    expect(sent.usertype).toBe(UserType.vkr);
    expect(signedText(codeOf(sent))).toBe('V2&1083&7577&40005&10002002&{"session":"practice-code","v":2}');
    expect(UserData.wx_username).toBe('微信玩家');
    const told = vi.mocked(analyticsController.evt).mock.calls;
    expect(told.map(([, id]) => id)).toEqual([10027, 10021, 10031]);
    expect(JSON.stringify(told) + test.log.join()).not.toContain('practice-code');
  });

  it('ends an open link first, and keeps the code for the next one', async () => {
    await answerOf(done => manager.login(LoginType.account, null, done, UserType.identify));
    expect(await login()).toEqual([true]);
    expect(test.gateway.links).toHaveLength(2);
    expect(signedText(codeOf(test.gateway.logins[1]))).toContain('practice-code');
  });

  it('waits for the tap of a player who has not granted his profile yet', async () => {
    game.hasGranted = false;
    const heard: string[] = [];
    const bus = MEvents.Module(ModuleName);
    bus.on('all', name => heard.push(name), null, 'test');
    manager.setWxBtnInfo({ node: new Node(), size: { width: 1, height: 1 }, pos: { x: 0, y: 0 } });
    const answer = login();
    await until(() => game.buttons.length);
    game.buttons[0].tap();
    expect(await answer).toEqual([true]);
    expect(heard).toEqual(['WX_LOGIN_SUCCESS', 'WX_SETTING_NOTING', 'WX_AUTH_SUCCESS']);
    expect(UserData.wx_authorize).toBe(true);
    bus.offKey('test');
  });

  it.each([
    ['WeChat gives no code', { code: '' }],
    ['WeChat fails', { code: null }],
    ['no button could ask for his profile', { hasGranted: false }],
  ])('ends without an answer where %s', async (_, mishap) => {
    Object.assign(game, mishap);
    manager.setWxBtnInfo(undefined as never);
    expect(await login()).toEqual([false]);
  });

  it('gives the flag of a refusal', async () => {
    test.gateway.refusal = { flag: 147, msg: [97] };
    expect(await login()).toEqual([false, 147]);
  });
});

it('signs a profile with its quotes escaped', () => {
  const profile = { rawData: '{"nickName":"阿明😀"}', signature: 's' };
  const code = makeCode(WXAuthType.auth, ServerConfig.ST_DEV.vkr, 'c', profile);
  expect(signedText(code)).toContain(
    String.raw`&{"session":"c","raw":"{\"nickName\":\"阿明😀\"}","signature":"s"}`,
  );
});

describe('on a page inside WeChat', () => {
  let partner: PartnerPlatform;
  let comp: WechatComp;

  beforeEach(async () => {
    partner = await startPartnerPlatform();
    deployment.weChat.signServices = deployment.weChat.syncServices = [partner.url, ''];
    manager.login(LoginType.wechat);
    comp = manager.loginComp as WechatComp;
  });
  afterEach(() => {
    partner.close();
    vi.unstubAllGlobals();
  });

  it('has the code signed, logs in with it and hands it on', async () => {
    expect(comp.reqWXOpenID()).toBe(false);
    expect((await answerOf(done => comp.wxLogin('a&b', done)))[0]).toBe(true);
    const code = codeOf(test.gateway.logins[0]);
    expect(signedText(code)).toContain('{"session":"a&b","v":2}');
    const taken = new Promise<void>(resolve => loginBus.once('UPDATE_HEAD_URL', resolve));
    expect(comp.reqWXOpenID()).toBe(true);
    await taken;
  });

  it('tells when nobody signs the code', async () => {
    partner.failures = 1;
    expect(await answerOf(done => comp.wxLogin('a', done))).toEqual([false, -1]);
    expect(test.gateway.links).toEqual([]);
  });

  it.each([
    ['http://game.example/sk/?code=1#top', 'https://game.example/sk/index.html', 'STATE'],
    ['http://192.168.1.5:8080/', 'https://login.example/sk/index.html', 'http://192.168.1.5:8080/'],
  ])('sends the player of %s to WeChat', (href, back, state) => {
    deployment.weChat.loginPage = 'https://login.example/sk/index.html';
    const page = { href, hostname: new URL(href).hostname };
    vi.stubGlobal('location', page);
    new WechatComp().reqLoginWXCode();
    const { searchParams, pathname } = new URL(page.href, 'https://wechat.example');
    expect(pathname).toBe('/connect/oauth2/authorize');
    expect([searchParams.get('redirect_uri'), searchParams.get('state')]).toEqual([back, state]);
  });
});

it.each([
  ['https://a.example', 'https://a.example/index.html'],
  ['http://a.example/index.html?x', 'https://a.example/index.html'],
])('comes back to %s', (page, back) => expect(returnAddress(page)).toBe(back));

it.each([
  ['10.255.255.255', true],
  ['172.31.0.1', true],
  ['172.32.0.1', false],
  ['192.168.1.5', true],
  ['game.example', false],
  ['10.0.0.1.example', false],
])('%s is a private address: %s', (host, isInner) => expect(isInnerIP(host)).toBe(isInner));
