import { type Change, Changed, noteChange } from './changes';
import { Component, type ComponentClass, componentClass } from './component';
import { Emitter } from './emitter';
import { activate, deactivate, destroyLater, refresh } from './lifecycle';
import { Placed } from './placed';

type ComponentType<T extends Component> = (abstract new () => T) | string;

/** One element of the scene tree. The order of the children is the order of drawing. */
export class Node extends Placed {
  name: string;
  parent: Node | null = null;
  readonly children: Node[] = [];
  readonly components: Component[] = [];
  /** Free notes of whoever manages the node. */
  tags: Record<string, any> = {};
  layer = 0;

  /** What the renderer has not seen yet; see `changes.ts`. */
  changes = 0;
  /** The renderer's own record of this node. */
  view: unknown = null;
  /** True for the root of the running scene: activation starts here. */
  isRunningRoot = false;

  private _active = true;
  private _activeInHierarchy = false;
  private valid = true;
  private events: Emitter | null = null;

  constructor(name = 'node') {
    super();
    this.name = name;
  }

  get active() {
    return this._active;
  }
  set active(value: boolean) {
    if (value === this._active) return;
    this._active = value;
    noteChange(this, Changed.shown);
    this.refreshActivity();
    this.parent?.events?.emit('child-changed', this);
  }

  get activeInHierarchy() {
    return this._activeInHierarchy;
  }

  /** False from the moment that `destroy` is called on this node or on one above it. */
  get isValid() {
    return this.valid;
  }

  /** Brings the components in step with the tree after the node was moved, shown or hidden. */
  refreshActivity(): void {
    const on = this.valid && this._active && (this.isRunningRoot || !!this.parent?._activeInHierarchy);
    if (on === this._activeInHierarchy) return;
    if (on) activate(this);
    else deactivate(this);
  }

  /** Set by the life cycle alone, node by node, before any handler runs. */
  setActiveInHierarchy(value: boolean): void {
    this._activeInHierarchy = value;
  }

  /** The node is invalid at once; its handlers run and it leaves the tree at the end of the frame. */
  destroy(): void {
    if (!this.valid) return;
    this.invalidate();
    destroyLater(this);
  }

  private invalidate(): void {
    this.valid = false;
    for (const child of this.children) child.invalidate();
  }

  addChild(child: Node): void {
    this.insertChild(child, this.children.length);
  }

  insertChild(child: Node, index: number): void {
    if (child.parent === this) return child.setSiblingIndex(index);
    if (this.isWithin(child)) throw new Error(`"${child.name}" can't be moved into itself`);
    const old = child.parent;
    if (old) {
      old.children.splice(old.children.indexOf(child), 1);
      noteChange(old, Changed.children);
      old.events?.emit('child-removed', child);
    }
    child.parent = this;
    this.children.splice(index, 0, child);
    noteChange(this, Changed.children);
    if (!this.valid) child.invalidate();
    child.refreshActivity();
    this.events?.emit('child-added', child);
  }

  setParent(parent: Node | null): void {
    if (parent) parent.addChild(this);
    else this.removeFromParent();
  }

  removeFromParent(): void {
    const { parent } = this;
    if (!parent) return;
    parent.children.splice(parent.children.indexOf(this), 1);
    this.parent = null;
    noteChange(parent, Changed.children);
    this.refreshActivity();
    parent.events?.emit('child-removed', this);
  }

  destroyAllChildren(): void {
    for (const child of [...this.children]) child.destroy();
  }

  getSiblingIndex(): number {
    return this.parent ? this.parent.children.indexOf(this) : 0;
  }

  /** Moves the node among its siblings; an index past the end means the last place, a negative one too. */
  setSiblingIndex(index: number): void {
    const list = this.parent?.children;
    if (!list) return;
    const from = list.indexOf(this);
    const to = index < 0 ? list.length - 1 : Math.min(index, list.length - 1);
    if (from === to) return;
    list.splice(from, 1);
    list.splice(to, 0, this);
    noteChange(this.parent as Node, Changed.children);
    this.parent?.events?.emit('child-changed', this);
  }

