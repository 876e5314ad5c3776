import { bindFields } from './bind';
import { building } from './building';
import { Component, type ComponentClass } from './component';
import { Node } from './node';

/** What every element of a screen can say about its node. */
export interface NodeProps {
  name?: string;
  /** Position from the parent's anchor, y up. */
  at?: [x: number, y: number];
  size?: [width: number, height: number];
  anchor?: [x: number, y: number];
  scale?: number | [x: number, y: number];
  angle?: number;
  opacity?: number;
  active?: boolean;
  layer?: number;
  tags?: Record<string, unknown>;
  /** Further components on the same node; `part` writes one with its settings. Their fields are bound too. */
  with?: Part[];
  /** The class (or classes) that give the screen its behaviour. */
  component?: ComponentClass | ComponentClass[];
  /** Bound fields of `component` whose nodes have other names than the field. */
  binds?: Record<string, string>;
  /** Addresses of the pictures for the bound frame fields of `component`. */
  frames?: Record<string, string | string[]>;
  children?: Children;
}

export type Children = Prefab | Children[] | string | number | boolean | null | undefined;

export interface Part {
  type: ComponentClass;
  props: Record<string, unknown>;
}

type SettableKeys<C> = {
  [K in Exclude<keyof C, keyof Component>]: C[K] extends (...args: never[]) => unknown ? never : K;
}[Exclude<keyof C, keyof Component>];

/** The fields of a component that a screen may set. */
export type Settings<C extends Component> = { [K in SettableKeys<C>]?: C[K] } & { enabled?: boolean };

export const part = <C extends Component>(type: new () => C, props: Settings<C> = {}): Part => ({
  type: type as ComponentClass<C>,
  props: props as Record<string, unknown>,
});

/** The description of a node with its components and everything below it. `build` makes one more copy. */
export class Prefab {
  bundleName = '';

  constructor(
    readonly type: ComponentClass | 'node',
    readonly props: NodeProps & Record<string, unknown>,
    readonly children: Prefab[],
  ) {}

  /** Makes the nodes and binds the fields. No handler runs before the tree becomes active. */
  build(): Node {
    const outer = building.bundleName;
    building.bundleName = this.bundleName || outer;
    try {
      const bindings: (() => void)[] = [];
      const node = this.make(bindings);
      for (const bind of bindings) bind();
      return node;
    } finally {
      building.bundleName = outer;
    }
  }

  private make(bindings: (() => void)[]): Node {
    const { props } = this;
    const node = new Node(props.name ?? (this.type === 'node' ? 'node' : this.type.componentName));
    place(node, props);
    if (this.type !== 'node') attach(node, this.type, ownSettings(props));
    for (const { type, props: settings } of props.with ?? []) {
      const made = attach(node, type, settings);
      bindings.push(() => bindFields(made));
    }
    for (const child of this.children) node.addChild(child.make(bindings));
    for (const type of [props.component ?? []].flat()) {
      const view = attach(node, type, {});
      bindings.push(() => bindFields(view, props.binds, props.frames));
    }
    return node;
  }
}

const nodeKeys = new Set(
  (
    'name at size anchor scale angle opacity active layer tags with component binds frames children' as const
  ).split(' '),
);

function ownSettings(props: Record<string, unknown>): Record<string, unknown> {
  return Object.fromEntries(Object.entries(props).filter(([k]) => !nodeKeys.has(k)));
}

function place(node: Node, p: NodeProps): void {
  if (p.at) node.setPosition(p.at[0], p.at[1]);
  if (p.anchor) node.setAnchor(p.anchor[0], p.anchor[1]);
  if (p.size) node.setSize(p.size[0], p.size[1]);
  if (p.scale !== undefined) {
    const [x, y] = typeof p.scale === 'number' ? [p.scale, p.scale] : p.scale;
    node.scaleX = x;
    node.scaleY = y;
  }
  if (p.angle) node.angle = p.angle;
  if (p.opacity !== undefined) node.opacity = p.opacity;
  if (p.active === false) node.active = false;
  if (p.layer) node.layer = p.layer;
  if (p.tags) Object.assign(node.tags, p.tags);
}

function attach(node: Node, type: ComponentClass, settings: Record<string, unknown>): Component {
  const made = new type();
  node.attach(made, settings);
  return made;
}

export const isComponentClass = (type: unknown): type is ComponentClass =>
  typeof type === 'function' && type.prototype instanceof Component;
