import type { Node, Prefab } from '#engine';

/** Gives a node these children in place of those that it had. */
export function refill(place: Node, parts: readonly Prefab[]): void {
  // They are destroyed only at the end of the frame, and must take no room in a layout until then.
  for (const old of place.children) old.active = false;
  place.destroyAllChildren();
  for (const part of parts) place.addChild(part.build());
}
