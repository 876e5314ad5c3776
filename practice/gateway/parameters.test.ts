import { expect, it } from 'vitest';
import { readParameters } from './parameters';

it.each([
  [String.raw`a=1;b="x;\"y";c='z;';d=`, { a: 1, b: 'x;"y', c: 'z;', d: '' }],
  [String.raw`path="c:\q";next=2`, { path: String.raw`c:\q`, next: 2 }],
  ['text="two\nlines"', { text: 'two\nlines' }],
])('reads %j', (data, parameters) => {
  expect(readParameters(data)).toEqual(parameters);
});
