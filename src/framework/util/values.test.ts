import { afterEach, expect, it } from 'vitest';
import { Platform } from '../config/platform';
import { pcFrame } from '../pcFrame';
import { bigIntAdd, bigIntAnd, bigIntmultiply, bigIntOr, bigIntStringOr, toBin } from './bigNumbers';
import { clone, getPro, MAKEUSERID, uniqueArray } from './values';

afterEach(() => void Reflect.deleteProperty(pcFrame, 'PLATFORM'));

it('copies deeply', () => {
  const value = { a: [1, { b: null }] };
  expect(clone(value)).toEqual(value);
  expect(clone(value).a).not.toBe(value.a);
  expect([clone(null), clone(undefined)]).toEqual([null, undefined]);
});

it('keeps the first or the last of equal values', () => {
  expect([uniqueArray([1, 2, 1, 3]), uniqueArray([1, 2, 1, 3], 1)]).toEqual([
    [1, 2, 3],
    [2, 1, 3],
  ]);
});

it('lists the hidden properties too, but on the desktop', () => {
  class Message {}
  pcFrame.PLATFORM = Platform.WEB;
  expect(getPro(Object.defineProperty({ a: 1 }, 'b', { value: 2 }))).toEqual({ a: 1, b: 2 });
  expect(getPro(Message.prototype)).toEqual({});
  pcFrame.PLATFORM = Platform.CEF;
  expect(getPro(Message.prototype)).toBe(Message.prototype);
});

it('tells all players apart', () => {
  expect([MAKEUSERID(0, 0), MAKEUSERID(10, 4), MAKEUSERID('10', '4')]).toEqual([
    0,
    10 * 2 ** 32 + 4,
    10 * 2 ** 32 + 4,
  ]);
});

it('counts beyond the largest exact number', () => {
  const high = `1${'0'.repeat(70)}`;
  expect(bigIntStringOr(high, '101')).toBe(String(2n ** 70n + 5n));
  expect([bigIntAdd('999', '1'), bigIntmultiply('0', '12'), bigIntmultiply('a', '1')]).toEqual([
    '1000',
    '0',
    '',
  ]);
  expect([toBin(-5), toBin(0), toBin('x'), bigIntAnd(6, 3), bigIntOr(6, 3)]).toEqual(['101', '0', 0, 2, 7]);
});
