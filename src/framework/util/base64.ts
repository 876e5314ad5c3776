import { stringToBytes } from './byteTexts';

/** Bytes turned at once; whole groups of three, so that the pieces join. */
const PIECE = 3 * 4096;

export function buffer2Base64(buffer: ArrayBuffer | ArrayLike<number>): string {
  const bytes = new Uint8Array(buffer);
  let text = '';
  // Spreading the bytes would take several times as long.
  for (let i = 0; i < bytes.length; i += PIECE)
    text += btoa(Reflect.apply(String.fromCharCode, null, bytes.subarray(i, i + PIECE)));
  return text;
}

/** The bytes of a text with plain line ends, one character for each byte. */
export const _utf8_encode = (text: string): string =>
  Array.from(stringToBytes(text.replaceAll('\r\n', '\n')) ?? [], byte => String.fromCharCode(byte)).join('');

export const base64encode = (text: string): string => btoa(_utf8_encode(text));

/** One character for each byte. What stands behind a "=" begins a new group. */
export const base64decode = (text: string): string =>
  text
    .replace(/[^A-Za-z\d+/=]/g, '')
    .split('=')
    .map(group => atob(group.length % 4 === 1 ? group.slice(0, -1) : group))
    .join('');
