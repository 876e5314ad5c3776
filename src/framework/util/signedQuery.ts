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
  // A plain loop, since the text can be a photo.
  const bytes = new Uint8Array(text.length);
  for (let i = 0; i < bytes.length; i++) bytes[i] = text.charCodeAt(i) + key.charCodeAt(i % key.length);
  return buffer2Base64(bytes);
}

/** Only one byte of each character is sealed, so typed text travels as escapes. */
const asciiJson = (payload: unknown): string =>
  JSON.stringify(payload)?.replace(
    /[\u0080-\uffff]/g,
    unit => `\\u${unit.charCodeAt(0).toString(16).padStart(4, '0')}`,
  );

/**
 * The query of a call to the activity servers. They check the signature and unscramble the payload with the key that
 * they share with the client.
 */
export function signUrl(payload: unknown, appid = 1, field = 'args'): string {
  const key = deployment.keys.urlSign;
  const id = appid || 1;
  const secret = secretKeyEncode(asciiJson(payload), key);
  const signature = Bytes2Str(md5(new TextEncoder().encode(`appid=${id}|${field}=${secret}|${key}`)));
  return `appid=${id}&${field}=${urlEncode(secret)}&signature=${signature}`;
}
