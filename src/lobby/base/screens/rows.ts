import { instantiate, type Node, type Prefab } from '#engine';

/** Gives a list so many rows: those that it has already, and more copies of the template where they are too few. */
export function showRows(list: Node, template: Node, count: number): Node[] {
  while (list.children.length < count) list.addChild(instantiate(template));
  for (const [i, row] of list.children.entries()) row.active = i < count;
  return list.children.slice(0, count);
}

/** Gives a node these children in place of those that it had. */
export function refill(place: Node, parts: readonly Prefab[]): void {
  place.destroyAllChildren();
  for (const part of parts) place.addChild(part.build());
}
