import { Component, component, type Node, type NodeProps, part } from '#engine';
import { TILE } from './layout';
import { TileParts } from './TileParts';
import { isSameLook, type TileLook } from './tileLook';

/** One tile, wherever it stands or lies. */
@component('CardMj_42092')
export class CardMj extends Component {
  look: TileLook = { pose: 'back' };

  show(look: TileLook): void {
    if (isSameLook(look, this.look)) return;
    this.look = look;
    this.node.destroyAllChildren();
    this.node.addChild((<TileParts {...look} />).build());
  }
}

/** A tile in a layout, 88 x 138 around its middle. */
export const MjTile = ({ look, ...props }: NodeProps & { look: TileLook }) => (
  <node name="tile" size={[TILE.width, TILE.height]} {...props} with={[part(CardMj, { look })]}>
    <TileParts {...look} />
  </node>
);

export const newTile = (look: TileLook, props?: NodeProps): Node =>
  (<MjTile look={look} {...props} />).build();
