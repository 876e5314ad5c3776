import type { Component } from './component';
import { guarded } from './guard';
import type { Node } from './node';
import { unschedule } from './schedule';

/*
 * A subtree that becomes active loads first, from the top down, and is enabled after that, so that every
 * `onEnable` finds its children loaded. `start` comes on a later turn.
 */

let toStart: Component[] = [];
const updating = new Set<Component>();
let doomed: (Node | Component)[] = [];

let beginner: Component | undefined;
/** The one that is taking a step of its beginning. */
export const beginningComponent = (): Component | undefined => beginner;

/** Its `onLoad`, `onEnable` or `start`, or what a layer above adds to these. */
export function begin(c: Component, step?: () => void): void {
  if (!step) return;
  const outer = beginner;
  beginner = c;
  guarded(c, step);
  beginner = outer;
}

const isNode = (x: Node | Component): x is Node => 'children' in x;

export function activate(node: Node): void {
  markActive(node);
  load(node);
  enable(node);
}

function markActive(node: Node): void {
  node.setActiveInHierarchy(true);
  for (const child of node.children) if (child.active && child.isValid) markActive(child);
}

function load(node: Node): void {
  for (const c of [...node.components]) loadComponent(c);
  for (const child of [...node.children]) if (child.activeInHierarchy) load(child);
}

function enable(node: Node): void {
  for (const c of [...node.components]) enableComponent(c);
  for (const child of [...node.children]) if (child.activeInHierarchy) enable(child);
}

export function deactivate(node: Node): void {
  node.setActiveInHierarchy(false);
  for (const c of [...node.components]) disableComponent(c);
  for (const child of [...node.children]) if (child.activeInHierarchy) deactivate(child);
}

/** Follows a component that was added to an active node, switched on or switched off. */
export function refresh(c: Component): void {
  if (c.node.activeInHierarchy) loadComponent(c);
  if (c.enabledInHierarchy) enableComponent(c);
  else disableComponent(c);
}

function loadComponent(c: Component): void {
  if (c.life.loaded || c.life.destroyed || !c.node.activeInHierarchy) return;
  c.life.loaded = true;
  begin(c, c.onLoad);
}

function enableComponent(c: Component): void {
  if (c.life.enabled || c.life.destroyed || !c.life.loaded || !c.enabledInHierarchy) return;
  c.life.enabled = true;
  if (!c.life.started) toStart.push(c);
  if (c.update || c.lateUpdate) updating.add(c);
  begin(c, c.onEnable);
}

function disableComponent(c: Component): void {
  if (!c.life.enabled) return;
  c.life.enabled = false;
  updating.delete(c);
  if (c.onDisable) guarded(c, c.onDisable);
}

/** Before a frame, and before a server's answer: a view that has asked when it was enabled must be listening by then. */
export function runStarts(): void {
  while (toStart.length) {
    const due = toStart;
    toStart = [];
    for (const c of due) {
      if (!c.life.enabled || c.life.started || !c.isValid) continue;
      c.life.started = true;
      begin(c, c.start);
    }
  }
}

export function runUpdates(dt: number): void {
  for (const c of updating) if (c.life.started && c.isValid && c.update) guarded(c, c.update, dt);
}

export function runLateUpdates(dt: number): void {
  for (const c of updating) if (c.life.started && c.isValid && c.lateUpdate) guarded(c, c.lateUpdate, dt);
}

export function destroyLater(target: Node | Component): void {
  doomed.push(target);
}

/** The end of a frame: what was destroyed leaves the tree, with its last handlers. */
export function runDestroys(): void {
  while (doomed.length) {
    const due = doomed;
    doomed = [];
    for (const target of due) {
      if (isNode(target)) destroyNode(target);
      else destroyComponent(target);
    }
  }
}

/** Ends a whole subtree now, for a scene that gives way to the next one. */
export function destroyNow(node: Node): void {
  node.destroy();
  doomed = doomed.filter(d => d !== node);
  destroyNode(node);
}

function destroyNode(node: Node): void {
  if (node.activeInHierarchy) deactivate(node);
  endComponents(node);
  node.removeFromParent();
  node.emit('destroyed');
}

function endComponents(node: Node): void {
  for (const child of [...node.children]) endComponents(child);
  for (const c of [...node.components]) {
    c.life.destroyed = true;
    endComponent(c);
  }
}

function destroyComponent(c: Component): void {
  disableComponent(c);
  endComponent(c);
  const list = c.node.components;
  if (list.includes(c)) list.splice(list.indexOf(c), 1);
}

function endComponent(c: Component): void {
  unschedule(c);
  if (c.life.loaded && c.onDestroy) guarded(c, c.onDestroy);
  c.life.loaded = false;
}
