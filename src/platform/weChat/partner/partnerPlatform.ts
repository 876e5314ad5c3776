import * as read from '#framework/format/read';
import { HttpUtil } from './httpUtil';

/** Code 0 is success. What `data` holds depends on the service. */
const readAnswer = read.partial({ code: read.code, data: read.later, message: read.text });
export type PartnerAnswer = read.Read<typeof readAnswer>;

/** Asks a service of the partner platform. */
export async function askPartner(url: string, question: object, credentials = {}): Promise<PartnerAnswer> {
  const headers = {
    Accept: 'application/json, text/plain, */*',
    'Content-Type': 'application/json',
    ...credentials,
  };
  return readAnswer(await HttpUtil.post(url, question, headers, true));
}

/** Makes an attempt and, while it fails, up to three more. */
export async function persistently<T>(attempt: () => Promise<T>): Promise<T> {
  for (let retries = 3; retries > 0; retries--) {
    try {
      return await attempt();
    } catch {
      // The next one may be luckier.
    }
  }
  return attempt();
}
