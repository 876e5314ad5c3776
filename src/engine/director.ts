import type { SceneAsset } from './assets/asset';
import { findScene } from './assets/scenes';
import { engineEvents } from './engineEvents';
import { destroyNow } from './lifecycle';
import { setRoot } from './loop';
import type { Node } from './node';
import type { Scene } from './scene';
import { visible } from './screen';

export type Launched = (error: Error | null, scene?: Scene) => void;

let current: Scene | null = null;
const persistent = new Set<Node>();

export const getScene = (): Scene | null => current;
export const isPersistent = (node: Node): boolean => persistent.has(node);

/** Keeps the scene and its "Canvas" as large as the visible area. */
function fitScene(): void {
  current?.setSize(visible.width, visible.height);
  current?.getChildByName('Canvas')?.setSize(visible.width, visible.height);
}

engineEvents.on('resize', fitScene);

/** The node moves to the root of the running scene and from there into every later one. */
export function addPersistentRoot(node: Node): void {
  persistent.add(node);
  if (current && node.parent !== current) current.addChild(node);
}

export function removePersistentRoot(node: Node): void {
  persistent.delete(node);
}

/** How many switches have begun. */
let switches = 0;

/**
 * Switches to a scene by its name or its full address, unless another one is wanted by the time that it has loaded.
 * Answers false when no loaded bundle lists it; `launched` then receives the error, on a later turn as ever.
 */
export function loadScene(target: string, launched?: Launched, beforeLaunch?: () => void): boolean {
  const found = findScene(target);
  if (!found) {
    const error = new Error(`no loaded bundle lists the scene "${target}"`);
    setTimeout(() => launched?.(error), 0);
    return false;
  }
  engineEvents.emit('before-scene-loading', found.name);
  const own = ++switches;
  found.bundle.load(found.path, 'scene', null, (error, asset) => {
    if (own !== switches) return;
    if (error || !asset) launched?.(error ?? new Error(`the scene "${target}" is empty`));
    else runScene(asset as SceneAsset, launched, beforeLaunch);
  });
  return true;
}

/** Puts a loaded scene in the place of the running one. */
export function runScene(asset: SceneAsset, launched?: Launched, beforeLaunch?: () => void): void {
  const next = asset.build();
  for (const node of persistent) {
    if (node.isValid) node.removeFromParent();
    else persistent.delete(node);
  }
  if (current) {
    current.isRunningRoot = false;
    destroyNow(current);
  }
  beforeLaunch?.();
  engineEvents.emit('before-scene-launch', next);
  current = next;
  setRoot(next);
  fitScene();
  for (const node of persistent) next.addChild(node);
  next.isRunningRoot = true;
  next.refreshActivity();
  engineEvents.emit('after-scene-launch', next);
  launched?.(null, next);
}
