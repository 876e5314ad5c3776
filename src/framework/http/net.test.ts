import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import { hostBridges } from '../bridges/hostBridges';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import { Net, type NetOptions } from './net';

const { ajax } = Net;
let server: Server;
let base: string;

/** Answers with the status and the text that the address asks for, else with what has arrived. */
async function answer(request: IncomingMessage) {
  const asked = new URL(request.url!, base).searchParams;
  let body = '';
  for await (const part of request) body += part;
  const type = request.headers['content-type'] ?? null;
  const text = asked.get('text') ?? JSON.stringify({ method: request.method, url: request.url, type, body });
  return { status: Number(asked.get('status') ?? 200), text };
}

beforeAll(async () => {
  server = createServer(async (request, response) => {
    if (request.url === '/silent') return;
    const { status, text } = await answer(request);
    response.writeHead(status).end(text);
  });
  await new Promise<void>(done => server.listen(0, '127.0.0.1', done));
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});
afterAll(() => {
  server.closeAllConnections();
  server.close();
});
afterEach(() => vi.restoreAllMocks());

/** The three arguments of the callback. */
const outcome = (start: (cb: (...args: any[]) => void) => void): Promise<any[]> =>
  new Promise(done => start((...args) => done(args)));

const FORM = 'application/x-www-form-urlencoded';

describe('what goes out', () => {
  it.each<[string, (cb: any) => void, object]>([
    [
      'a form',
      cb => ajax.post(`${base}/a`, { a: 1, b: 'x y&', c: '中\ud83d' }, cb),
      { method: 'POST', type: FORM, body: 'a=1&b=x%20y%26&c=%E4%B8%AD%EF%BF%BD' },
    ],
    ['an empty form', cb => ajax.post(`${base}/a`, {}, cb), { type: null, body: '' }],
    ['nothing', cb => ajax.post(`${base}/a`, null, cb), { type: FORM, body: '' }],
    [
      'parameters in the address',
      cb => ajax.getByAllUrl(`${base}/a`, { a: 1, b: '&' }, cb),
      { method: 'GET', url: '/a?a=1&b=%26' },
    ],
    ['no parameters', cb => ajax.getByAllUrl(`${base}/a`, {}, cb), { url: '/a' }],
    ['a text', cb => ajax.postByAllUrl(`${base}/a`, 'raw', cb), { type: FORM, body: 'raw' }],
    [
      'JSON',
      cb => ajax.postByJson(`${base}/a`, '{"a":1}', cb),
      { method: 'POST', type: 'application/json;charset=UTF-8', body: '{"a":1}' },
    ],
  ])('%s', async (_, send, arrived) => {
    expect(await outcome(send)).toEqual([null, expect.objectContaining(arrived), expect.anything()]);
  });
});

describe('what comes back', () => {
  it.each<[string, NetOptions, unknown, unknown]>([
    ['?text={"a":1}', {}, null, { a: 1 }],
    ['?text=', {}, 'error', { code: 1001, err: 'parse data error', describe: '数据解析出错' }],
    ['?text=<a>', { isRawData: true }, null, '<a>'],
    [
      '?text={}&status=500',
      { isRawData: true },
      'error',
      { code: 1002, err: 'not found', describe: '找不到请求地址' },
    ],
  ])('%s', async (query, opt, error, data) => {
    const note = Object.assign(opt, { note: 'mine' });
    const args = await outcome(cb => ajax.get(`${base}/${query}`, null, cb, note));
    expect(args).toEqual([error, data, note]);
    expect(args[2]).toBe(note);
  });

  it.each(['http://127.0.0.1:1/', 'http://['])('a failure without an answer: %s', async url => {
    const failure = { code: 1004, err: 'err', describe: '远程服务器未开启', e: expect.anything() };
    expect(await outcome(cb => ajax.get(url, null, cb))).toEqual(['error', failure, {}]);
  });

  it('a time-out', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
    const waiting = outcome(cb => ajax.get(`${base}/silent`, null, cb));
    vi.advanceTimersByTime(20_000);
    vi.useRealTimers();
    expect(await waiting).toEqual(['error', { code: 1003, err: 'timeout', describe: '请求超时' }, {}]);
  });
});

