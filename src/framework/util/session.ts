import { Bytes2Str } from './byteTexts';

const BYTES = 16;

/** The text form of 16 bytes: groups of 8, 4, 4, 4 and 12 upper-case hexadecimal digits. */
export const guidText = (bytes: ArrayLike<number>): string =>
  Bytes2Str(bytes)
    .toUpperCase()
    .replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');

export const SESSION = {
  /** A session id as the HTTP services know it. Its first three groups are stored little-endian. */
  sessionEncode(bytes: ArrayLike<number>): string {
    if (bytes.length < BYTES) throw new Error(`a session id has ${BYTES} bytes, not ${bytes.length}`);
    return guidText([3, 2, 1, 0, 5, 4, 7, 6, 8, 9, 10, 11, 12, 13, 14, 15].map(i => bytes[i]));
  },
};
