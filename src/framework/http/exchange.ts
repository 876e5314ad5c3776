import { runStarts } from '#engine/lifecycle';

/** Milliseconds until a request counts as lost. */
export const TIME_OUT = 20_000;
/** In characters a millisecond. A photo takes longer than any answer. */
const SLOWEST_LINE = 10;

export interface Request {
  method: string;
  url: string;
  headers: Record<string, string>;
  body: BodyInit | null;
}

export interface Answer {
  status: number;
  /** The server's word for the status, where it has sent one. */
  statusText: string;
  text: string;
}

/** Why a request got no answer. */
export class Unanswered {
  constructor(
    readonly reason: 'time-out' | 'network',
    readonly cause?: unknown,
  ) {}
}

/** Sends one request. Any status is an answer; without one the promise fails with `Unanswered`. */
export async function exchange(request: Request): Promise<Answer> {
  // A service that the deployment leaves out has a path alone. The page's own server must not get what it was to have.
  if (request.url.startsWith('/')) throw new Unanswered('network');
  const answer = typeof XMLHttpRequest === 'undefined' ? byFetch(request) : byPage(request);
  return answer.finally(runStarts);
}

function byPage({ method, url, headers, body }: Request): Promise<Answer> {
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest();
    try {
      request.open(method, url);
      request.timeout = TIME_OUT + (typeof body === 'string' ? Math.trunc(body.length / SLOWEST_LINE) : 0);
      for (const name in headers) request.setRequestHeader(name, headers[name]);
      request.onload = () => {
        const { status, statusText, responseText } = request;
        resolve({ status, statusText, text: responseText });
      };
      request.ontimeout = () => reject(new Unanswered('time-out'));
      request.onerror = event => reject(new Unanswered('network', event));
      request.send(body as XMLHttpRequestBodyInit | null);
    } catch (error) {
      // An address that is none.
      reject(new Unanswered('network', error));
    }
  });
}

/** For tests and tools, which run without a page. */
async function byFetch({ method, url, headers, body }: Request): Promise<Answer> {
  const abort = new AbortController();
  const timer = setTimeout(() => abort.abort(), TIME_OUT);
  try {
    const answer = await fetch(url, {
      method,
      headers,
      body: method === 'GET' ? null : body,
      signal: abort.signal,
    });
    return { status: answer.status, statusText: answer.statusText, text: await answer.text() };
  } catch (error) {
    throw new Unanswered(abort.signal.aborted ? 'time-out' : 'network', error);
  } finally {
    clearTimeout(timer);
  }
}
