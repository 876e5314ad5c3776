import { type Component, getScene, type Node } from '#engine';
import { setNodeZIndex } from '../util/nodes';
import type { UIRecord } from './record';

/** Activates a UI and, the first time, attaches it: to the parent that was asked for, or else to `home`. Answers its node. */
export function showUI(record: UIRecord, home: () => Node): Node | null {
  const { name, newNode: node, parent, useScene, zIndex } = record;
  if (!node?.isValid) {
    console.warn(`pfbm show error: data.newNode = null. dataName = ${name}`);
    return null;
  }
  if (useScene !== node.tags._useScene) return null;
  if (node.parent) {
    // Opening an open UI again runs its enable handlers again.
    node.active = false;
  } else if (parent && !parent.isValid) {
    console.warn(`pfbm show error: data.parent isvalid = false. newNodeName = ${node.name}`);
    return null;
  } else {
    (parent ?? home()).addChild(node);
    setNodeZIndex(node, zIndex);
  }
  delete node.tags.hideTime;
  node.active = true;
  return node;
}

export function canvasOfScene(): Node {
  const canvas = getScene()?.getChildByName('Canvas');
  if (!canvas) throw new Error('the scene has no "Canvas"');
  return canvas;
}

/** Runs `fn` once, right after the view's own start. A view that has started before never starts again. */
export function afterStart(view: Component | null, fn: () => void): void {
  if (!view || view.life.started) return;
  const own = view.start;
  view.start = function () {
    view.start = own;
    own?.call(this);
    fn();
  };
}
