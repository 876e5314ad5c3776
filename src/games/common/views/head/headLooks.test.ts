import { expect, it } from 'vitest';
import { dressOf } from './headLooks';

const VIP = 120182;

it.each([
  [[VIP], 0, { frame: { id: VIP, animation: 'animation1' } }],
  [[VIP], 15, { frame: { id: VIP, animation: 'animation10' } }],
  [[120184, 120185, VIP], 3, { frame: { id: 120185, animation: 'animation' } }],
  [[120208, 120209], 3, { title: 120209 }],
])('%j at VIP level %i', (props, level, dress) => {
  expect(dressOf(props, level)).toEqual(dress);
});
