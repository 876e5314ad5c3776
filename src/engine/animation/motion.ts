import { type Easing, easings } from '../easing';
import type { Node } from '../node';
import { setField } from '../setField';

export type EasingName = keyof typeof easings;

/** Values by the percentage of the way at which they are reached: `{ 0: 0.9, 100: [1, 'quadOut'] }`. */
export type Keys<V = number> = { [percent: number]: V | [value: V, easing: EasingName] | undefined };

/**
 * How one node moves. Values are seen from how the node stands at rest: x, y and angle are added to its own, scale
 * and opacity are multiplied with it, so that 1 leaves them as they are.
 */
export interface Motion {
  /** Name or path of a node below the one that plays; without it that node itself moves. */
  of?: string;
  x?: Keys;
  y?: Keys;
  angle?: Keys;
  scale?: Keys;
  scaleX?: Keys;
  scaleY?: Keys;
  opacity?: Keys;
  active?: Keys<boolean>;
}

type Value = Exclude<keyof Motion, 'of' | 'scale'>;

interface Key {
  /** Part of the way, 0 to 1. */
  at: number;
  value: number | boolean;
  ease: Easing;
}

/** One value of one node on its way. A plain record, so that it follows the node into a copy. */
export interface Channel {
  node: Node;
  value: Value;
  keys: Key[];
  /** Where a cross-fade sets out from. */
  from: number | boolean;
  rest: number | boolean;
  /** What was last set here; another value on the node means that somebody else has moved it. */
  written: number | boolean;
}

const added: Partial<Record<Value, boolean>> = { x: true, y: true, angle: true };

/** Makes the motions ready to be posed. What the earlier ones have moved goes back to rest, unless somebody else moved it since. */
export function bindMotions(root: Node, motions: Motion[], earlier: Channel[] = []): Channel[] {
  const channels = channelsOf(root, motions);
  for (const c of earlier) if (c.node[c.value] === c.written) write(c, c.rest);
  for (const c of channels) c.rest = c.node[c.value];
  return channels;
}

function channelsOf(root: Node, motions: Motion[]): Channel[] {
  const channels: Channel[] = [];
  for (const { of, scale, ...others } of motions) {
    const node = of ? (root.getChildByPath(of) ?? root.find(of)) : root;
    if (!node) continue;
    const moved = scale ? { scaleX: scale, scaleY: scale, ...others } : others;
    for (const [name, keys] of Object.entries(moved)) {
      const value = name as Value;
      const now = node[value];
      channels.push({ node, value, keys: inOrder(keys), from: now, rest: now, written: now });
    }
  }
  return channels;
}

function inOrder(keys: Keys | Keys<boolean>): Key[] {
  const list = Object.entries(keys).map(([percent, key]) => {
    const [value, easing = 'linear'] = [key].flat() as [number | boolean, EasingName?];
    return { at: Number(percent) / 100, value, ease: easings[easing] };
  });
  return list.sort((a, b) => a.at - b.at);
}

const ordered = new WeakMap<Keys, Key[]>();

/** The value of keys at a time, in whatever unit they count. */
export function keyAt(keys: Keys, time: number): number {
  let list = ordered.get(keys);
  if (!list) ordered.set(keys, (list = inOrder(keys)));
  return valueAt(list, time / 100) as number;
}

/** Moves everything to a part of the way. A weight below 1 mixes that with where a cross-fade set out. */
export function pose(channels: Channel[], way: number, weight = 1): void {
  for (const c of channels) {
    const at = valueAt(c.keys, way);
    let goal = at;
    if (typeof at === 'number') {
      const rest = c.rest as number;
      goal = added[c.value] ? rest + at : rest * at;
      if (weight < 1) goal = (c.from as number) + (goal - (c.from as number)) * weight;
    }
    write(c, goal);
    c.written = c.node[c.value];
  }
}

const write = ({ node, value }: Channel, to: number | boolean): void => setField(node, value, to);

function valueAt(keys: Key[], way: number): number | boolean {
  let next = 0;
  while (next < keys.length && keys[next].at <= way) next++;
  const before = keys[Math.max(0, next - 1)];
  if (next === 0 || next === keys.length || typeof before.value === 'boolean') return before.value;
  const { at, value, ease } = keys[next];
  return before.value + ((value as number) - before.value) * ease((way - before.at) / (at - before.at));
}
