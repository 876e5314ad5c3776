import { createServer, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { Platform } from '#framework/config/platform';
import { Net } from '#framework/http/net';
import { pcFrame } from '#framework/pcFrame';
import { WebViewHost } from '../../../practice/hosts/webViewHost';
import { WVUtil } from './wvUtil';

vi.spyOn(console, 'log').mockImplementation(() => {});
const tick = () => new Promise(resolve => setTimeout(resolve));
let host: WebViewHost;

beforeAll(() => {
  pcFrame.PLATFORM = Platform.WEB_WV;
  host = new WebViewHost();
});
beforeEach(async () => {
  // A run through the queue ends one tick after its last message.
  await tick();
  host.messages.length = 0;
});
afterAll(() => {
  Reflect.deleteProperty(pcFrame, 'PLATFORM');
  Reflect.deleteProperty(globalThis, 'location');
});

it('sends one message a tick, in order', async () => {
  for (const data of ['a', 'b&c=中', 'd']) WVUtil.send('normal', data);
  const seen = [];
  for (let i = 0; i < 4; i++) {
    seen.push(host.messages.map(message => message.data));
    await tick();
  }
  expect(seen).toEqual([['a'], ['a', 'b&c=中'], ['a', 'b&c=中', 'd'], ['a', 'b&c=中', 'd']]);
  expect(Object.keys(host.messages[0])).toEqual(['eventName', 'data', 'eventId']);
});

it('hands each answer once to whoever waits for it', () => {
  const cb = vi.fn();
  WVUtil.send('normal', null, cb, 'note');
  const id = String(host.messages[0].eventId);
  host.push(id, 'normal', '{"a":1}');
  host.push(id, 'normal', '{"a":2}');
  expect(cb.mock.calls).toEqual([['normal', { a: 1 }, 'note']]);
});

it('passes on what the host begins, and no failure stops the others', () => {
  const heard: unknown[] = [];
  const failing = () => {
    throw new Error('secret');
  };
  const once = (name: string, text: string) => heard.push('once', name, text);
  const log = vi.spyOn(console, 'error').mockImplementation(() => {});
  expect([failing, once, once].map(WVUtil.addSysListener)).toEqual([true, true, false]);
  WVUtil.onHandleMsg(failing, null, 'first');
  WVUtil.onHandleMsg((...message) => heard.push(...message));
  host.push('0', 'sys', '{}');
  host.push('0', 'sys', '{}');
  host.push('-1', 'vkr', '{"a":1}');
  WVUtil.addJSWVListenerCB(0, 'sys', '{}');
  expect(heard).toEqual(['once', 'sys', '{}', 'vkr', { a: 1 }]);
  expect(log).toHaveBeenCalledTimes(3);
  expect(log.mock.calls.join()).not.toContain('secret');
  log.mockRestore();
});

it('lets the host make the HTTP requests', async () => {
  const server: Server = createServer((request, response) => response.end(JSON.stringify(request.url)));
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  const url = `http://127.0.0.1:${(server.address() as AddressInfo).port}/a`;
  const note = { mine: 1 };
  const result = await new Promise(done =>
    Net.ajax.getByAllUrl(url, { b: '&' }, (...args) => done(args), note),
  );
  server.close();
  expect(host.messages).toEqual([
    {
      eventName: 'net',
      method: 'get',
      url: `${url}?b=%26`,
      params: null,
      opt: note,
      eventId: expect.any(Number),
    },
  ]);
  expect(result).toEqual([null, '/a?b=%26', note]);
});

it('does nothing outside a host app', () => {
  pcFrame.PLATFORM = Platform.WEB;
  WVUtil.send('normal');
  expect(WVUtil.sendState).toBe(false);
  pcFrame.PLATFORM = Platform.WEB_WV;
});
