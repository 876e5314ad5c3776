import { beforeEach, expect, it, vi } from 'vitest';
import { webSockets } from '#net/connection/linkSocket';
import { LoginType, UserType } from './codes';
import { answerOf, until, useGateway } from './gateway.fixture';
import { LoginManager } from './LoginManager';
import type { ReconnectNotice } from './loginEvents';

const test = useGateway();
const manager = LoginManager.getInstance();
let notices: ReconnectNotice[];

const asGuest = (callback?: Parameters<typeof manager.login>[2]) =>
  manager.login(LoginType.account, { account: '', psw: '' }, callback, UserType.identify);

const step = (rConnetTimes: number, fields: Partial<ReconnectNotice> = {}) => ({
  success: false,
  isLast: false,
  rConnetTimes,
  ...fields,
});

beforeEach(async () => {
  notices = [];
  LoginManager.onNew('RE_CONNECT_UI', notice => notices.push({ ...notice }));
  await answerOf(asGuest);
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});

/** The server is gone, and the client waits for its second attempt. */
async function loseServer() {
  await test.gateway.close();
  await until(() => notices.length === 2);
}

it('comes back with its session when the link is lost', async () => {
  for (let lost = 1; lost <= 2; lost++) {
    test.gateway.link.drop();
    await until(() => notices.length === 2 * lost);
  }
  expect(notices).toEqual([step(0), step(0, { success: true }), step(0), step(0, { success: true })]);
  expect(test.gateway.logins.map(({ usertype }) => usertype)).toEqual([5, 7, 7]);
});

it('sends the player back to the login when his session has expired', async () => {
  test.gateway.refusal = { flag: 72 };
  const { connect } = manager.loginComp!;
  test.gateway.link.drop();
  await until(() => notices.length === 2);
  const tip = '您的登录信息已失效，请重新登录!';
  expect(notices[1]).toEqual(step(1, { isLast: true, isBackLoginLayer: true, tip }));
  await until(() => !connect!.socket);
  vi.advanceTimersByTime(60_000);
  expect([notices.length, test.gateway.links.length]).toEqual([2, 2]);
});

it('goes on trying after a refusal of no known reason', async () => {
  test.gateway.refusal = { flag: 999 };
  test.gateway.link.drop();
  await until(() => notices.length === 2);
  test.gateway.refusal = null;
  vi.advanceTimersByTime(2500);
  await until(() => notices.length === 3);
  expect(notices).toEqual([step(0), step(1), step(0, { success: true })]);
});

it('gives up a dead server after eleven attempts, until it is asked again', async () => {
  await loseServer();
  for (let attempts = 2; attempts <= 11; attempts++) {
    vi.advanceTimersByTime(2499);
    expect(manager.loginComp!.connect!.socket).toBeUndefined();
    vi.advanceTimersByTime(1);
    await until(() => notices.length > attempts);
  }
  const attempts = Array.from({ length: 12 }, (_, i) => step(i));
  expect(notices).toEqual([...attempts, step(10, { isLast: true })]);
  vi.advanceTimersByTime(60_000);
  expect(notices).toHaveLength(13);

  manager.reLogin();
  await until(() => notices.length === 15);
  expect(notices.slice(13)).toEqual([step(0), step(1)]);
});

it.each([
  ['another login', () => asGuest(), [5]],
  ['the end of the connection', () => manager.connectClose(), []],
  ['a clear', () => manager.clear(), []],
])('forgets a waiting attempt after %s', async (_, act, logins) => {
  await loseServer();
  await test.gateway.open(Number(new URL(test.gateway.url).port));
  test.gateway.logins.length = 0;
  const opened = vi.spyOn(webSockets, 'open');
  act();
  vi.advanceTimersByTime(5000);
  expect(opened).toHaveBeenCalledTimes(logins.length);
  await until(() => manager.isLogin === logins.length > 0);
  expect(test.gateway.logins.map(({ usertype }) => usertype)).toEqual(logins);
});
