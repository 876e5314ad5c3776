import type { Component } from '../component';
import { type Children, isComponentClass, type NodeProps, Prefab, type Settings } from '../prefab';

type Block = (props: never) => Children;

/** Our own JSX: an element describes a node, a component class a node with that component, a function a building block. */
export function jsx(type: unknown, props: NodeProps & Record<string, unknown>): Children {
  if (type !== 'node' && !isComponentClass(type)) return (type as Block)(props as never);
  return new Prefab(type as Prefab['type'], props, elements(props.children));
}

export const jsxs = jsx;
export const jsxDEV = jsx;
export const Fragment = (props: { children?: Children }): Children => props.children;

/** Flattens nested children and drops what stands for nothing. */
export function elements(children: Children): Prefab[] {
  if (Array.isArray(children)) return children.flatMap(elements);
  return children instanceof Prefab ? [children] : [];
}

export namespace JSX {
  export type Element = Prefab;
  export type ElementType = 'node' | Block | (new () => Component);
  export interface ElementClass extends Component {}
  export interface ElementChildrenAttribute {
    children: unknown;
  }
  export interface IntrinsicElements {
    node: NodeProps;
  }
  export type LibraryManagedAttributes<C, P> = C extends abstract new () => infer I
    ? I extends Component
      ? NodeProps & Settings<I>
      : P
    : P;
}