  getChildByName(name: string): Node | null {
    return this.children.find(c => c.name === name) ?? null;
  }

  /** A path of names, such as "AniNode/bg". */
  getChildByPath(path: string): Node | null {
    let node: Node | null = this;
    for (const name of path.split('/')) node = node?.getChildByName(name) ?? null;
    return node;
  }

  /** The first descendant with this name, depth-first. */
  find(name: string): Node | null {
    for (const child of this.children) {
      const hit = child.name === name ? child : child.find(name);
      if (hit) return hit;
    }
    return null;
  }

  /** Depth-first over this node and everything below it; `visit` answers false to skip what is below. */
  walk(visit: (node: Node) => unknown): void {
    if (visit(this) === false) return;
    for (const child of [...this.children]) child.walk(visit);
  }

  isWithin(ancestor: Node): boolean {
    for (let n: Node | null = this; n; n = n.parent) if (n === ancestor) return true;
    return false;
  }

  addComponent<T extends Component>(type: ComponentType<T>, settings?: Record<string, unknown>): T {
    const cls = (typeof type === 'string' ? componentClass(type) : type) as ComponentClass<T> | undefined;
    if (!cls) throw new Error(`no component class "${type}"`);
    const added = new cls();
    this.attach(added, settings);
    this.refreshComponent(added);
    return added;
  }

  /** Puts a component on the node with its settings, without running any handler of its life cycle. */
  attach(added: Component, settings: Record<string, unknown> = {}): void {
    added.node = this;
    this.components.push(added);
    for (const key in settings) if (settings[key] !== undefined) Reflect.set(added, key, settings[key]);
    added.onSettings?.();
    noteChange(this, Changed.look);
  }

  getComponent<T extends Component>(type: ComponentType<T>): T | null {
    for (const c of this.components) if (matches(c, type)) return c as T;
    return null;
  }

  getComponents<T extends Component>(type: ComponentType<T>): T[] {
    return this.components.filter(c => matches(c, type)) as T[];
  }

  /** The first of its kind on this node or below it, depth-first. */
  getComponentInChildren<T extends Component>(type: ComponentType<T>): T | null {
    const own = this.getComponent(type);
    if (own) return own;
    for (const child of this.children) {
      const hit = child.getComponentInChildren(type);
      if (hit) return hit;
    }
    return null;
  }

  getComponentsInChildren<T extends Component>(type: ComponentType<T>): T[] {
    return [...this.getComponents(type), ...this.children.flatMap(c => c.getComponentsInChildren(type))];
  }

  refreshComponent(changed: Component): void {
    refresh(changed);
    noteChange(this, Changed.look);
  }

  destroyComponent(old: Component): void {
    if (old.life.destroyed) return;
    old.life.destroyed = true;
    destroyLater(old);
  }

  touch(change: Change): void {
    noteChange(this, change);
  }

  protected resized(): void {
    this.events?.emit('size-changed');
    this.parent?.events?.emit('child-changed', this);
  }

  on(event: string, fn: Function, ctx?: unknown): void {
    this.events ??= new Emitter();
    this.events.on(event, fn, ctx);
  }
  once(event: string, fn: Function, ctx?: unknown): void {
    this.events ??= new Emitter();
    this.events.once(event, fn, ctx);
  }
  off(event: string, fn?: Function, ctx?: unknown): void {
    this.events?.off(event, fn, ctx);
  }
  emit(event: string, ...args: unknown[]): void {
    this.events?.emit(event, ...args);
  }
  listensTo(event: string): boolean {
    return !!this.events?.has(event);
  }
}

function matches(c: Component, type: ComponentType<Component>): boolean {
  if (c.life.destroyed) return false;
  return typeof type === 'string' ? c.className === type : c instanceof type;
}
