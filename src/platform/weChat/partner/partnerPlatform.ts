import { isObject } from '#framework/util/jsonRecord';
import { HttpUtil } from './httpUtil';

export interface PartnerAnswer {
  /** 0 for success. */
  code?: number;
  data?: any;
  message?: string;
}

/** Asks a service of the partner platform. */
export async function askPartner(url: string, question: object, credentials = {}): Promise<PartnerAnswer> {
  const headers = {
    Accept: 'application/json, text/plain, */*',
    'Content-Type': 'application/json',
    ...credentials,
  };
  const answer = await HttpUtil.post(url, question, headers, true);
  return isObject(answer) ? answer : {};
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
