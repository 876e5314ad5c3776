import { hostBridges } from '../bridges/hostBridges';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import { type Answer, exchange, TIME_OUT, type Unanswered } from './exchange';
import { formText, withoutQuery } from './urls';

/** Comes back to the callback as it was given, so callers keep notes of their own in it. */
export interface NetOptions {
  /** Deliver the text of the answer as it is. */
  isRawData?: boolean;
  type?: 'JSON';
  /** Goes out in place of the parameters. */
  body?: BodyInit | null;
  /** A `get` goes out directly, even inside a host app's web view. */
  unUseWV?: boolean;
  [note: string]: unknown;
}

interface NetError {
  code: number;
  err: string;
  describe: string;
  /** The platform's own report of a network failure. */
  e?: unknown;
}

/** `error` is null on success; on failure it is "error" and `data` a `NetError`. */
export type NetCallback = ((error: unknown, data: unknown, opt?: NetOptions) => void) | null;
type Params = object | null;
type Outcome = [error: 'error' | null, data: unknown];

const failures = {
  notJson: { code: 1001, err: 'parse data error', describe: '数据解析出错' },
  refused: { code: 1002, err: 'not found', describe: '找不到请求地址' },
  'time-out': { code: 1003, err: 'timeout', describe: '请求超时' },
  network: { code: 1004, err: 'err', describe: '远程服务器未开启' },
} satisfies Record<string, NetError>;

/** For answers that come another way, and can be lost as well. */
export const TIMED_OUT: Readonly<NetError> = failures['time-out'];

/** Nobody has answered, so what was asked for may have been done all the same. */
export const isUnanswered = ({ code, message }: { code: number; message?: string }): boolean =>
  !message && Object.values(failures).some(failure => failure.code === code);

const form = { 'Content-type': 'application/x-www-form-urlencoded' };
const json = { 'Content-Type': 'application/json;charset=UTF-8' };

const inWebView = (): boolean => pcFrame.PLATFORM === Platform.WEB_WV;

/** The host makes the request, and may never tell of a lost one. */
function askHost(
  method: 'get' | 'post',
  url: string,
  params?: Params,
  cb?: NetCallback,
  opt?: NetOptions,
): void {
  const timer = setTimeout(() => answer('error', { ...TIMED_OUT }, opt), TIME_OUT);
  let answer: NonNullable<NetCallback> = (...outcome) => {
    clearTimeout(timer);
    answer = () => {};
    cb?.(...outcome);
  };
  hostBridges.webView.sendNet(method, url, params, (...outcome) => answer(...outcome), opt);
}

const ajax = {
  send(url: string, method: string, params?: Params | string, cb?: NetCallback, opt: NetOptions = {}): void {
    const isJson = opt.type === 'JSON';
    const text = isJson || !params ? (params as string | null) : formText(params as object);
    // An empty form has no type to tell.
    const headers = isJson ? json : params && !text ? {} : form;
    exchange({ method, url, headers, body: opt.body || text || null })
      .then(
        answer => outcomeOf(answer, opt),
        (lost: Unanswered): Outcome => {
          const failure: NetError = { ...failures[lost.reason] };
          if (lost.reason === 'network') failure.e = lost.cause;
          return ['error', failure];
        },
      )
      .then(([error, data]) => cb?.(error, data, opt));
  },

  get(url: string, params?: Params, cb?: NetCallback, opt?: NetOptions): void {
    if (inWebView() && !opt?.unUseWV) askHost('get', url, params, cb, opt);
    else ajax.send(url, 'GET', params, cb, opt);
  },

  post(url: string, params?: Params, cb?: NetCallback, opt?: NetOptions): void {
    if (inWebView()) askHost('post', url, params, cb, opt);
    else ajax.send(url, 'POST', params, cb, opt);
  },

  /** The parameters go into the address. */
  getByAllUrl(url: string, params?: Params, cb?: NetCallback, opt?: NetOptions): void {
    const query = formText(params ?? {});
    const full = query ? `${url}?${query}` : url;
    console.log('=================>url<==================', withoutQuery(full));
    if (inWebView()) askHost('get', full, null, cb, opt);
    else ajax.send(full, 'GET', null, cb, opt);
  },

  postByAllUrl(url: string, body: BodyInit, cb?: NetCallback, opt: NetOptions = {}): void {
    opt.body = body;
    ajax.post(url, null, cb, opt);
  },

  /** The body is a JSON text. */
  postByJson(url: string, body: string, cb?: NetCallback, opt: NetOptions = {}): void {
    opt.type = 'JSON';
    ajax.postByAllUrl(url, body, cb, opt);
  },
};

function outcomeOf({ status, text }: Answer, opt: NetOptions): Outcome {
  if ((status < 200 || status > 299) && status !== 304) return ['error', { ...failures.refused }];
  if (opt.isRawData) return [null, text];
  try {
    return [null, JSON.parse(text)];
  } catch (error) {
    // Its message would quote the answer.
    console.log('exc:', (error as Error).name);
    return ['error', { ...failures.notJson }];
  }
}

/** The client of every HTTP service. */
export const Net = { ajax };

Object.assign(globalThis, { Net });
