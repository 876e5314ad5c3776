/*
 * Resizes the window under a picture that has `Cover`, then checks its scale and place.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { part, resizeWindow, setDesignSize } from '#engine';
import { canvas, useHeadlessEngine } from '#engine/testing';
import { Cover } from './cover';

useHeadlessEngine();
beforeEach(() => setDesignSize(1334, 750, 'fixed-width'));
// Design size and window are shared, so they are put back after each test.
afterEach(() => {
  setDesignSize(1334, 750, 'fixed-height');
  resizeWindow(1334, 750);
});

// 1000 / 750 gives 4/3; a height of 1200 suffices unscaled, with y = (1000 - 1200) / 2.
it.each([
  ['a wide picture', 750, false, { scale: 4 / 3, y: 0 }],
  ['a high picture from its upper edge', 1200, true, { scale: 1, y: -100 }],
])('covers a tablet with %s', (_, height, keepsTop, expected) => {
  const picture = (<node size={[1334, height]} with={[part(Cover, { keepsTop })]} />).build();
  canvas().addChild(picture);
  resizeWindow(1334, 1000);
  expect({ scale: picture.scale, y: picture.y }).toEqual(expected);
});
