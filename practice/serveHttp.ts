import { once } from 'node:events';
import { createServer, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface HttpRequest {
  method: string;
  path: string;
  query: URLSearchParams;
  body: string;
}

/** Opens a server to this machine alone, at a port or at any free one; a taken port is an error. */
export async function listen(server: Server, port = 0, host = '127.0.0.1') {
  server.listen(port, host);
  await once(server, 'listening');
  return {
    url: `http://${host}:${(server.address() as AddressInfo).port}`,
    close() {
      server.closeAllConnections();
      server.close();
    },
  };
}

/** Any page may ask. An answer that is no text goes out as JSON; none at all is status 404. */
export function serveHttp(
  answer: (request: HttpRequest) => string | object | undefined,
  port = 0,
  host = '127.0.0.1',
) {
  const server = createServer(async (message, response) => {
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-headers', 'authorization, content-type');
    if (message.method === 'OPTIONS') return response.writeHead(204).end();
    const found = answer(await read(message));
    if (found === undefined) response.writeHead(404).end();
    else response.end(typeof found === 'string' ? found : JSON.stringify(found));
  });
  return listen(server, port, host);
}

async function read(message: IncomingMessage): Promise<HttpRequest> {
  const { pathname: path, searchParams: query } = new URL(message.url!, 'http://localhost');
  const parts: Buffer[] = [];
  for await (const part of message) parts.push(part);
  return { method: message.method!, path, query, body: Buffer.concat(parts).toString() };
}
