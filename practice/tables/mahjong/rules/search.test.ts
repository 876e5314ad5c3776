/*
 * Compares the client's search and the judge with an exhaustive search on random hands.
 */
import { expect, it } from 'vitest';
import { seededRandom } from '../../../gateway/random';
import { checkSample, sampleHand } from './searchCheck.fixture';

it.each([
  { wilds: 0, hands: 400 },
  { wilds: 1, hands: 300 },
  { wilds: 2, hands: 120 },
  { wilds: 3, hands: 30 },
  { wilds: 4, hands: 8 },
])(
  'the client and the judge agree with the exhaustive search on $wilds wild tiles',
  { timeout: 30_000 },
  ({ wilds, hands }) => {
    // Seeded by the number of wild tiles, so a failure can be repeated.
    const random = seededRandom(wilds);
    // Every other hand has no melds, as seven pairs need.
    const melds = [0, 1, 0, 2, 0, 3, 0, 4];
    const checks = Array.from({ length: hands }, (_, i) =>
      checkSample(sampleHand(random, wilds, melds[i % melds.length])),
    );
    expect(checks.flatMap(check => check.faults)).toEqual([]);
    // Guards against agreement on hands that hardly ever win.
    expect(checks.filter(check => check.wins).length).toBeGreaterThan(hands / 5);
  },
);
