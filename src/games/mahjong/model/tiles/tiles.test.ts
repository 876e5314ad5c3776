import { expect, it } from 'vitest';
import { cardToVal } from './tiles';

it('numbers the pictures with the dots before the bamboos, and has none for flowers and marks', () => {
  const faces = [17, 25, 49, 57, 33, 41, 65, 68, 81, 83];
  expect(faces.map(cardToVal)).toEqual([1, 9, 10, 18, 19, 27, 28, 31, 32, 34]);
  expect([-1, 0, 97, 109, 114].map(cardToVal)).toEqual([0, 0, 0, 0, 0]);
});
