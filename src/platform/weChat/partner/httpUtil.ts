import { type Answer, exchange, type Request, Unanswered } from '#framework/http/exchange';
import { urlEncode, withoutQuery } from '#framework/http/urls';
import { isObject } from '#framework/util/jsonRecord';

/** A record goes out in the form that the headers name, anything else as it is. */
type Data = BodyInit | object | null;
type Headers = Record<string, string>;

/** Milliseconds until a request counts as lost. */
const TIME_OUT = 10_000;

/** The requests of the partner's SDK. A promise gives the body of the answer, or fails with a text that tells why. */
export const HttpUtil = {
  get: (url: string, data?: Data, headers?: Headers, quiet?: boolean): Promise<unknown> =>
    HttpUtil.request(url, 'GET', data, headers, quiet),

  post: (url: string, data?: Data, headers?: Headers, quiet?: boolean): Promise<unknown> =>
    HttpUtil.request(url, 'POST', data, headers, quiet),

  async request(
    url: string,
    method: string,
    data?: Data,
    headers?: Headers,
    quiet = false,
  ): Promise<unknown> {
    if (!url) throw 'HttpUtil request url is empty!';
    const start = Date.now();
    try {
      return await bodyOf(packParams(url, method, data ?? null, headers));
    } finally {
      if (!quiet) console.log(`HttpUtil ${method} ${withoutQuery(url)} ${Date.now() - start}ms`);
    }
  },

  /** Texts stand as they are, other values as JSON. */
  toQueryString: (params: object): string =>
    Object.entries(params)
      .filter(([, value]) => value !== undefined)
      .map(([name, value]) => [name, typeof value === 'string' ? value : JSON.stringify(value)])
      .map(pair => pair.map(urlEncode).join('='))
      .join('&'),
};

function packParams(url: string, method: string, data: Data, given?: Headers): Request {
  const headers: Headers = { 'Content-Type': 'application/x-www-form-urlencoded', ...given };
  const isRecord = isObject(data) && !(data instanceof FormData);
  const inAddress = method === 'GET' || method === 'DELETE';
  const asJson = !inAddress && headers['Content-Type'].startsWith('application/json');
  const text = !isRecord ? data : asJson ? JSON.stringify(data) : HttpUtil.toQueryString(data);
  if (!inAddress) return { url, method, headers, body: text as BodyInit | null };
  const joint = url.includes('?') ? '&' : '?';
  return { url: text ? url + joint + text : url, method, headers, body: null };
}

async function bodyOf(request: Request): Promise<unknown> {
  const { status, statusText, text } = await inTime(exchange(request)).catch(({ reason }: Unanswered) => {
    throw reason === 'time-out' ? 'HttpUtil request timeout.' : 'HttpUtil request failed! [0]:';
  });
  if ((status < 200 || status > 299) && status !== 304)
    throw `[${status}]${statusText}:${withoutQuery(request.url)}`;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
}

function inTime(answer: Promise<Answer>): Promise<Answer> {
  let alarm: ReturnType<typeof setTimeout>;
  const lost = new Promise<never>((_, reject) => {
    alarm = setTimeout(reject, TIME_OUT, new Unanswered('time-out'));
  });
  return Promise.race([answer, lost]).finally(() => clearTimeout(alarm));
}
