import { frameAt } from './assets/frameAt';
import { Frame } from './assets/picture';
import { Component, type ComponentClass } from './component';
import { Node } from './node';
import { setField } from './setField';

/** The kind of a bound field: a node, a component on a node, a picture's frame, or a list of one of them. */
type Kind = (abstract new (...args: never[]) => Node | Component | Frame) | [Kind];

type Bound<K> = K extends [infer E]
  ? Bound<E>[]
  : K extends abstract new (
        ...args: never[]
      ) => infer T
    ? T
    : never;

export type Fields<F extends Record<string, Kind>> = { -readonly [K in keyof F]: Bound<F[K]> };

/** The compiler takes only `any[]` for the base of a mixin. */
type AnyClass = abstract new (...args: any[]) => Component;

/**
 * Declares the fields of a view that its screen fills in: `class Setting extends fields(baseUI, { musicOff: Button })`.
 * A field binds to the node of its own name below the view, a list to the nodes named like the field with a number
 * behind it, or else to the children of the node named like the field.
 */
export function fields<B extends AnyClass, F extends Record<string, Kind>>(
  base: B,
  kinds: F,
): B & (new (...args: any[]) => Fields<F>) {
  abstract class WithFields extends (base as AnyClass) {
    static fieldKinds = { ...fieldKinds(base), ...kinds };
  }
  return WithFields as unknown as B & (new (...args: any[]) => Fields<F>);
}

export const fieldKinds = (type: unknown): Record<string, Kind> =>
  (type as { fieldKinds?: Record<string, Kind> }).fieldKinds ?? {};

export function bindFields(
  view: Component,
  binds: Record<string, string> = {},
  frames: Record<string, string | string[]> = {},
): void {
  for (const [field, kind] of Object.entries(fieldKinds(view.constructor))) {
    const value = isFrames(kind)
      ? boundFrames(frames[field])
      : Array.isArray(kind)
        ? listNamed(view.node, binds[field] ?? field).map(n => pick(n, kind[0]))
        : pick(named(view.node, binds[field] ?? field), kind);
    setField(view, field, value);
  }
}

const isFrames = (kind: Kind): boolean => (Array.isArray(kind) ? kind[0] : kind) === Frame;

const boundFrames = (address?: string | string[]) =>
  Array.isArray(address) ? address.map(frameAt) : address ? frameAt(address) : null;

const named = (root: Node, name: string): Node | null => (root.name === name ? root : root.find(name));

function listNamed(root: Node, name: string): Node[] {
  const numbered: [number, Node][] = [];
  const pattern = new RegExp(`^${name.replace(/[^\w]/g, '\\$&')}_?(\\d+)$`);
  root.walk(n => {
    const number = pattern.exec(n.name)?.[1];
    if (number !== undefined) numbered.push([Number(number), n]);
  });
  if (numbered.length) return numbered.sort((a, b) => a[0] - b[0]).map(([, n]) => n);
  return [...(named(root, name)?.children ?? [])];
}

function pick(node: Node | null, kind: Kind): unknown {
  if (!node || (kind as unknown) === Node) return node;
  return node.getComponent(kind as unknown as ComponentClass);
}
