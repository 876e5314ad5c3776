/*
 * Builds small archives in memory and checks that unpack returns only files, and throws with the
 * entry's name when one entry is refused.
 */
import { strToU8, zipSync } from 'fflate';
import { expect, it } from 'vitest';
import { unpack } from './unpack';

it('gives the files of an archive', () => {
  const archive = zipSync({ 'a/b..c.txt': strToU8('text'), 'a/': new Uint8Array() });
  expect(unpack(archive)).toEqual({ 'a/b..c.txt': strToU8('text') });
});

it.each(['../a', 'a/../../b', 'a/..', '/a', 'C:/a', 'a\\b'])(
  'takes nothing from an archive with "%s"',
  name => {
    expect(() => unpack(zipSync({ good: strToU8('a'), [name]: strToU8('b') }))).toThrow(name);
  },
);

it('takes nothing from an archive with a link', () => {
  // The mode belongs in the upper 16 bits; multiplying keeps the number positive, where a shift
  // would make it negative.
  const link = 0o120777 * 2 ** 16;
  expect(() => unpack(zipSync({ link: [strToU8('/etc'), { os: 3, attrs: link }] }))).toThrow('link');
});
