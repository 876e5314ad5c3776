import { beforeEach, describe, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TextDecoderGBK, TextEncoderGBK } from '#framework/text/gbk';
import { type LinkSocket, webSockets } from '#net/connection/linkSocket';
import { SrsProtocol } from '#net/connection/SrsProtocol';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { silentSocket } from '../links/standInLink.fixture';
import { UserData } from '../userData';
import { atEachLogin } from './atEachLogin';
import { LoginType, UserType } from './codes';
import { answerOf, SESSION, TestGateway, until, useGateway } from './gateway.fixture';
import { LoginManager } from './LoginManager';
import { LoginData } from './loginData';

const test = useGateway();
const manager = LoginManager.getInstance();
const NO_LINK = [false, -1, '连接失败，请检查您的网络'];
const VERSION = '1.42108.220228.1';

const asGuest = (callback: Parameters<typeof manager.login>[2]) =>
  manager.login(LoginType.account, { account: '', psw: '' }, callback, UserType.identify);

it.each([
  ['an account', LoginType.account, UserType.userid, [0, '阿明', 'geheim', VERSION]],
  ['an account of no given kind', LoginType.account, undefined, [1, '阿明', 'geheim', VERSION]],
  ['a partner', LoginType.vkr, UserType.vkr, [6, '054068', '', 'geheim']],
  ['a session digest', LoginType.sessionMD5, undefined, [12, '阿明', 'geheim', VERSION]],
  ['the last session', LoginType.session, undefined, [7, '阿红', SESSION, VERSION]],
])('logs in with %s', async (_, type, userType, sent) => {
  LoginData.setSessionLoginInfo('阿红');
  const player = { account: '阿明', psw: 'geheim' };
  const answer = await answerOf(done => manager.login(type, player, done, userType));
  expect(answer).toEqual([true]);
  expect(manager.isLogin).toBe(true);
  const [{ usertype, userid, password, data }] = test.gateway.logins;
  expect([usertype, ...[userid, password, data].map(TextDecoderGBK)]).toEqual(sent);
  for (const secret of ['geheim', SESSION]) {
    const bytes = new TextEncoder().encode(secret);
    for (const form of [secret, bytes.join(), JSON.stringify(bytes).slice(1, -1)])
      expect(test.log.join()).not.toContain(form);
  }
});

it('logs a guest in by his device', async () => {
  await answerOf(asGuest);
  const [{ identify, userid, password, ...rest }] = test.gateway.logins;
  expect(TextDecoderGBK(identify)).toBe(analyticsController.deviceID);
  expect([userid.length, password.length]).toEqual([0, 0]);
  expect(rest).toMatchObject({
    usertype: 5,
    clienttype: 2,
    areaid: 10,
    gameid: 42108,
    channelid: 10002002,
    version: 5229660,
    osver: 10035,
  });
});

it('has the player ready for the callback, and keeps the login for the next start', async () => {
  const before = LoginData.getLastLoginInfo().sessionid;
  const seen = await new Promise<unknown[]>(resolve =>
    manager.login(LoginType.account, { account: '阿明', psw: 'geheim' }, () =>
      resolve([UserData.numid, LoginData.getLastLoginInfo().sessionid]),
    ),
  );
  expect(seen).toEqual([77, before]);
  await new Promise<unknown>(resolve => LoginManager.getInstance('im').onHandleMsgNew(resolve));
  expect(UserData.userId).toBe('ab');
  expect(LoginData.getSessionLoginInfo()).toEqual({ account: 'ab' });
  expect(LoginData.getLastLoginInfo()).toEqual({
    type: '1',
    account: '阿明',
    psw: 'geheim',
    numid: '77',
    sessionid: JSON.stringify([...new TextEncoder().encode(SESSION)]),
  });
  expect(['lastPsw0', 'lastSessionId0'].map(localStore.getItem)).toEqual([null, null]);
});

it('tells of a refusal, and then of the link that ended with it', async () => {
  test.gateway.refusal = { flag: 48, msg: TextEncoderGBK('密码错误') };
  const answers: unknown[][] = [];
  manager.login(LoginType.account, { account: 'a', psw: 'b' }, (...answer) => answers.push(answer));
  await until(() => answers.length === 2);
  expect(answers).toEqual([
    [false, 48, '密码错误', expect.objectContaining({ flag: 48, msg: '密码错误' })],
    NO_LINK,
  ]);
});

it('lets the player try another password at once', async () => {
  test.gateway.refusal = { flag: 48 };
  const answers: unknown[][] = [];
  const login = (psw: string) => manager.login(LoginType.account, { account: 'a', psw }, answered);
  const answered = (...answer: unknown[]) => {
    test.gateway.refusal = null;
    if (answers.push(answer) === 1) login('right');
  };
  login('wrong');
  await until(() => answers.length === 2);
  expect(answers[1]).toEqual([true]);
  expect(TextDecoderGBK(test.gateway.logins[1].password)).toBe('right');
});

