import { expect, it } from 'vitest';
import { isAccountName, passwordFault } from './accountRules';

it.each([
  ['湖边风', true],
  ['湖边听风雨夜', false],
  ['abc', false],
  ['abcd', true],
  ['abcdefghijk', false],
  ['1abcd', false],
  ['ab cd', false],
  ['ab#cd', false],
  ['ab%cd', false],
])('the account name "%s" will do: %s', (name, isFine) => {
  expect(isAccountName(name)).toBe(isFine);
});

const length = '密码长度必须是6-14个字符';
const signs = '密码只能由数字或字母组成';
const weak = '密码强度太低，请重新输入';

it.each([
  ['', length],
  ['ab12c', length],
  ['a1b2c3d4e5f6g7h', length],
  ['密码密码', signs],
  ['abc_123x', signs],
  ['xkq123', weak],
  ['xkq132', null],
  ['aaaaaaaa', weak],
  ['abcdefgh', weak],
  ['87654321', weak],
  // Upper and lower case are different letters.
  ['aAaAaAaA', null],
  ['qmzxkwp', null],
  ['a7k2p9x4m1', null],
])('the password "%s" has the fault %s', (password, fault) => {
  expect(passwordFault(password)).toBe(fault);
});
