import type { Picture } from './assets/picture';
import { takeChanges } from './changes';
import { runDestroys, runLateUpdates, runStarts, runUpdates } from './lifecycle';
import type { Node } from './node';
import { runSchedules } from './schedule';
import { settleAll } from './settle';
import { runTweens } from './tween';

/** Draws the node tree; without one the engine runs headless. */
export interface Renderer {
  draw(root: Node | null, changed: Node[]): void;
  snapshot(node: Node): Picture;
}

let renderer: Renderer | null = null;
let root: Node | null = null;
let frameRate = 60;
let cancel: (() => void) | null = null;
let last = 0;

export const setRenderer = (r: Renderer | null): void => {
  renderer = r;
};

/** A still picture of a node and everything below it, in the size of its box; none without a renderer. */
export const snapshot = (node: Node): Picture | null => renderer?.snapshot(node) ?? null;

export const setRoot = (node: Node | null): void => {
  root = node;
};

export const setFrameRate = (fps: number): void => {
  frameRate = fps;
};

export const getFrameRate = (): number => frameRate;

/** One whole frame, `dt` seconds after the last one. */
export function frame(dt: number): void {
  runStarts();
  runUpdates(dt);
  runSchedules(dt);
  runTweens(dt);
  runLateUpdates(dt);
  runDestroys();
  settleAll();
  const changed = takeChanges();
  if (renderer) renderer.draw(root, changed);
  else for (const node of changed) node.changes = 0;
}

/** Runs frames by the display's clock, or by a timer where there is none. A long pause counts as one short frame. */
export function startLoop(): void {
  if (cancel) return;
  last = performance.now();
  const next = (fn: () => void) => {
    if (typeof requestAnimationFrame === 'function') {
      const id = requestAnimationFrame(fn);
      cancel = () => cancelAnimationFrame(id);
    } else {
      const id = setTimeout(fn, 1000 / frameRate);
      cancel = () => clearTimeout(id);
    }
  };
  const turn = () => {
    next(turn);
    const passed = performance.now() - last;
    // Display clocks jitter by a fraction of a millisecond, which must not skip every second frame.
    if (passed < 1000 / frameRate - 2) return;
    last += passed;
    frame(Math.min(passed / 1000, 0.1));
  };
  next(turn);
}

export function stopLoop(): void {
  cancel?.();
  cancel = null;
}
