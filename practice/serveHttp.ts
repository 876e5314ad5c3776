import { once } from 'node:events';
import {
  createServer,
  type IncomingHttpHeaders,
  type IncomingMessage,
  type Server,
  type ServerResponse,
} from 'node:http';
import type { AddressInfo, Socket } from 'node:net';

/** In bytes: room for a photo. */
const LARGEST_BODY = 4 * 1024 * 1024;

export const Status = {
  ok: 200,
  noContent: 204,
  unreadable: 400,
  foreign: 403,
  notFound: 404,
  tooLarge: 413,
} as const;

/** In words for the player. */
export const BUSY = '系统繁忙，请稍后再试';

/** No status, which a client takes for a lost answer: it would send a claim again for ever. */
const FAULT = { code: 500, message: BUSY };

/** The local servers are for this machine alone, unless they were opened to its network. */
export const place = {
  /** Where they listen. */
  host: '127.0.0.1',
  /** What they call themselves in the addresses that they hand out. */
  name: '127.0.0.1',
};

export const openTo = (host: string, name = host): void => void Object.assign(place, { host, name });

const ORIGIN = /^https?:\/\/([\w.-]+|\[::1\])(:\d+)?$/;

export interface HttpRequest {
  method: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
  /** The content type of the body; empty when none was named. */
  type: string;
  body: Buffer;
}

/** An answer that names its content type: a picture, a web page. */
export class Content {
  constructor(
    readonly type: string,
    readonly body: Uint8Array | string,
    /** Makes a browser save it instead of showing it. */
    readonly fileName?: string,
  ) {}
}

/** A number is a status, a text goes out as it is and a record as JSON; nothing is status 404. */
export type HttpAnswer = Content | number | string | object | undefined;

export type HttpService = (request: HttpRequest) => HttpAnswer | Promise<HttpAnswer>;

/** Opens a server at a port or at any free one; a taken port is an error. */
export async function listen(server: Server, port = 0) {
  server.listen(port, place.host);
  await once(server, 'listening');
  return {
    url: `http://${place.name}:${(server.address() as AddressInfo).port}`,
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}

/** Whether a page of another site asks, in the name of the player who happens to look at it. */
export function isForeign({ headers: { origin }, socket }: IncomingMessage): boolean {
  if (origin === undefined) return false;
  const site = ORIGIN.exec(origin)?.[1] ?? '';
  // On another device the page comes from the address at which it asks.
  return !['localhost', '127.0.0.1', '[::1]', place.name, socket.localAddress].includes(site);
}

/** The connections on which somebody waits for an answer. */
const waiting = new WeakSet<Socket>();

/** A browser waits for its answer before it asks again. Thousands of questions at once would keep all others waiting. */
function isNext({ socket }: IncomingMessage, response: ServerResponse): boolean {
  if (waiting.has(socket)) return false;
  waiting.add(socket);
  response.on('finish', () => waiting.delete(socket));
  return true;
}

/** Only the pages of this machine may read an answer or change anything. `failed` hears of a fault in the service. */
export function serveHttp(
  answer: HttpService,
  port = 0,
  failed: (error: unknown) => void = console.error,
  largestBody = LARGEST_BODY,
) {
  function answerTo(error: unknown): HttpAnswer {
    if (error instanceof SyntaxError || error instanceof URIError) return Status.unreadable;
    failed(error);
    return FAULT;
  }

  const server = createServer(async (message, response) => {
    if (!isNext(message, response)) return void message.destroy();
    const isOurs = !isForeign(message);
    if (isOurs) response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-headers', 'authorization, content-type');
    if (message.method === 'OPTIONS') return send(response, Status.noContent);
    if (message.method === 'POST' && !isOurs) return send(response, Status.foreign);
    const found = await read(message, largestBody)
      .then(
        request => (request ? answer(request) : Status.tooLarge),
        () => Status.unreadable,
      )
      .catch(answerTo);
    send(response, found);
  });
  return listen(server, port);
}

/** Nothing when the body is too large. Its rest is read and dropped, or the sender would not get the answer. */
async function read(message: IncomingMessage, largestBody: number): Promise<HttpRequest | undefined> {
  const parts: Buffer[] = [];
  let size = 0;
  for await (const part of message) {
    size += part.length;
    if (size <= largestBody) parts.push(part);
  }
  if (size > largestBody) return;
  const { pathname: path, searchParams: query } = new URL(message.url!, 'http://localhost');
  const { headers } = message;
  const type = headers['content-type'] ?? '';
  return { method: message.method!, path, query, headers, type, body: Buffer.concat(parts) };
}

function send(response: ServerResponse, answer: HttpAnswer = Status.notFound): void {
  if (typeof answer === 'number') return void response.writeHead(answer).end();
  const { type, body, fileName } = contentOf(answer);
  if (fileName) response.setHeader('content-disposition', `attachment; filename="${fileName}"`);
  response.writeHead(Status.ok, { 'content-type': type }).end(body);
}

export function contentOf(answer: string | object): Content {
  if (answer instanceof Content) return answer;
  if (typeof answer === 'string') return new Content('text/plain; charset=utf-8', answer);
  return new Content('application/json', JSON.stringify(answer));
}
