import { expect, it, vi } from 'vitest';
import { hosts } from '../../../practice/hosts/hosts';

vi.spyOn(console, 'log').mockImplementation(() => {});

// The first load takes longest, and no test should wait for it.
await import('./thirdSdkManager');

/** The client as it starts anew in a host. */
async function start<H extends keyof typeof hosts>(name: H) {
  vi.resetModules();
  for (const left of ['__thirdSdkManager', '__weChatManager', 'spg', 'wx'])
    Reflect.deleteProperty(globalThis, left);
  const host = hosts[name]() as ReturnType<(typeof hosts)[H]>;
  const { thirdSdkManager } = await import('./thirdSdkManager');
  const { spg } = await import('./spg');
  return { host, spg, sdk: thirdSdkManager.getInstance() };
}

it('an iPhone gets its calls as they are, and its results arrive', async () => {
  const { host, sdk } = await start('ios');
  const heard = vi.fn();
  sdk.addThirdSdkListener(heard);
  // The store tells the order server, which agrees.
  vi.spyOn(globalThis, 'fetch').mockResolvedValueOnce(Response.json({ code: 0 }));
  sdk.login();
  sdk.pay({ product_id: 1, ext: '{}' });
  expect(host.calls).toEqual([
    { face: 'UserInterface', method: 'login', text: '{"functionName":"","args":[""]}' },
    { face: 'PaymentInterface', method: 'IAP', text: '{"product_id":1,"ext":"{}"}' },
  ]);
  expect(sdk.getBatteryLevel()).toBe('0.8');
  await vi.waitFor(() => expect(heard.mock.calls.map(([code]) => code).sort()).toEqual([102, 200]));
});

it('in a mini-game the listeners and queries belong to WeChat', async () => {
  const { host, sdk } = await start('wechat');
  const heard = vi.fn();
  const level = vi.fn();
  sdk.addThirdSdkListener(heard);
  expect(sdk.functionMap.size).toBe(0);
  globalThis.__weChatManager?.callWeiXinSdkBack(102, 'session');
  expect(sdk.delThirdSdkListener(heard)).toBe(true);
  globalThis.__weChatManager?.callWeiXinSdkBack(102, 'session');
  expect(heard.mock.calls).toEqual([[102, 'session']]);
  sdk.getBatteryLevel(level);
  await vi.waitFor(() => expect(level).toHaveBeenCalledWith(0.8));
  const done = vi.fn();
  sdk.skipCustomerService(1, { productname: '60钻石' }, done);
  await vi.waitFor(() => expect(done).toHaveBeenCalledWith(true));
  expect(host.calls[0][1]).toMatchObject({
    sessionFrom: '{"productname":"60钻石"}',
    sendMessageTitle: '60钻石',
  });
});

it('without a native layer every call does nothing', async () => {
  const { sdk, spg } = await start('desktop');
  const cb = vi.fn();
  sdk.thirdSdkInvoke('x', null, 'callFunction', cb);
  sdk.isSupportFunction('x', cb);
  sdk.getBatteryLevel(cb);
  sdk.getNetworkType(cb);
  sdk.addThirdSdkListener(cb);
  sdk.pay({});
  sdk.initVkrSDK();
  expect([spg.isValid, cb.mock.calls, sdk.tqAnalyticsFunc('x')]).toEqual([false, [], '']);
  sdk.loadRewardVideo('', cb);
  expect(cb.mock.calls).toEqual([[false]]);
});
