import { keepNewest } from '../keepNewest';
import { type HttpRequest, serveHttp } from '../serveHttp';
import { partnerServices, type Settle } from './partnerServices';

export interface Question {
  path: string;
  /** The fields of the body, or of the address. */
  fields: Record<string, unknown>;
  authorization?: string;
}

/** The platform behind the logins and payments inside WeChat. */
export interface PartnerPlatform {
  url: string;
  /** What it was asked last, in order. */
  asked: Question[];
  /** So many of the next questions end in an error. */
  failures: number;
  close(): void;
}

const MOST_ASKED = 100;
/** In bytes. */
const LONGEST_QUESTION = 16 * 1024;

export async function startPartnerPlatform(port = 0, settle?: Settle): Promise<PartnerPlatform> {
  const server = await serveHttp(request => answer(request), port, console.error, LONGEST_QUESTION);
  const services = partnerServices(server.url, settle);
  const platform: PartnerPlatform = { ...server, asked: [], failures: 0 };
  return platform;

  function answer(request: HttpRequest): number | object | undefined {
    const question = questionIn(request);
    platform.asked.push(question);
    keepNewest(platform.asked, MOST_ASKED);
    if (platform.failures > 0) {
      platform.failures--;
      return 500;
    }
    return services[`${request.method} ${question.path}`]?.(question);
  }
}

export function questionIn({ body, headers, path, query, type }: HttpRequest): Question {
  const isJson = type.startsWith('application/json');
  return {
    path,
    fields: isJson ? JSON.parse(body.toString()) : Object.fromEntries(query),
    authorization: headers.authorization,
  };
}
