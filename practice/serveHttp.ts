import { once } from 'node:events';
import { createServer, type IncomingHttpHeaders, type IncomingMessage, type Server } from 'node:http';
import type { AddressInfo } from 'node:net';

export interface HttpRequest {
  method: string;
  path: string;
  query: URLSearchParams;
  headers: IncomingHttpHeaders;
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

/** Any page may ask. A number is a status, a text goes out as it is and a record as JSON; nothing is status 404. */
export function serveHttp(
  answer: (request: HttpRequest) => number | string | object | undefined,
  port = 0,
  host = '127.0.0.1',
) {
  const server = createServer(async (message, response) => {
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-headers', 'authorization, content-type');
    if (message.method === 'OPTIONS') return response.writeHead(204).end();
    const found = await read(message)
      .then(answer)
      .catch(() => 400);
    if (typeof found === 'object') response.end(JSON.stringify(found));
    else if (typeof found === 'string') response.end(found);
    else response.writeHead(found ?? 404).end();
  });
  return listen(server, port, host);
}

async function read(message: IncomingMessage): Promise<HttpRequest> {
  const { pathname: path, searchParams: query } = new URL(message.url!, 'http://localhost');
  const { headers } = message;
  const parts: Buffer[] = [];
  for await (const part of message) parts.push(part);
  return { method: message.method!, path, query, headers, body: Buffer.concat(parts).toString() };
}