describe('in a browser', () => {
  class PageRequest {
    static made?: PageRequest;
    status = 0;
    responseText = '';
    sent: unknown[] = [];
    onload?: () => void;
    onerror?: (event: unknown) => void;
    ontimeout?: () => void;
    timeout = 0;
    constructor() {
      PageRequest.made = this;
    }
    open = (...args: unknown[]) => this.sent.push(...args);
    setRequestHeader = (...args: unknown[]) => this.sent.push(...args);
    send = (body: unknown) => this.sent.push(body);
  }
  afterEach(() => vi.unstubAllGlobals());

  it.each<[string, (request: PageRequest) => void, unknown]>([
    ['an answer', r => r.onload?.(), { a: 1 }],
    [
      'no such address',
      r => Object.assign(r, { status: 404 }).onload?.(),
      expect.objectContaining({ code: 1002 }),
    ],
    ['a time-out', r => r.ontimeout?.(), expect.objectContaining({ code: 1003 })],
    ['no answer', r => r.onerror?.('event'), expect.objectContaining({ code: 1004, e: 'event' })],
  ])('%s', async (_, end, data) => {
    vi.stubGlobal('XMLHttpRequest', PageRequest);
    const result = outcome(cb => ajax.post('http://a', { a: 1 }, cb));
    const request = PageRequest.made!;
    expect(request).toMatchObject({
      timeout: 20_000,
      sent: ['POST', 'http://a', 'Content-type', FORM, 'a=1'],
    });
    end(Object.assign(request, { status: 304, responseText: '{"a":1}' }));
    expect((await result)[1]).toEqual(data);
  });

  it('nothing goes to the page itself for a service that has no address', async () => {
    vi.stubGlobal('XMLHttpRequest', PageRequest);
    PageRequest.made = undefined;
    const [error, { code }] = (await outcome(cb => ajax.get('/user?ssid=1', null, cb))) as any;
    expect([error, code, PageRequest.made]).toEqual(['error', 1004, undefined]);
  });
});

it('leaves requests to the web-view host, but for those that must not go there', async () => {
  pcFrame.PLATFORM = Platform.WEB_WV;
  const sent: unknown[][] = [];
  vi.spyOn(hostBridges.webView, 'sendNet').mockImplementation((...args) => void sent.push(args));
  vi.useFakeTimers();
  const cb = vi.fn();
  ajax.get('u', { a: 1 }, cb);
  ajax.getByAllUrl('u', { a: 1 }, cb);
  ajax.postByJson('u', '{}', cb);
  expect(sent).toEqual([
    ['get', 'u', { a: 1 }, expect.any(Function), undefined],
    ['get', 'u?a=1', null, expect.any(Function), undefined],
    ['post', 'u', null, expect.any(Function), { type: 'JSON', body: '{}' }],
  ]);
  // The host forgets the first two.
  (sent[2][3] as typeof cb)(null, 'answer');
  vi.runAllTimers();
  vi.useRealTimers();
  const lost = ['error', expect.objectContaining({ code: 1003 }), undefined];
  expect(cb.mock.calls).toEqual([[null, 'answer'], lost, lost]);
  const [error] = await outcome(cb => ajax.get(`${base}/a`, null, cb, { unUseWV: true }));
  expect(error).toBeNull();
  Reflect.deleteProperty(pcFrame, 'PLATFORM');
});

it('never logs a query or an answer', async () => {
  const log = vi.spyOn(console, 'log').mockImplementation(() => {});
  await outcome(cb => ajax.getByAllUrl(`${base}/a`, { text: 'secret' }, cb));
  expect(log.mock.calls).toEqual([
    ['=================>url<==================', `${base}/a?…`],
    ['exc:', 'SyntaxError'],
  ]);
});
