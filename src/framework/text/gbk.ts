import { codeOfUnit, NO_UNIT, unitOfCode } from './gbkTable';

const QUESTION_MARK = 0x3f;

const utf8 = new TextDecoder('utf-8', { ignoreBOM: true });
const strictUtf8 = new TextDecoder('utf-8', { ignoreBOM: true, fatal: true });
const utf16 = new TextDecoder('utf-16le', { ignoreBOM: true });

/**
 * Text to GBK bytes. Characters below U+0100 go through as one byte each, so that a text made of bytes stays
 * what it is; a character that GBK lacks (an emoji) becomes one "?".
 */
export function TextEncoderGBK(text: string): number[] {
  const bytes: number[] = [];
  for (const character of text) {
    const unit = character.codePointAt(0)!;
    if (unit === 0) continue;
    if (unit < 0x100) {
      bytes.push(unit);
    } else {
      const code = unit < 0x10000 ? codeOfUnit[unit] : 0;
      if (code) bytes.push(code >> 8, code & 0xff);
      else bytes.push(QUESTION_MARK);
    }
  }
  return bytes;
}

/** GBK bytes to text; a code without a character gives U+FFFF. */
export function TextDecoderGBK(bytes: ArrayLike<number>): string {
  const units = new Uint16Array(bytes.length);
  let length = 0;
  for (let i = 0; i < bytes.length; i++) {
    const lead = bytes[i] & 0xff;
    if (lead < 0x80) {
      units[length++] = lead;
    } else {
      i++;
      units[length++] = i < bytes.length ? unitOfCode[((lead << 8) | (bytes[i] & 0xff)) - 0x8000] : NO_UNIT;
    }
  }
  return utf16.decode(units.subarray(0, length));
}

/**
 * Whether the bytes pass for UTF-8: sequences of up to three bytes, of which the last may be cut off when enough
 * stands before it. Overlong forms are not looked for.
 */
export function IsUTF8(bytes: ArrayLike<number>): boolean {
  const { length } = bytes;
  for (let i = 0; i < length; ) {
    const lead = bytes[i++] & 0xff;
    if (lead < 0x80) continue;
    if (lead < 0xc0 || lead >= 0xf0) return false;
    const following = lead < 0xe0 ? 1 : 2;
    if (i + following > length && length >= 2 * following + 1) return true;
    for (let n = 0; n < following; n++) {
      // Past the end there is no byte to pass the test.
      if ((bytes[i++] & 0xc0) !== 0x80) return false;
    }
  }
  return true;
}

/** Bytes of either encoding to text: UTF-8 where they can be, else GBK. */
export function ByteToDimString(bytes: ArrayLike<number>): string {
  let step = 'IsUTF8';
  try {
    const loose = IsUTF8(bytes);
    step = 'utf-8';
    const typed = bytes instanceof Uint8Array ? bytes : Uint8Array.from(bytes);
    if (loose) return utf8.decode(typed);
    try {
      // The test above knows no four-byte sequences, which emoji need.
      return strictUtf8.decode(typed);
    } catch {
      step = 'gbk';
      return TextDecoderGBK(typed);
    }
  } catch {
    console.error('ByteToDimString 错误信息：', step, bytes);
    return 'unknown';
  }
}

/** A text with percent-escaped GBK bytes, as the desktop shell puts it into the page's address, to text. */
export function W2AStringWithUrl(text: unknown): string {
  if (typeof text !== 'string') return '';
  const unescaped = text.replace(/%([\s\S]{0,2})/g, (_, digits: string) =>
    String.fromCharCode(Number.parseInt(/^[\da-f]*/i.exec(digits)![0], 16) || 0),
  );
  return TextDecoderGBK(TextEncoderGBK(unescaped));
}

// Scripts of the host page call them by name.
Object.assign(globalThis, { TextEncoderGBK, TextDecoderGBK, IsUTF8, ByteToDimString, W2AStringWithUrl });
