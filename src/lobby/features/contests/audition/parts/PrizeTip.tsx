import {
  calls,
  clamp,
  component,
  fields,
  Label,
  Node,
  type NodeProps,
  Sprite,
  toLocal,
  toScene,
} from '#engine';
import { Closable } from '#framework/views/closable';
import { fill, Piece, Text, withTap } from '#kit';
import { Fitted, moving } from '#lobby/base/offer/index';

const [WIDTH, HEIGHT] = [440, 170];
const FROM_BUTTON = { x: -50, y: 40 };
const MARGIN = 12;

/** Where a tip's title stands; it is the tip's child. */
export const TIP_TITLE: NodeProps = { name: 'nodeTipsTitle', anchor: [0, 0.5], at: [-96, 42] };

@component('PrizeTipView')
export class PrizeTipView extends fields(Closable, {
  nodeTipsBg: Node,
  icon: Sprite,
  nodeTipsContent: Label,
}) {
  show(button: Node, picture: string, content: string): void {
    const { node, nodeTipsBg } = this;
    node.active = true;
    this.icon.src = picture;
    this.nodeTipsContent.text = content;
    const { x, y } = toLocal(node, toScene(button, FROM_BUTTON));
    nodeTipsBg.x = Math.max(x - WIDTH / 2 + 60, (WIDTH - node.width) / 2 + MARGIN);
    const highest = (node.height - HEIGHT) / 2 - MARGIN;
    nodeTipsBg.y = clamp(y + HEIGHT / 2, -highest, highest);
  }
}

/** A bubble that tells of a prize, above the button that was tapped. Any tap closes it. */
export const PrizeTip = ({ picture, children }: NodeProps & { picture: string }) => (
  <node name="nodeTips" component={PrizeTipView} active={false} with={[fill]}>
    <node name="nodeTipsBlock" {...withTap({ on: calls<PrizeTipView>('onBtnClose') }, { with: [fill] })} />
    <node name="nodeTipsBg">
      <Piece art="panel" size={[WIDTH, HEIGHT]} with={moving('fade')}>
        <Fitted picture={picture} size={[92, 92]} at={[-156, 0]} />
        {children}
        <Text
          name="nodeTipsContent"
          fontSize={22}
          align="left"
          overflow="wrap"
          size={[296, 0]}
          anchor={[0.5, 1]}
          at={[52, 18]}
        />
      </Piece>
    </node>
  </node>
);
