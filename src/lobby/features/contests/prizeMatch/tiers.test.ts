import { expect, it } from 'vitest';
import { daJiangSaiController } from './daJiangSaiController';

it.each([
  [11, 10, true],
  [19, 11, false],
  [101, 100, true],
  [0, 100, true],
  [0, 101, false],
  [1, 2, false],
])('knows whether place %i wins less than %i', (rank, before, isLess) =>
  expect(daJiangSaiController.isDownRankAward(rank, before)).toBe(isLess),
);
