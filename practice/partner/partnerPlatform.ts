import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import { listen } from '../serveHttp';
import { partnerServices } from './partnerServices';

export interface Question {
  path: string;
  /** The fields of the body, or of the address. */
  fields: Record<string, any>;
  authorization?: string;
}

/** The platform behind the logins and payments inside WeChat. */
export interface PartnerPlatform {
  url: string;
  /** What it was asked, in order. */
  asked: Question[];
  /** So many of the next questions end in an error. */
  failures: number;
  close(): void;
}

export async function startPartnerPlatform(port = 0): Promise<PartnerPlatform> {
  const server = createServer((request, response) => {
    // The client's page comes from another address.
    response.setHeader('access-control-allow-origin', '*');
    response.setHeader('access-control-allow-headers', 'authorization, content-type');
    if (request.method === 'OPTIONS') response.writeHead(204).end();
    else answer(request, response).catch(() => response.writeHead(400).end());
  });
  const { url, close } = await listen(server, port);
  const platform: PartnerPlatform = { url, close, asked: [], failures: 0 };
  const services = partnerServices(platform.url);
  return platform;

  async function answer(request: IncomingMessage, response: ServerResponse): Promise<void> {
    const question = await read(request);
    platform.asked.push(question);
    const service = services[`${request.method} ${question.path}`];
    if (platform.failures > 0) {
      platform.failures--;
      response.writeHead(500).end();
    } else if (service) response.end(JSON.stringify(service(question)));
    else response.writeHead(404).end();
  }
}

async function read(request: IncomingMessage): Promise<Question> {
  const { pathname, searchParams } = new URL(request.url!, 'http://localhost');
  let body = '';
  for await (const part of request) body += part;
  const { authorization, 'content-type': type } = request.headers;
  const fields = type?.startsWith('application/json') ? JSON.parse(body) : Object.fromEntries(searchParams);
  return { path: pathname, fields, authorization };
}
