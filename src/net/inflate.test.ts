import { createHash } from 'node:crypto';
import { deflateSync, gzipSync } from 'node:zlib';
import { gzipSync as gzipWithName } from 'fflate';
import { describe, expect, it } from 'vitest';
import { inflate } from './inflate';

const tree = Buffer.from(JSON.stringify({ base: '100', rooms: Array.from({ length: 40 }, (_, i) => i * i) }));
const long = Buffer.from(
  Array.from({ length: 3000 }, (_, i) =>
    createHash('md5')
      .update(`${i % 2000}`)
      .digest('hex'),
  ).join(),
);

function attempt(data: Uint8Array): string | null {
  try {
    return Buffer.from(inflate(data)).toString('latin1');
  } catch {
    return null;
  }
}

describe.each([
  ['gzip', gzipSync],
  ['zlib', deflateSync],
])('%s data', (_, pack) => {
  it.each([0, 1, 9])('come back as they were packed at level %i', level => {
    for (const plain of [Buffer.alloc(0), tree, long])
      expect(plain.equals(inflate(pack(plain, { level })))).toBe(true);
  });

  it.each([0, 9])('never give other bytes when one bit is flipped, at level %i', level => {
    const packed = pack(tree, { level });
    const results = new Set<string | null>();
    for (let bit = 0; bit < packed.length * 8; bit++)
      results.add(attempt(packed.map((byte, i) => (i === bit >> 3 ? byte ^ (1 << (bit & 7)) : byte))));
    results.delete(tree.toString());
    expect([...results]).toEqual([null]);
  });

  it('are refused when they are cut short anywhere', () => {
    const packed = pack(tree);
    for (let length = 0; length < packed.length; length++)
      expect(attempt(packed.subarray(0, length))).toBeNull();
  });

  it('are refused beyond the limit', () => {
    expect(inflate(pack(tree), tree.length)).toHaveLength(tree.length);
    expect(() => inflate(pack(tree), tree.length - 1)).toThrow('more than');
    expect(() => inflate(pack(Buffer.alloc(5 << 20)))).toThrow('more than');
  });
});

it('reads past the name in a gzip header', () => {
  expect(attempt(gzipWithName(tree, { filename: 'tree.json' }))).toBe(tree.toString());
});
