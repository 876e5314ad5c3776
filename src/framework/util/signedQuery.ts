import { md5 } from '@noble/hashes/legacy.js';
import { deployment } from '../config/deployment';
import { urlEncode } from '../http/urls';
import { buffer2Base64 } from './base64';
import { Bytes2Str } from './byteTexts';

export const base64Encode = (bytes: ArrayLike<number>, start = 0, end = bytes.length): string =>
  buffer2Base64(Array.from(bytes).slice(start, end));

/** Shifts every character by one of the key's. Characters beyond one byte lose their upper part. */
export function secretKeyEncode(text: string, key: string): string {
  if (!text || !key) return text;
  const bytes = Array.from(
    { length: text.length },
    (_, i) => text.charCodeAt(i) + key.charCodeAt(i % key.length),
  );
  return buffer2Base64(bytes);
}

/**
 * The query of a call to the activity servers. They check the signature and unscramble the payload with the key that
 * they share with the client.
 */
export function signUrl(payload: unknown, appid = 1, field = 'args'): string {
  const key = deployment.keys.urlSign;
  const id = appid || 1;
  const secret = secretKeyEncode(JSON.stringify(payload), key);
  const signature = Bytes2Str(md5(new TextEncoder().encode(`appid=${id}|${field}=${secret}|${key}`)));
  return `appid=${id}&${field}=${urlEncode(secret)}&signature=${signature}`;
}
