import { afterEach, expect, it } from 'vitest';
import { resizeWindow, setDesignSize, visible } from './screen';

afterEach(() => {
  setDesignSize(1334, 750, 'fixed-height');
  resizeWindow(1334, 750);
});

it.each([
  ['fixed-height', { width: 1000, height: 500, scale: 2 }],
  ['fixed-width', { width: 800, height: 400, scale: 2.5 }],
  ['show-all', { width: 1000, height: 500, scale: 2 }],
] as const)('a wide window shows a squarer design with the policy "%s"', (policy, expected) => {
  resizeWindow(2000, 1000);
  setDesignSize(800, 500, policy);
  expect(visible).toEqual(expected);
});
