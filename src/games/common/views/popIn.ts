import { type Node, stopTweens, tween } from '#engine';

/** Shows a node with a small bounce, unless it is there already. */
export function popIn(node: Node, from = 0.6): void {
  if (node.active) return;
  stopTweens(node);
  Object.assign(node, { active: true, scale: from });
  tween(node).to(0.2, { scale: 1 }, 'backOut').start();
}

export function popOrHide(node: Node, shown: boolean): void {
  if (shown) popIn(node);
  else node.active = false;
}
