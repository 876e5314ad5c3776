import type { Node } from '#engine';
import { Anim } from '#framework/anim/anim';
import { getSpine } from '#framework/bundles/spines';
import { HallData } from '../data/hallData';
import { frameAnimation } from './framePuppets';
import { PropConfig } from './propConfig';

/** The frame around the player's head. Most have none but the plain one; that of the VIPs goes with their level. */
export function frameOf(propId: number, parent: Node, layer?: number): Anim | null {
  const prop = PropConfig.getPropInfo(propId);
  const level = HallData.getLobbyVipLv();
  if (!prop?.spine || (prop.attr === 'vip' && level <= 0)) return null;
  const frame = new Anim(getSpine(prop.spine, 'hall'), '', { parent, layer, pos: { x: 0, y: 0 } });
  frame.play(frameAnimation(prop, level));
  return frame;
}
