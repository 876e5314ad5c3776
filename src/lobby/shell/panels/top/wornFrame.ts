import type { Node } from '#engine';
import { Anim } from '#framework/anim/anim';
import { getSpine } from '#framework/bundles/spines';
import { HallData } from '#lobby/base/data/hallData';
import { PropConfig } from '#lobby/base/props/index';

/** The frame around the player's head. Most have none but the plain one; that of the VIPs goes with their level. */
export function frameOf(propId: number, parent: Node, layer?: number): Anim | null {
  const { attr, spine } = PropConfig.getPropInfo(propId) ?? {};
  const level = HallData.getLobbyVipLv();
  if (!spine || (attr === 'vip' && level <= 0)) return null;
  const frame = new Anim(getSpine(spine, 'hall'), '', { parent, layer, pos: { x: 0, y: 0 } });
  frame.play(attr === 'vip' ? `animation${level}` : 'animation');
  return frame;
}
