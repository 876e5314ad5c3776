const REPLACEMENT = 0xfffd;

export const Bytes2Str = (bytes: ArrayLike<number>): string =>
  Array.from(bytes, byte => (byte & 0xff).toString(16).padStart(2, '0')).join('');

/** Nothing for half a byte. */
export function Str2Bytes(hex: string): number[] | null {
  if (hex.length % 2) return null;
  return (hex.match(/../g) ?? []).map(digits => Number.parseInt(digits, 16));
}

/**
 * Encodes every UTF-16 unit by itself, so that an emoji takes six bytes. An empty text gives nothing, which leaves
 * the field of a message unset.
 */
export function stringToBytes(text?: string | null): number[] | null {
  if (!text) return null;
  const bytes: number[] = [];
  for (let i = 0; i < text.length; i++) {
    const unit = text.charCodeAt(i);
    if (unit < 0x80) bytes.push(unit);
    else if (unit < 0x800) bytes.push(0xc0 | (unit >> 6), 0x80 | (unit & 0x3f));
    else bytes.push(0xe0 | (unit >> 12), 0x80 | ((unit >> 6) & 0x3f), 0x80 | (unit & 0x3f));
  }
  return bytes;
}

/** Standard UTF-8. */
export const stringToBytesForUTF8 = (text: string): number[] => [...new TextEncoder().encode(text)];

/** Reads both forms of UTF-8 above. What is no character becomes U+FFFD. */
export function bytesToString(bytes: ArrayLike<number> | string): string {
  if (typeof bytes === 'string') return bytes;
  let text = '';
  for (let i = 0; i < bytes.length; ) {
    const lead = bytes[i++] & 0xff;
    const following = lead < 0xc0 ? 0 : lead < 0xe0 ? 1 : lead < 0xf0 ? 2 : 3;
    let code = following ? lead & (0x3f >> following) : lead < 0x80 ? lead : REPLACEMENT;
    for (let n = 0; n < following; n++) {
      if ((bytes[i] & 0xc0) !== 0x80) {
        code = REPLACEMENT;
        break;
      }
      code = (code << 6) | (bytes[i++] & 0x3f);
    }
    text += String.fromCodePoint(code > 0x10ffff ? REPLACEMENT : code);
  }
  return text;
}
