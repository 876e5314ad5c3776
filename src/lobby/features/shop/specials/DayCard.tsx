import {
  Button,
  Component,
  component,
  fields,
  type Handler,
  Label,
  Node,
  type NodeProps,
  RichText,
  Sprite,
} from '#engine';
import { RedDot, Text, withTap } from '#kit';
import { shopArt } from '#lobby/base/offer/shopArt';

interface Stock {
  /** "已购" or "已领". */
  verb: string;
  used: number;
  total: number;
  /** On the button, while there is something left. */
  caption: string;
}

/** Something that can be had a few times a day. */
@component('DayCardView')
export class DayCardView extends fields(Component, {
  card: Button,
  title: Label,
  urlImg: Sprite,
  stateText: RichText,
  getBtn: Button,
  point: Node,
  gone: Node,
}) {
  show({ verb, used, total, caption }: Stock): void {
    const isLeft = used < total;
    this.card.interactable = this.getBtn.interactable = isLeft;
    this.gone.active = !isLeft;
    this.stateText.text = `今日${verb} <color=#B52E25>${used}</color>/${total}`;
    this.getBtn.node.getComponentInChildren(Label)!.text = isLeft ? caption : '明日再来';
  }
}

interface Props extends NodeProps {
  plate: 'gold' | 'sky' | 'jade';
  title?: string;
  picture?: string;
  /** Tells that nothing is left. */
  stamp: string;
  /** What a tap on the card calls, and one on its button, with `data`. */
  on: [card: Handler, button: Handler];
  data?: string;
}

export const DayCard = ({ plate, title, picture, stamp, on, data, ...props }: Props) => (
  <node component={DayCardView} scale={0.9} {...props}>
    <Sprite
      src={shopArt(`tile-${plate}`)}
      {...withTap({ on: on[0], data, greys: false }, { name: 'card', size: [252, 304] })}
    >
      <Text name="title" style="heading" fontSize={28} text={title} size={[220, 40]} at={[0, 118]} />
      <Sprite name="urlImg" {...(picture && { src: picture })} size={[180, 142]} at={[0, 32]} />
      <RichText name="stateText" fontSize={24} color="#6B4A2E" at={[0, -56]} />
      <Sprite name="gone" src={shopArt('tile-off')} active={false}>
        <Sprite src={shopArt('stamp-sold-out')} angle={12} at={[0, 30]}>
          <Text style="strong" fontSize={36} color="#56625D" text={stamp} />
        </Sprite>
      </Sprite>
      <node
        {...withTap({ on: on[1], data, greys: false }, { name: 'getBtn', size: [244, 76], at: [0, -110] })}
      >
        <Text name="Label" style="jade" fontSize={34} />
        <RedDot name="point" at={[100, 30]} active={false} />
      </node>
    </Sprite>
  </node>
);
