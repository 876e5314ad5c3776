import { expect, it } from 'vitest';
import { privateRules } from '../tables/shuangkou/rules/hand.fixture';
import { readParameters } from './parameters';

it.each([
  [String.raw`a=1;b="x;\"y";c='z;';d=`, { a: 1, b: 'x;"y', c: 'z;', d: '' }],
  [String.raw`path="c:\q";next=2`, { path: String.raw`c:\q`, next: 2 }],
  ['text="two\nlines"', { text: 'two\nlines' }],
])('reads %j', (data, parameters) => {
  expect(readParameters(data)).toEqual(parameters);
});

it.each([
  ['parameters', readParameters],
  ['a rule', privateRules],
])('is soon through %s that are one long word', (_, read) => {
  const start = performance.now();
  read('a'.repeat(300_000));
  expect(performance.now() - start).toBeLessThan(2000);
});
