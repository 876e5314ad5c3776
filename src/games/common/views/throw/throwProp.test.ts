import { expect, it, vi } from 'vitest';
import { canvas, pass, useHeadlessEngine } from '#engine/testing';
import '#lobby/base/props/propConfig';
import { throwProp } from './throwProp';

useHeadlessEngine();

const ROSE = 120267;
const throwAt = (x: number, propId: number, charm: number, landed: (charm: number) => void) =>
  throwProp(canvas(), { propId, charm }, { x: 0, y: 0 }, { x, y: 0 }, landed);

it('ends each of several flights by itself, and knows no strange prop', async () => {
  const landed = vi.fn();
  throwAt(500, ROSE, 0, landed);
  throwAt(-100, ROSE, 6, landed);
  throwAt(100, 1, 6, landed);
  await pass(350);
  expect(canvas().children.map(({ x }) => x)).toEqual([500, -100]);
  await pass(1300);
  expect([landed.mock.calls, canvas().children]).toEqual([[[6], [2]], []]);
});

it('is silent when it is cleared away in the air', async () => {
  const landed = vi.fn();
  throwAt(500, ROSE, 0, landed);
  await pass(100);
  canvas().destroyAllChildren();
  await pass(2000);
  expect(landed).not.toHaveBeenCalled();
});