it('tells of a gateway whose address no socket takes', async () => {
  webSockets.open = () => {
    throw new SyntaxError('no such address');
  };
  expect(await answerOf(asGuest)).toEqual(NO_LINK);
});

describe('a gateway that does not answer', () => {
  let silent: LinkSocket;
  beforeEach(() => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
    webSockets.open = () => (silent = silentSocket());
  });

  it.each([
    ['never lets the link open', false],
    ['lets it open and says nothing', true],
  ])('is given up when it %s', async (_, opens) => {
    const told = vi.fn();
    asGuest(told);
    if (opens) silent.onopen?.({});
    await vi.advanceTimersByTimeAsync(9000);
    expect(told).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1000);
    expect(told).toHaveBeenCalledExactlyOnceWith(...NO_LINK);
  });

  it('has its time for every answer that a login takes', async () => {
    const told = vi.fn();
    asGuest(told);
    await vi.advanceTimersByTimeAsync(6000);
    silent.onopen?.({});
    for (let answers = 0; answers < 3; answers++) {
      await vi.advanceTimersByTimeAsync(6000);
      silent.onmessage?.({ data: new Uint8Array() });
    }
    await vi.advanceTimersByTimeAsync(9000);
    expect(told).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1000);
    expect(told).toHaveBeenCalledExactlyOnceWith(...NO_LINK);
  });

  it.each([
    ['follows at once', () => {}],
    ['follows the end of the connection', () => manager.connectClose()],
  ])('has its time for another kind of login that %s', async (_, end) => {
    manager.login(LoginType.session, null);
    await vi.advanceTimersByTimeAsync(7500);
    end();
    const told = vi.fn();
    asGuest(told);
    await vi.advanceTimersByTimeAsync(9000);
    expect(told).not.toHaveBeenCalled();
    await vi.advanceTimersByTimeAsync(1000);
    expect(told).toHaveBeenCalledExactlyOnceWith(...NO_LINK);
  });
});

it('tells at once of a login that nothing can do, and otherwise when there is no server', async () => {
  const none = vi.fn();
  manager.login(LoginType.identify, null, none);
  expect(none).toHaveBeenCalledExactlyOnceWith(false, -1);
  await test.gateway.close();
  expect(await answerOf(asGuest)).toEqual(NO_LINK);
  await test.gateway.open();
});

it('ends an open link before it logs in anew', async () => {
  await answerOf(asGuest);
  const ended = vi.fn();
  test.gateway.link.onClose = ended;
  manager.login(LoginType.account, { account: 'a', psw: 'b' });
  await until(() => test.gateway.logins.length === 2);
  expect(ended).toHaveBeenCalledOnce();
  expect(test.gateway.logins.map(({ usertype }) => usertype)).toEqual([5, 1]);
});

it('leaves when the account logs in elsewhere', async () => {
  const [answered, squeezed] = [vi.fn(), vi.fn()];
  LoginManager.onNew('OTHER_LOGIN', squeezed);
  asGuest(answered);
  await until(() => answered.mock.calls.length);
  test.gateway.link.send(new SrsProtocol.ReportSRSErr({ flag: 3 }));
  test.gateway.link.send(new SrsProtocol.ReportSRSErr({ flag: 4 }));
  await until(() => squeezed.mock.calls.length);
  const { connect } = manager.loginComp!;
  test.gateway.link.drop();
  await until(() => !connect!.socket);
  expect([answered, squeezed].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);
  expect(test.gateway.links).toHaveLength(1);
});

it('asks for the gold', async () => {
  await answerOf(asGuest);
  test.gateway.onMessage = ({ askid }) =>
    test.gateway.link.send(new ToolProtocol.RespCurrencyInfo({ askid, purse: 500 }));
  await new Promise(resolve => manager.reqCurrencyInfo(42108, resolve));
  expect(UserData.sr).toBe('500');
});

it('opens further links with the session, and leaves their end to their users', async () => {
  const other = new TestGateway();
  await other.open();
  const named = LoginManager.getInstance('exchange');
  const [answered, restart] = [vi.fn(), vi.fn()];
  atEachLogin.add(restart);
  await answerOf(asGuest);
  expect(restart).toHaveBeenCalledOnce();

  named.setConfig({ srsUrl: other.url });
  named.login(LoginType.session, null, answered);
  await until(() => answered.mock.calls.length === 1);
  // A login on the open link replaces it.
  named.login(LoginType.session, null, answered);
  await until(() => answered.mock.calls.length === 2);
  expect(other.logins.map(({ usertype, password }) => [usertype, password.length])).toEqual([
    [7, 16],
    [7, 16],
  ]);
  expect(restart).toHaveBeenCalledOnce();

  const { connect } = named.loginComp!;
  other.link.drop();
  await until(() => !connect!.socket);
  expect(answered).toHaveBeenCalledTimes(2);
  expect([other.links.length, test.gateway.links.length]).toEqual([2, 1]);
  atEachLogin.clear();
  await other.close();
});
