import { expect, it } from 'vitest';
import { faceOf, tokenFace } from './awardFaces';
import { topUpFor } from './dialogs/topUp';
import type { Award, Task } from './records';
import { afterDraws, inOrder, nextTarget } from './screen/taskRules';

const award = (more: Partial<Award>): Award => ({
  id: 0,
  type: 'gold',
  name: '金币x5',
  count: 1,
  prefix: '4',
  intro: '',
  extra: 0,
  ...more,
});

it.each([
  ['gold', 1500, 1, '1500'],
  ['gold', 10_000, 1, '10000'],
  ['gold', 5000, 3, '1.5万'],
  ['dprop', 7, 3, '21天'],
  ['dprop', 5000, 3, '15000天'],
  ['dprop', 10_000, 3, '永久'],
])('writes %s of %i, had %i times, as %s', (type, count, times, amount) => {
  expect(faceOf(award({ type, count }), times)).toMatchObject({ name: '金币', amount });
});

it('gives the grand prize its own picture, and an unknown prop none', () => {
  expect(faceOf(award({ type: 'token', prefix: '1' })).look).not.toEqual(tokenFace(1).look);
  expect(faceOf(award({ type: 'prop', id: 7 })).look).toEqual({ picture: '' });
});

it.each([
  { held: 30, boxes: 3, offered: 1, bought: 3 },
  { held: 0, boxes: 1, offered: 3, bought: 1 },
  { held: 100, boxes: 20, offered: 0, bought: 13 },
])('tops $held diamonds up for $boxes boxes', ({ held, boxes, offered, bought }) => {
  const products = [680, 300, 300, 60, 680].map((itemqty, id) => ({ itemqty, id }));
  expect(topUpFor(products, { held, price: 60, boxes })).toEqual({
    product: products[offered],
    boxes: bought,
  });
});

it('lists what can be claimed first and what is used up last', () => {
  const tasks = [1, -1, 0].map(status => ({ status, left_times: Number(status < 1) }) as Task);
  expect(inOrder(tasks).map(task => task.status)).toEqual([0, -1, 1]);
});

it.each([
  [[-1, -1, -1], undefined],
  [[1, -1, -1], 30],
  [[1, 1, 1], undefined],
  [[], undefined],
])('after 25 draws, with thresholds %j, points at %s', (states, num) => {
  const thresholds = states.map((status, i) => ({ num: 10 + 20 * i, token: 1, status }));
  expect(nextTarget(afterDraws(thresholds, 25), 25)?.num).toBe(num);
});
