import { Button, Component, calls, component, Edges, fields, Label, Node, part, Sprite } from '#engine';
import { Badge, fill, Piece, Text, withTap } from '#kit';
import type { ActivityLayer } from './activityLayer';
import { signOf } from './adSign';
import type { ServerAd } from './ads';

const WIDTH = 214;
/** What a mark reaches beyond the upper and the right edge. */
const RIM = 12;
const NAME = 52;
/** Seconds for which the mark of what has just been opened stays. */
const LINGER = 0.5;

/** Height of an item by their number. The lowest has no picture. */
const heightOf = (items: number): number => (items > 4 ? 88 : items > 3 ? 117 : 162);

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

/** What it opens, as large as the name leaves room for. */
const Picture = ({ ad, height }: { ad: ServerAd; height: number }) => {
  const room = height - NAME - 8;
  return <Sprite src={signOf(ad)} size={[(room * 244) / 139, room]} with={[part(Edges, { top: 8 })]} />;
};

interface Props {
  ad: ServerAd;
  index: number;
  isNew: boolean;
  /** How many there are. */
  items: number;
}

export const ActivityTab = ({ ad, index, isNew, items }: Props) => {
  const height = heightOf(items);
  const hasPicture = height > 100;
  const corner: [number, number] = [WIDTH / 2 - 22, height / 2 - 5];
  return (
    <node size={[WIDTH + 2 * RIM, height + RIM]} component={ActivityTabView}>
      <Piece
        art="cell"
        {...withTap(
          { on: calls<ActivityLayer>('onBtnItem'), data: index, greys: false },
          { name: 'tab', size: [WIDTH, height], at: [0, -RIM / 2] },
        )}
      >
        <Piece art="cell-on" name="chosen" active={false} with={[fill]} />
        {hasPicture ? <Picture ad={ad} height={height} /> : null}
        <Text
          name="caption"
          style="strong"
          fontSize={28}
          text={ad.name}
          size={[WIDTH - 28, 40]}
          at={[0, hasPicture ? NAME / 2 - height / 2 : 0]}
        />
        <Badge name="img_new" text="新" at={corner} active={isNew} />
        <Badge name="img_limit" text="限时" at={corner} active={false} />
      </Piece>
    </node>
  );
};
