import { instantiate, type Node } from '#engine';

/** Gives a list so many rows: those that it has already, and more copies of the template where they are too few. */
export function showRows(list: Node, template: Node, count: number): Node[] {
  while (list.children.length < count) list.addChild(instantiate(template));
  for (const [i, row] of list.children.entries()) row.active = i < count;
  return list.children.slice(0, count);
}
