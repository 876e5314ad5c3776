import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { localStore } from '#engine';
import { withoutSecrets } from '#framework/format/withoutSecrets';
import { UserData } from '#session/userData';
import { chosenEnvironment } from './environments';
import { LogContentController } from './logContentController';
import type { RunLog } from './runLogs';

const output = { ...console };
const START = new Date(2026, 6, 2, 8, 3, 5).getTime();
const time = START / 1000;

const saved = (key = 'lastOpenLog'): RunLog => JSON.parse(localStore.getItem(key) ?? 'null');
const texts = (run: RunLog) => run.list.map(entry => entry[1]);

/** A run of the client on a test device. */
function start(): LogContentController {
  const controller = new LogContentController();
  controller.init();
  return controller;
}

beforeEach(() => {
  vi.useFakeTimers({ now: START });
  localStore.clear();
  localStore.setItem('NeedOpenAllLog', 'true');
  for (const name of ['log', 'warn', 'error'] as const) console[name] = vi.fn();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  Object.assign(console, output);
  UserData.numid = '';
});

it('keeps what is logged, and saves it every two seconds and with every error', () => {
  const { log } = console;
  const run = start();
  console.log('one');
  expect([run.getNowLogInfo(), log]).toEqual([
    [{ 0: time, 1: '2026/07/02 08:03:05[log]    one' }],
    expect.toSatisfy(() => vi.mocked(log).mock.calls.length === 1),
  ]);
  console.log({ a: 1 }, 2, 'three');
  expect(texts(saved())).toHaveLength(1);
  const error = new Error('broken');
  error.stack = 'at a place';
  console.error(error, undefined, 3);
  expect(saved()).toEqual({
    time,
    list: [
      { 0: time, 1: '2026/07/02 08:03:05[log]    one' },
      { 0: time, 1: '2026/07/02 08:03:05[log]    {"a":1}  [2,"three"]' },
      { 0: time, 1: '2026/07/02 08:03:05[error]    stack: at a place  v1="Error: broken"  v2=  v3=3' },
    ],
  });
  vi.advanceTimersByTime(2000);
  console.log('x'.repeat(600));
  expect(texts(saved()).at(-1)).toHaveLength(500);
  expect(run.getNowLogInfo().at(-1)![1].length).toBeGreaterThan(600);
});

it('drops five old entries from the saved log with each save', () => {
  const run = start();
  for (let i = 0; i < 8; i++) console.log(i);
  vi.advanceTimersByTime(1_800_000);
  console.log('new');
  expect([saved().list.length, run.getNowLogInfo().length]).toEqual([4, 9]);
});

it('disturbs nobody who logs', () => {
  start();
  const own: { self?: object } = {};
  own.self = own;
  const talkative = { toJSON: () => console.log('inner') };
  vi.spyOn(localStore, 'setItem').mockImplementation(() => {
    throw new Error('full');
  });
  for (const value of [own, 10n, talkative, null, undefined, Symbol('s'), () => 1]) {
    console.log(value, value);
    console.error(value);
  }
  expect(console.warn).toHaveBeenCalled();
});

it('fills the history from its last slot on, then replaces the oldest run, and takes no run twice', () => {
  const run = new LogContentController();
  const times = [40, 10, 30, 20, 50].map(time => run.checkHistoryLog({ time, list: [] }).at(-1)!.time);
  expect(times).toEqual([40, 40, 40, 40, 50]);
  expect([0, 1, 2, 3, 4].map(slot => saved(run.getHistoryLogKey(slot)).time)).toEqual([50, 20, 30, 10, 40]);
  run.checkHistoryLog({ time: 30, list: [] });
  expect(run.checkHistoryLog({ time: 60, list: [] }).map(one => one.time)).toEqual([20, 30, 40, 50, 60]);
  localStore.setItem('historyLogKey_2', 'no log');
  expect(run.checkHistoryLog(null).map(one => one.time)).toEqual([20, 40, 50, 60]);
});

it('finds the last run again at the next start', () => {
  start();
  console.log('before');
  vi.advanceTimersByTime(60_000);
  const next = start();
  expect(next.getHistoryLogInfo()).toEqual([saved('historyLogKey_4')]);
  expect(next.getLastLogInfo()).toMatchObject({ time });
});

it.each([
  ['a listed player', true, () => void (UserData.numid = 100000002)],
  ['a part of a listed number', false, () => void (UserData.numid = 10000000)],
  ['nobody', false, () => void (UserData.numid = 0)],
  ['a chosen server set', true, () => chosenEnvironment.store(0, '10002001')],
  ['a longer mode', false, () => localStore.setItem('hotChooseLayer_Mode', '10')],
])('opens for %s: %s', (_, isOpen, prepare) => {
  localStore.removeItem('NeedOpenAllLog');
  const run = new LogContentController();
  run.logNumberID = '100000001,100000002';
  prepare();
  expect(run.checkIsShowLayer()).toBe(isOpen);
  UserData.numid = '';
  expect(localStore.getItem('NeedOpenAllLog')).toBe(isOpen && !chosenEnvironment.mode() ? 'true' : null);
});

it('captures nothing in a run that began with a closed gate', () => {
  localStore.clear();
  const run = start();
  localStore.setItem('NeedOpenAllLog', 'true');
  run.init();
  console.log('one');
  expect(run.getNowLogInfo()).toEqual([]);
});

it('never keeps a credential', () => {
  const run = start();
  const nested = JSON.stringify({ data: JSON.stringify({ pwd: 'my"key]1', name: 'Li' }) });
  console.log('login', { psw: 'mykey1', sessionid: [1, 2], list: [{ SSID: 'mykey2' }] }, nested);
  console.log(`http://a/b?ssid={mykey3}&nick=Li`);
  console.log('ssid:', 'mykey4');
  console.log('password', 'my]key5');
  console.log('新密码：mykey6');
  console.log({ cardno: 'mykey8', cardpws: 'mykey9' }, 'rname=mykey10&mobile=mykey11&address=mykey12');
  console.error('{"sessionid":[77,88],"nick":"Li"}', 'token=mykey7');
  const kept = run.getNowLogInfo().map(entry => entry[1]);
  expect(kept.join('\n')).not.toMatch(/key|77|88/);
  expect(kept.join('\n').match(/Li/g)).toHaveLength(3);
});

it.each(['session closed', 'autoTop: 3 passed', 'a=1 b:2', 'text: "next"'])('leaves "%s" as it is', text => {
  expect(withoutSecrets(text)).toBe(text);
});
