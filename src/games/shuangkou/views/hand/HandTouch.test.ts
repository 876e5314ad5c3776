import { describe, expect, it } from 'vitest';
import { sweptCards } from './HandTouch';

describe('a finger on five cards, of which the second is raised', () => {
  // Their left edges are at 0, 50, 100, 150 and 200, and the last one ends at 351.
  const places = [0, 1, 2, 3, 4].map(idx => ({ x: 75.5 + 50 * idx, y: idx === 1 ? 30 : 0 }));

  it.each([
    ['taps the card on top', [120, 0], [120, 0], [2]],
    ['taps the face of the last', [340, 0], [330, 0], [4]],
    ['wobbles over an edge', [148, 0], [152, 0], [2]],
    ['stays on the part of a raised card that stands out', [180, 120], [170, 120], [1]],
    ['slides to the right', [20, 0], [160, 0], [0, 1, 2, 3]],
    ['slides to the left, and off the hand', [300, 0], [110, 200], [2, 3, 4]],
    ['slides past the first card', [60, 0], [-90, 0], [0, 1]],
    ['begins beside the hand', [120, 140], [20, 0], []],
  ])('%s', (_, [x, y], to, swept) => {
    expect(sweptCards(places, { x, y }, { x: to[0], y: to[1] })).toEqual(swept);
  });
});
