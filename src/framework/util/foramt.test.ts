/*
 * Checks the shortened forms of amounts and names. Amounts are cut, not rounded: 15000 without
 * decimals is 1万, and 12345 as coins is 1.23万.
 */
import { expect, it } from 'vitest';
import { Foramt } from './foramt';

const { toChineseNum, toChineseWan, toSpecialChineseWan, shortenStringWithSymbol, percentage } = Foramt;

it.each([
  [10000, '10000'],
  [11500, '1.15万'],
  [12345, '1.23万'],
  [-1234567, '-123.4万'],
  [12345678, '1234万'],
  [-5, '-5'],
])('coins: %i is %s', (n, text) => {
  expect(toSpecialChineseWan(n)).toBe(text);
});

it.each([
  [9999, 0, 9999],
  [100000000, 0, '10000万'],
  [123456789, 1, '1.2亿'],
  [15000, 0, '1万'],
  [20000, 1, '2万'],
])('units: %i with %i decimals is %s', (n, digits, text) => {
  expect(toChineseNum(n, digits)).toBe(text);
});

it('whole 万 and shares', () => {
  expect([toChineseWan(10000), toChineseWan(9999), percentage(0.1234, 1)]).toEqual(['1万', '9999', '12.3%']);
});

// A Chinese character counts as two columns, so a width of 8 keeps four. In the phone number, 3
// digits stay in front, and those after the first seven return behind the symbol.
it.each<[Parameters<typeof shortenStringWithSymbol>, string]>([
  [['玩家的名字太长了', '...', 8], '玩家的名...'],
  [['abc', '...', 8], 'abc'],
  [['abcdefghij', '...', 8], 'abcdefgh...'],
  [['13812345678', '****', 3, 6], '138****5678'],
  [['', '...', 8], ''],
  [[5, '...', 8], ''],
])('%j is cut to %s', (args, text) => {
  expect(shortenStringWithSymbol(...args)).toBe(text);
});
