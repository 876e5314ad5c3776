import { afterEach, beforeEach, vi } from 'vitest';
import { SceneAsset } from './assets/asset';
import { Bundle } from './assets/bundle';
import { addBundle, getBundles, removeBundle } from './assets/bundles';
import type { Entry } from './assets/entries';
import { getScene, runScene } from './director';
import { toScene } from './geometry';
import { pointer } from './input/pointer';
import { startLoop, stopLoop } from './loop';
import type { Node } from './node';
import { Prefab } from './prefab';
import { answered } from './widgets/tappable';

/** Gives every test of a file a running engine on a fake clock; time only moves with `pass`. */
export function useHeadlessEngine(): void {
  beforeEach(() => {
    // Not `setImmediate`: no browser has it, but the servers that a test may run beside the client.
    vi.useFakeTimers({
      toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'],
    });
    // The clock begins anew, and with it every finger.
    answered.at = Number.NEGATIVE_INFINITY;
    enterScene('test');
    startLoop();
  });
  afterEach(() => {
    stopLoop();
    for (const bundle of getBundles()) removeBundle(bundle);
    vi.useRealTimers();
  });
}

/** Switches to a scene of this name that holds nothing but its "Canvas". */
export const enterScene = (name: string): void =>
  runScene(new SceneAsset(`${name}/${name}`, name, name, new Prefab('node', { name: 'Canvas' }, [])));

/** Lets time pass: timers, frames and deferred continuations run in their true order. */
export const pass = (ms: number): Promise<unknown> => vi.advanceTimersByTimeAsync(ms);

/** The "Canvas" of the running scene, to hang things under test on. */
export const canvas = (): Node => getScene()?.getChildByName('Canvas') as Node;

/** A finger goes down on a node's anchor and up again; no time passes. */
export function tapOn(node: Node): void {
  const { x, y } = toScene(node, { x: 0, y: 0 });
  pointer('start', 1, x, y);
  pointer('end', 1, x, y);
}

/** Screens by name, as the files of a bundle. */
export const screenFiles = (screens: Record<string, unknown>): Entry[] =>
  Object.entries(screens).map(([name, content]) => ({
    path: `res/ui/${name}`,
    kind: 'prefab',
    content: content as Prefab,
  }));

/** A loaded bundle with just these files. */
export const testBundle = (name: string, entries: Entry[]): Bundle => addBundle(new Bundle(name, entries));
