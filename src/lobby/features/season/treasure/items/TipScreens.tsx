import { Component, clamp, component, type Point, type Prefab, visible } from '#engine';
import { Piece, refill, Text } from '#kit';
import type { PrizeFace } from '../awardFaces';
import type { Threshold } from '../records';
import { AwardItem } from './AwardItem';
import { ThresholdBubble } from './ThresholdBubble';

const MARGIN = 8;

const within = (value: number, reach: number): number => clamp(value, -reach, reach);

abstract class Tip extends Component {
  /** Above a point of the scene, as far as the screen has room. */
  protected showAbove({ x, y }: Point, bubble: Prefab): void {
    refill(this.node, [bubble]);
    const [shown] = this.node.children.slice(-1);
    shown.x = within(x, (visible.width - shown.width) / 2 - MARGIN);
    shown.y = within(y + shown.height / 2, (visible.height - shown.height) / 2 - MARGIN);
  }
}

const PrizeBubble = ({ face }: { face: PrizeFace }) => (
  <Piece art="cell-on" name="bubble" size={[440, 156]}>
    <AwardItem face={face} at={[-140, -2]} />
    <Text style="strong" text={face.name} align="left" size={[264, 36]} at={[70, 42]} />
    <Text
      style="quiet"
      text={face.intro}
      align="left"
      overflow="wrap"
      size={[264, 0]}
      anchor={[0.5, 1]}
      at={[70, 18]}
    />
  </Piece>
);

@component('TreasureTipsDialogView')
export class TreasureTipsDialogView extends Tip {
  init(face: PrizeFace, { x, y }: Point): void {
    this.showAbove({ x, y: y + 20 }, <PrizeBubble face={face} />);
  }
}

@component('TreasureBoxTipsDialogView')
export class TreasureBoxTipsDialogView extends Tip {
  init(threshold: Threshold, top: Point): void {
    this.showAbove(top, <ThresholdBubble threshold={threshold} />);
  }
}

export const prize = <node name="TreasureTipsDialogView" component={TreasureTipsDialogView} />;
export const threshold = <node name="TreasureBoxTipsDialogView" component={TreasureBoxTipsDialogView} />;

declare module '#framework/uibus/views' {
  interface Views {
    treasureTipsDialogView: TreasureTipsDialogView;
    treasureBoxTipsDialogView: TreasureBoxTipsDialogView;
  }
}
