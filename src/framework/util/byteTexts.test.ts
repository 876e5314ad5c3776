/*
 * Checks the conversions between texts, bytes, hexadecimal and Base64, with Node's Buffer as the
 * independent reference for Base64.
 */
import { expect, it } from 'vitest';
import { base64decode, base64encode, buffer2Base64 } from './base64';
import { Bytes2Str, bytesToString, Str2Bytes, stringToBytes, stringToBytesForUTF8 } from './byteTexts';
import { firstToUpperCase, trim } from './plainTexts';
import { base64Encode } from './signedQuery';

// The emoji is the pair d83d de00. Unit by unit each half takes three bytes, ed a0 bd and ed b8
// 80; standard UTF-8 takes four for the whole.
it.each([
  ['é中', [0xc3, 0xa9, 0xe4, 0xb8, 0xad], [0xc3, 0xa9, 0xe4, 0xb8, 0xad]],
  ['😀', [0xed, 0xa0, 0xbd, 0xed, 0xb8, 0x80], [0xf0, 0x9f, 0x98, 0x80]],
])('%s has two forms, which both read back', (text, byUnit, utf8) => {
  expect([stringToBytes(text), stringToBytesForUTF8(text)]).toEqual([byUnit, utf8]);
  expect([bytesToString(byUnit), bytesToString(utf8)]).toEqual([text, text]);
});

it('leaves an empty text out, and makes half a pair a replacement character', () => {
  expect([stringToBytes(''), stringToBytesForUTF8('\ud83dA')]).toEqual([null, [0xef, 0xbf, 0xbd, 0x41]]);
});

// A byte that breaks a sequence is read again as a new start, so the 0x41 after 0xe4 survives as
// A. The four-byte case decodes to 0x1fffff, beyond the last code point 0x10ffff.
it.each([
  [[0x41, 0x80, 0x42], 'A\ufffdB'],
  [[0xe4, 0xb8], '\ufffd'],
  [[0xe4, 0x41], '\ufffdA'],
  [[0xf7, 0xbf, 0xbf, 0xbf], '\ufffd'],
  ['text', 'text'],
])('reads %j as %s', (bytes, text) => {
  expect(bytesToString(bytes)).toBe(text);
});

it('speaks hexadecimal', () => {
  expect([Bytes2Str([0, 255]), Str2Bytes('00ff'), Str2Bytes('0ff')]).toEqual(['00ff', [0, 255], null]);
});

it('speaks Base64', () => {
  // Long enough to need nine pieces of 12288 bytes, so a wrong join between pieces would show. The
  // typed array keeps i * 7 modulo 256.
  const bytes = Uint8Array.from({ length: 100_000 }, (_, i) => i * 7);
  expect(buffer2Base64(bytes.buffer)).toBe(Buffer.from(bytes).toString('base64'));
  expect(base64Encode([1, 2, 3, 4], 1, 3)).toBe(Buffer.from([2, 3]).toString('base64'));
  expect(base64encode('é\r\n')).toBe(Buffer.from('é\n').toString('base64'));
  // Decoding gives one character per byte, so é comes back as two. The lone fifth character of
  // QUJDR holds no whole byte and is dropped.
  expect(['w6kK', 'QQ==QkM=', 'QUJD\nRA', 'QUJDR'].map(base64decode)).toEqual(['Ã©\n', 'ABC', 'ABCD', 'ABC']);
});

it('trims and capitalises', () => {
  expect([trim(' a b\n'), firstToUpperCase('Room list item'), firstToUpperCase()]).toEqual([
    'ab',
    'Room List item',
    '',
  ]);
});
