import {
  Component,
  component,
  fields,
  getScene,
  Node,
  type NodeProps,
  type Prefab,
  RichText,
  Sprite,
  toLocal,
  visible,
  worldBox,
} from '#engine';
import { RESULT_ART } from './resultArt';

const PADDING = { x: 24, y: 18 };
const TAIL = 11;
const SCREEN_MARGIN = 16;

export const TIP_GREY = '#787E8A';
export const TIP_ORANGE = '#F65D3A';

/** A line of a tip; it may have markup. */
export const TipText = (props: NodeProps & { text: string }) => (
  <RichText fontSize={22} color={TIP_GREY} {...props} />
);

/** A bubble that takes the size of what it holds, and keeps inside the screen. */
@component('Bubble')
export class Bubble extends fields(Component, { bubbleBody: Node }) {
  show(content: Prefab): void {
    const { bubbleBody: body, node } = this;
    const inside = content.build();
    node.active = true;
    body.destroyAllChildren();
    body.addChild(inside);
    body.setSize(inside.width + 2 * PADDING.x, inside.height + 2 * PADDING.y);
    body.setPosition(0, TAIL + body.height / 2);
    const { x, width } = worldBox(body);
    const left = worldBox(getScene()?.getChildByName('Canvas') ?? node).x;
    body.x =
      Math.min(0, left + visible.width - SCREEN_MARGIN - x - width) + Math.max(0, left + SCREEN_MARGIN - x);
  }

  /** Puts the tip of the tail on a node's upper edge. */
  pointAt(target: Node): void {
    const { x, y, width, height } = worldBox(target);
    const tip = toLocal(this.node.parent as Node, { x: x + width / 2, y: y + height });
    this.node.setPosition(tip.x, tip.y);
  }
}

/** Its place is the tip of its tail. Bind it as `Bubble`. */
export const TipBubble = (props: NodeProps) => (
  <node name="bubble" active={false} {...props} component={Bubble}>
    <Sprite name="bubbleBody" src={`${RESULT_ART}tip-bubble`} size={[96, 72]} />
    <Sprite src={`${RESULT_ART}tip-tail`} at={[0, 8]} />
  </node>
);
