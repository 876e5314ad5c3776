import { Component, component, fields, Label, Node, type NodeProps } from '#engine';
import { Piece } from '#kit';
import { Place, PlaceView } from './Place';

@component('RankRowView')
export class RankRowView extends fields(Component, { place: PlaceView, lit: Node }) {
  /** `texts` go into the row's labels of these names. The first row is lit, unless the board says otherwise. */
  show(place: number | string, texts: Record<string, string | number>, isLit = place === 1): void {
    this.place.show(place);
    this.lit.active = isLit;
    for (const [name, text] of Object.entries(texts)) {
      const label = this.node.find(name)?.getComponent(Label);
      if (label) label.text = String(text);
    }
  }
}

/** A row of a board, with its place at the left; the children are its columns, counted from its middle. */
export const RankRow = ({ size = [524, 74], children, ...props }: NodeProps) => (
  <Piece
    art="cell"
    name="itemRank"
    size={size}
    {...props}
    component={[RankRowView, props.component ?? []].flat()}
  >
    <Piece art="cell-on" name="lit" size={size} active={false} />
    <Place width={Math.min(68, size[1] - 6)} at={[44 - size[0] / 2, 0]} />
    {children}
  </Piece>
);
