import {
  Button,
  Component,
  calls,
  component,
  fields,
  Label,
  Node,
  type NodeProps,
  Sprite,
  stopTweens,
  tween,
} from '#engine';
import { Text, withTap } from '#kit';
import { shopArt } from './shopArt';

const TOP = 266;
const STEP = 76;

/** A shop's tabs, with a marker that slides to the chosen one. */
@component('RailView')
export class RailView extends fields(Component, { btnLeftItem: [Button], marker: Node }) {
  ink = { chosen: '#6A3308', other: '#DDF6EE' };

  /** The tabs that are left close ranks. */
  offer(isOffered: (index: number) => boolean): void {
    let place = 0;
    for (const [i, { node }] of this.btnLeftItem.entries()) {
      node.active = isOffered(i);
      if (node.active) node.y = TOP - STEP * place++;
    }
  }

  mark(index: number): void {
    const chosen = this.btnLeftItem[index];
    for (const button of this.btnLeftItem) {
      const { node } = button;
      button.interactable = button !== chosen;
      node.getComponentInChildren(Label)!.color = button === chosen ? this.ink.chosen : this.ink.other;
      // No line lies above the first tab, or along the marker.
      node.find('line')!.active = node.y !== TOP && button !== chosen && node.y !== chosen.node.y - STEP;
    }
    const { marker } = this;
    stopTweens(marker);
    if (marker.active) tween(marker).to(0.14, { y: chosen.node.y }, 'cubicOut').start();
    else marker.y = chosen.node.y;
    marker.active = true;
  }
}

interface TabProps extends NodeProps {
  index: number;
  label: string;
  /** An address. */
  icon: string;
  /** What the view's `onBtnLeftUI` gets. */
  data: unknown;
}

export const RailTab = ({ index, label, icon, data, children }: TabProps) => {
  const tap = { on: calls<{ onBtnLeftUI(): void }>('onBtnLeftUI'), data, greys: false };
  return (
    <node {...withTap(tap, { name: `btnLeftItem${index}`, size: [200, STEP], at: [0, TOP - index * STEP] })}>
      <Sprite name="line" src={shopArt('rail-line')} at={[0, STEP / 2]} active={false} />
      <Sprite src={icon} size={[46, 46]} at={[-57, 0]} />
      <Text
        style="lightStrong"
        fontSize={label.length > 3 ? 26 : 28}
        color="#DDF6EE"
        text={label}
        anchor={[0, 0.5]}
        at={[-24, 0]}
      />
      {children}
    </node>
  );
};

/** Its children are `RailTab`s, and its component is a `RailView`. */
export const Rail = ({ plate = shopArt('rail'), children, ...props }: NodeProps & { plate?: string }) => (
  <Sprite name="rail" src={plate} size={[200, 620]} at={[-546, -46]} {...props}>
    <Sprite name="marker" src={shopArt('rail-on')} at={[11, TOP]} active={false} />
    {children}
  </Sprite>
);
