import type { Node } from '../node';

declare const checked: unique symbol;
type MethodName = string & { readonly [checked]: true };

/** What a widget calls: a function, or with `calls` a method that a component on the node or above it has. */
export type Handler = MethodName | '' | ((...args: never[]) => unknown);

type MethodOf<View> = { [Key in keyof View]-?: View[Key] extends Function ? Key : never }[keyof View] &
  string;

/** The name of a view's method, for a layout: `on={calls<PlayBar>('onBtnPlay')}`. The view is imported as a type alone. */
export const calls = <View>(method: MethodOf<View>) => method as string as MethodName;

/** The method that a widget on this node means by a name: that of the nearest component which has one. */
export function findHandler(node: Node, name: string): ((...args: unknown[]) => unknown) | null {
  for (let n: Node | null = node; n; n = n.parent) {
    for (const c of n.components) {
      const method = (c as unknown as Record<string, unknown>)[name];
      if (typeof method === 'function' && c.isValid) return method.bind(c);
    }
  }
  return null;
}

/** Calls a widget's handler; nothing happens without one, or once the widget's node is being destroyed. */
export function callHandler(node: Node, handler: Handler, ...args: unknown[]): void {
  if (!handler || !node.isValid) return;
  const fn = typeof handler === 'string' ? findHandler(node, handler) : handler;
  if (fn) fn(...(args as never[]));
  else console.error(`"${node.name}" finds no component with a method "${handler}"`);
}
