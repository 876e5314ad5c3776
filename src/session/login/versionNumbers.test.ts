import { expect, it } from 'vitest';
import { resVersion2Number, stringVersion2Number } from './versionNumbers';

it.each([
  ['1.42108.220228.1', 5229660],
  ['1.42108.20220228.7', 30395484],
  ['1.42108.240315.600', -1777348497],
  ['1.42108..1', 0],
  ['1.42108.220228', 0],
  ['', 0],
  [undefined, 0],
])('packs the resource version %s into %i', (version, number) => {
  expect(resVersion2Number(version)).toBe(number);
});

it.each([
  ['1.0.35', 10035],
  ['2.3.4.5', 20304],
  ['1.5', 1.5],
  ['', 0],
  [undefined, 0],
])('makes the package version %s the number %d', (version, number) => {
  expect(stringVersion2Number(version)).toBe(number);
});
