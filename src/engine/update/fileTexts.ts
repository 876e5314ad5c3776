import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { host } from '../host/host';

/** The text of a file of the host, or null when there is none. */
export function readText(path: string): string | null {
  const data = host.files?.read(path);
  return data ? new TextDecoder().decode(data) : null;
}

export const writeText = (path: string, text: string): boolean =>
  host.files?.write(path, new TextEncoder().encode(text)) ?? false;

const md5Of = (data: Uint8Array): string => bytesToHex(md5(data));

/** The MD5 digest of a file of the host in lower-case hexadecimal digits, or null when there is none. */
export function digestOf(path: string): string | null {
  const data = host.files?.read(path);
  return data ? md5Of(data) : null;
}
