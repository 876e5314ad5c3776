import { expect, it } from 'vitest';
import { ReqPlayerConnect } from '#net/connection/srsMessages';
import { UserType } from '#session/login/codes';
import { fastest } from '../fastest.fixture';
import { privateRules } from '../tables/shuangkou/rules/hand.fixture';
import { proofs } from './login/proofs';
import { readParameters } from './parameters';
import { testWorld } from './world.fixture';

it.each([
  [String.raw`a=1;b="x;\"y";c='z;';d=`, { a: 1, b: 'x;"y', c: 'z;', d: '' }],
  [String.raw`path="c:\q";next=2`, { path: String.raw`c:\q`, next: 2 }],
  ['text="two\nlines"', { text: 'two\nlines' }],
])('reads %j', (data, parameters) => {
  expect(readParameters(data)).toEqual(parameters);
});

it('gives up a broken text about as fast as it reads a sound one', () => {
  const timeFor = (pair: string) => fastest(() => readParameters(pair.repeat(10_000)));
  expect(timeFor(String.raw`a="\q";`) / timeFor(String.raw`a="\n";`)).toBeLessThan(6);
});

const readCode = (code: string) => {
  const [prove] = proofs[UserType.vkr];
  return prove(new ReqPlayerConnect({ data: Buffer.from(`V2&${code}`) }), testWorld().players);
};

it.each([
  ['a', 'parameters', readParameters],
  ['a', 'a rule', privateRules],
  ['"session":"a"', 'a signed code', readCode],
])('is soon through %j again and again in %s', (words, _, read) => {
  const start = performance.now();
  read(words.repeat(300_000 / words.length));
  expect(performance.now() - start).toBeLessThan(2000);
});
