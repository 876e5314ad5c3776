import { type Node, visible } from '#engine';
import { Edges } from '#engine/widgets/edges';
import { hostBridges } from '../bridges/hostBridges';
import { isTPMJWeChatMode } from './builds';

interface Offset {
  x: number;
  y: number;
}

/** From the right edge of the visible area to WeChat's own menu button, in design units: a negative number. */
export function getWXMenuButtonBoundingX(): number {
  const { left = 0, screenWidth = 0 } = hostBridges.miniGame.menuButton() ?? {};
  return left && screenWidth ? (visible.width * (left - screenWidth)) / screenWidth : -180;
}

/** Only in WeChat's mahjong edition: moves a node clear of the menu button, or, `absolute`, by the offset alone. */
export function adpaterWechatNodePos(
  node?: Node | null,
  offset: Offset = { x: 0, y: 0 },
  absolute = false,
): void {
  if (!node || !isTPMJWeChatMode()) return;
  const x = offset.x + (absolute ? 0 : getWXMenuButtonBoundingX());
  const edges = node.getComponent(Edges);
  if (!edges) return node.setPosition(node.x + x, node.y + offset.y);
  if (edges.right !== null) edges.right -= x;
  if (edges.top !== null) edges.top -= offset.y;
}

export function adpaterWechatNodeScale(node?: Node | null, scale: Offset = { x: 0.9, y: 0.9 }): void {
  if (!node || !isTPMJWeChatMode()) return;
  node.scaleX = scale.x;
  node.scaleY = scale.y;
}
