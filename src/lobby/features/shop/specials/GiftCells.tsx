import { Layout, type Node, type NodeProps, type Prefab, part } from '#engine';
import { purseText } from '#framework/format/amounts';
import { Piece, Text } from '#kit';
import { FitInside } from '#kit/fitInside';
import { showFace } from '#lobby/base/boxes/showFace';
import { PrizeCell } from '#lobby/base/offer/index';
import type { GiftItem } from './giftItems';

export const LargeCell = ({ name, count }: GiftItem) => <PrizeCell name={name} amount={`x${count}`} />;

export const SmallCell = ({ name, count }: GiftItem) => (
  <Piece art="cell-on" size={[96, 104]}>
    <node name="picture" size={[62, 62]} at={[0, 15]} />
    <Text
      style="amount"
      fontSize={20}
      text={count > 1 ? `x${purseText(count)}` : name}
      size={[86, 28]}
      at={[0, -32]}
    />
  </Piece>
);

/** Room for a row of cells, which shrinks to fit. `showCells` fills its child "cells". */
export const GiftCells = (props: NodeProps & { size: [number, number] }) => (
  <node {...props}>
    <node
      name="cells"
      size={[0, props.size[1]]}
      with={[part(Layout, { type: 'row', resize: 'container', spacing: 8 }), part(FitInside)]}
    />
  </node>
);

export function showCells(cells: Node, items: GiftItem[], draw: (item: GiftItem) => Prefab): void {
  cells.destroyAllChildren();
  for (const item of items) {
    const cell = draw(item).build();
    cells.addChild(cell);
    showFace(cell.find('picture')!, item);
  }
}
