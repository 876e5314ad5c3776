import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { hosts } from '../../../practice/hosts/hosts';

const printed: unknown[] = [];
for (const output of ['log', 'warn', 'error'] as const)
  vi.spyOn(console, output).mockImplementation((...line) => void printed.push(...line));
const errorOutput = vi.mocked(console.error);

const phone = hosts.android({ store: 'vivo' });
const { thirdSdkManager } = await import('./thirdSdkManager');
const { GameConfig } = await import('#framework/config/gameConfig');
const { copyToClipboard, getPhoneVersion } = await import('#framework/util/hostInfo');
const sdk = thirdSdkManager.getInstance();

beforeEach(() => {
  vi.useFakeTimers();
  phone.calls.length = 0;
  printed.length = 0;
});
afterEach(() => {
  vi.useRealTimers();
  sdk.functionMap.clear();
  GameConfig.channeltype = 10002;
});

describe('a call reaches the phone', () => {
  it.each<[string, () => unknown, string, string, string]>([
    [
      'without arguments',
      () => sdk.thirdSdkInvoke('x'),
      'UserInterface',
      'callFunction',
      '{"functionName":"x"}',
    ],
    [
      'with a text',
      () => sdk.thirdSdkInvoke('x', 'abc'),
      'UserInterface',
      'callFunction',
      '{"functionName":"x","args":["abc"]}',
    ],
    [
      'with a record',
      () => sdk.thirdSdkInvoke('x', { a: 1 }, 'callFunctionWithResult'),
      'UserInterface',
      'callFunctionWithResult',
      '{"functionName":"x","args":{"a":1}}',
    ],
    ['as a login', () => sdk.login(), 'UserInterface', 'login', ''],
    ['as an analytics event', () => sdk.tqAnalyticsFunc('open', { a: 1 }), 'TqAnalytics', 'open', '{"a":1}'],
    ['as a bare analytics event', () => sdk.tqAnalyticsFunc('open'), 'TqAnalytics', 'open', ''],
  ])('%s', (_, call, face, method, text) => {
    call();
    expect(phone.calls).toEqual([{ face, method, text }]);
  });

  it('from the services below', () => {
    copyToClipboard('mine');
    expect([phone.clipboard, getPhoneVersion()]).toEqual(['mine', '14']);
  });
});

it('pays by wallet on the official channel and through the store on the others', () => {
  const order = { product_id: 1 };
  sdk.pay(order);
  GameConfig.channeltype = 60030;
  sdk.pay(order);
  const wallet = JSON.stringify({ product_id: 1, payDefaultType: '2' });
  expect(phone.calls.map(({ method, text }) => [method, JSON.parse(text)])).toEqual([
    ['callFunction', { functionName: 'alipayopen_pay', args: [wallet] }],
    ['payForProduct', order],
  ]);
  expect(order).toEqual({ product_id: 1 });
});

describe('results', () => {
  it('go to the last listener of a name, in the place of the first', () => {
    const heard: string[] = [];
    const view = (name: string) => ({ onResult: (code: number) => void heard.push(`${name} ${code}`) });
    const once = () => heard.push('once');
    sdk.addThirdSdkListener(view('first').onResult);
    sdk.addThirdSdkListener(once);
    sdk.addThirdSdkListener(view('second').onResult);
    phone.emit(102);
    phone.emit(105);
    expect(heard).toEqual(['second 102', 'once', 'second 105']);
    expect([sdk.delThirdSdkListener(once), sdk.delThirdSdkListener(view('third').onResult)]).toEqual([
      false,
      true,
    ]);
  });

  it('reach everybody in spite of a failure, and none of them the log', () => {
    const failing = (_: number, message: string) => JSON.parse(message);
    const last = vi.fn();
    sdk.addThirdSdkListener(failing);
    sdk.addThirdSdkListener(last);
    sdk.thirdSdkInvoke('login', { psw: 'hunter2' });
    phone.emit(102, 'hunter2');
    expect(last).toHaveBeenCalledWith(102, 'hunter2');
    expect(printed).toContain('thirdSdkInvoke functionName = ');
    expect(printed.join()).not.toContain('hunter');
  });
});

describe('rewarded videos', () => {
  it('come from the store that the phone knows', async () => {
    const codes: number[] = [];
    sdk.addThirdSdkListener(code => void codes.push(code));
    const isLoading = vi.fn();
    sdk.loadRewardVideo(['77', '看视频领金币', 100, ''], isLoading);
    sdk.showRewardVideo();
    await vi.advanceTimersByTimeAsync(3_000);
    expect(isLoading).toHaveBeenCalledWith(true);
    expect(phone.calls.map(({ text }) => JSON.parse(text).functionName)).toEqual([
      'vivoad_start_video',
      'vivoad_show_video',
    ]);
    expect(codes).toEqual([60004, 60003, 60005, 60001]);
  });

  it('cannot be had on a phone that knows none', () => {
    phone.functions.delete('vivoad_start_video');
    const isLoading = vi.fn();
    sdk.loadRewardVideo([], isLoading);
    expect([isLoading.mock.calls, phone.calls]).toEqual([[[false]], []]);
  });
});

it('reports errors with a second text, and survives a phone that fails at it', () => {
  const reports = () => phone.calls.map(({ text }) => JSON.parse(text).args);
  errorOutput.mockClear();
  sdk.init();
  sdk.init();
  console.error('tag', 'boom');
  console.error('boom');
  console.error('tag', 'boom', 'fatal', 4, 5);
  expect(reports()).toEqual([
    ['boom', 'error'],
    ['boom', 'fatal'],
  ]);
  expect(errorOutput.mock.calls).toEqual([['tag', 'boom'], ['boom'], ['tag', 'boom', 'fatal', 4]]);
  phone.functions.set('bugly_upload_exception', () => {
    console.error('tag', 'no connection');
    throw new Error('no connection');
  });
  console.error('tag', 'last');
  expect(errorOutput).toHaveBeenLastCalledWith('tag', 'last');
  expect(reports()).toHaveLength(3);
});
