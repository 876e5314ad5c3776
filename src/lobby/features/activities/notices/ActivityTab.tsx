import { Button, Component, calls, component, fields, Label, Node } from '#engine';
import { Badge, Piece, Text, withTap } from '#kit';
import type { ActivityLayer } from './activityLayer';

const SIZE: [number, number] = [196, 76];
/** Seconds for which the mark of what has just been opened stays. */
const LINGER = 0.5;

/** An activity in the centre's list. */
@component('ActivityTabView')
export class ActivityTabView extends fields(Component, {
  tab: Button,
  chosen: Node,
  caption: Label,
  img_new: Node,
  img_limit: Node,
}) {
  choose(isChosen: boolean): void {
    this.tab.interactable = !isChosen;
    this.chosen.active = isChosen;
    this.caption.color = isChosen ? '#C05D3F' : '#1C7664';
  }

  showSeen(isLimited: boolean): void {
    this.img_limit.active = isLimited;
    if (isLimited) this.hideNew();
    else this.scheduleOnce(this.hideNew, LINGER);
  }

  private hideNew(): void {
    this.img_new.active = false;
  }
}

export const ActivityTab = ({ text, index, isNew }: { text?: string; index: number; isNew: boolean }) => (
  <node size={[SIZE[0] + 20, SIZE[1] + 12]} component={ActivityTabView}>
    <Piece
      art="cell"
      {...withTap(
        { on: calls<ActivityLayer>('onBtnItem'), data: index, greys: false },
        { name: 'tab', size: SIZE, at: [0, -6] },
      )}
    >
      <Piece art="cell-on" name="chosen" size={SIZE} active={false} />
      <Text name="caption" style="strong" fontSize={28} text={text} size={[SIZE[0] - 28, 40]} at={[0, -3]} />
      <Badge name="img_new" text="新" scale={0.8} at={[-78, 34]} active={isNew} />
      <Badge name="img_limit" text="限时" scale={0.8} at={[-70, 34]} active={false} />
    </Piece>
  </node>
);
