import { Component, component } from '../component';
import { worldBox } from '../geometry';
import type { Node } from '../node';
import { visible } from '../screen';
import { Mask } from './mask';

/** A picture that was scaled to the screen may miss its edge by a rounding. */
const SLACK = 0.01;

const hanging = new Set<Node>();

/** Marks a picture through which nothing can be seen. While it fills the screen, what lies behind it is not drawn. */
@component('Curtain')
export class Curtain extends Component {
  override onEnable(): void {
    hanging.add(this.node);
  }

  override onDisable(): void {
    hanging.delete(this.node);
  }
}

/** The nodes that need no drawing, each with all that is below it. `hasCome` tells whether a curtain has its pixels. */
export function behindCurtains(hasCome: (curtain: Node) => boolean): Node[] {
  const behind: Node[] = [];
  for (const curtain of hanging) {
    if (!hasCome(curtain) || !isSolid(curtain) || !fillsScreen(curtain)) continue;
    for (let node = curtain; node.parent; node = node.parent)
      behind.push(...node.parent.children.slice(0, node.parent.children.indexOf(node)));
  }
  return behind;
}

/** Neither faded, turned nor cut. */
const isSolid = (node: Node): boolean =>
  node.opacity === 255 && !node.angle && !node.getComponent(Mask) && (!node.parent || isSolid(node.parent));

function fillsScreen(node: Node): boolean {
  const { x, y, width, height } = worldBox(node);
  const [right, top] = [visible.width / 2 - SLACK, visible.height / 2 - SLACK];
  return x <= -right && x + width >= right && y <= -top && y + height >= top;
}
