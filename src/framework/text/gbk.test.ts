import { afterEach, describe, expect, it, vi } from 'vitest';
import { ByteToDimString, IsUTF8, TextDecoderGBK, TextEncoderGBK, W2AStringWithUrl } from './gbk';
import { codeOfUnit, unitOfCode } from './gbkTable';

const utf8 = (text: string) => [...new TextEncoder().encode(text)];

afterEach(() => vi.restoreAllMocks());

describe('the code table', () => {
  it('gives every two-byte code a unit of its own', () => {
    expect(new Set(unitOfCode).size - 1).toBe(23940);
    expect(codeOfUnit.filter(code => code !== 0)).toHaveLength(23940);
  });

  it('agrees with the platform on every hanzi', () => {
    const platform = new TextDecoder('gbk');
    const wrong: string[] = [];
    for (let unit = 0x4e00; unit <= 0x9fa5; unit++) {
      const code = codeOfUnit[unit];
      const hanzi = String.fromCharCode(unit);
      if (platform.decode(Uint8Array.of(code >> 8, code & 0xff)) !== hanzi) wrong.push(hanzi);
    }
    expect(wrong).toEqual([]);
  });

  it.each([
    [0x00b7, 0xa1a4],
    [0x2014, 0xa1aa],
    [0x2015, 0xa844],
    [0x01f9, 0xa8bf],
    [0x20ac, 0xa2e3],
    [0x00a4, 0xa1e8],
    [0x3000, 0xa1a1],
    [0xe5e5, 0xa3a0],
    [0xe7c7, 0xa8bc],
    [0x1e3f, 0],
    [0x0080, 0],
    [0xd83d, 0],
  ])('has U+%s at %s', (unit, code) => {
    expect(codeOfUnit[unit]).toBe(code);
  });
});

describe('TextEncoderGBK', () => {
  it.each([
    ['国A', [0xb9, 0xfa, 0x41]],
    ['é·', [0xe9, 0xb7]],
    ['a\0b', [0x61, 0x62]],
    ['好😀ḿ。', [0xba, 0xc3, 0x3f, 0x3f, 0xa1, 0xa3]],
  ])('encodes %j', (text, bytes) => {
    expect(TextEncoderGBK(text)).toEqual(bytes);
  });
});

describe('TextDecoderGBK', () => {
  it.each([
    [[0xb9, 0xfa, 0x41], '国A'],
    [[0xe9, 0x41], '\u9533'],
    [[0xa1, 0xa4, 0], '·\0'],
    [[0xb9], '\uffff'],
    [[0x81, 0x30, 0x41], '\uffffA'],
    [[0x80, 0x80, 0xff, 0xfe], '\uffff\uffff'],
  ])('decodes %j', (bytes, text) => {
    expect(TextDecoderGBK(bytes)).toBe(text);
    expect(TextDecoderGBK(Uint8Array.from(bytes))).toBe(text);
  });
});

it.each([
  [[], true],
  [[0xe4, 0xb8, 0xad], true],
  [[0xe4, 0xb8], false],
  [[0x41, 0x42, 0x43, 0xe4, 0xb8], true],
  [[0x42, 0x43, 0xe4, 0xb8], false],
  [[0x41, 0x42, 0xc3], true],
  [[0xc3], false],
  [[0xf0, 0x9f, 0x98, 0x80], false],
  [[0x80], false],
])('IsUTF8 of %j is %s', (bytes, accepted) => {
  expect(IsUTF8(bytes)).toBe(accepted);
});

describe('ByteToDimString', () => {
  it.each([
    ['UTF-8', utf8('中文'), '中文'],
    ['GBK', [0xd6, 0xd0, 0xce, 0xc4], '中文'],
    ['UTF-8 with an emoji', utf8('好运😀'), '好运😀'],
    ['UTF-8 cut off at its end', utf8('abc中').slice(0, -1), 'abc\ufffd'],
  ])('reads %s', (_, bytes, text) => {
    expect(ByteToDimString(bytes)).toBe(text);
  });

  it('answers "unknown" for what is no byte list', () => {
    const error = vi.spyOn(console, 'error').mockImplementation(() => {});
    expect(ByteToDimString(undefined as never)).toBe('unknown');
    expect(error).toHaveBeenCalledWith('ByteToDimString 错误信息：', 'IsUTF8', undefined);
  });
});

it.each([
  ['%D6%D0%CE%C4', '中文'],
  ['国%b9%fa-%41', '国国-A'],
  ['%4G%G4x%', '\x04x'],
  [12, ''],
])('W2AStringWithUrl of %j is %j', (text, decoded) => {
  expect(W2AStringWithUrl(text)).toBe(decoded);
});
