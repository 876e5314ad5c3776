import type { PrefabAsset } from './assets/asset';
import type { ComponentClass } from './component';
import { Node } from './node';
import { Prefab } from './prefab';

/** A new node from a prefab, or a copy of a node with everything below it. No handler runs. */
export function instantiate(source: PrefabAsset | Prefab | Node): Node {
  if (source instanceof Node) return copyTree(source);
  return (source instanceof Prefab ? source : source.prefab).build();
}

/** Fields that belong to the one component and are never copied. */
const own = new Set(['node', 'life']);

function copyTree(root: Node): Node {
  const twins = new Map<unknown, unknown>();
  const top = copyNode(root, twins);
  for (const [from, to] of twins) {
    if (from instanceof Node) continue;
    for (const [key, value] of Object.entries(from as object)) {
      if (!own.has(key)) (to as Record<string, unknown>)[key] = copyValue(value, twins);
    }
  }
  return top;
}

function copyNode(from: Node, twins: Map<unknown, unknown>): Node {
  const to = new Node(from.name);
  to.setPosition(from.x, from.y);
  to.scaleX = from.scaleX;
  to.scaleY = from.scaleY;
  to.angle = from.angle;
  to.opacity = from.opacity;
  to.setAnchor(from.anchorX, from.anchorY);
  to.active = from.active;
  to.layer = from.layer;
  to.tags = { ...from.tags };
  twins.set(from, to);
  for (const c of from.components) {
    const twin = new (c.constructor as ComponentClass)();
    to.attach(twin);
    twins.set(c, twin);
  }
  // A new label has taken the size of its empty text.
  to.setSize(from.width, from.height);
  for (const child of from.children) if (child.isValid) to.addChild(copyNode(child, twins));
  return to;
}

/** References into the copied tree follow it; lists and plain records are copied; everything else is shared. */
function copyValue(value: unknown, twins: Map<unknown, unknown>): unknown {
  const twin = twins.get(value);
  if (twin) return twin;
  if (Array.isArray(value)) return value.map(v => copyValue(v, twins));
  if (value && typeof value === 'object' && Object.getPrototypeOf(value) === Object.prototype) {
    return Object.fromEntries(Object.entries(value).map(([k, v]) => [k, copyValue(v, twins)]));
  }
  return value;
}
