import { type NodeProps, Sprite } from '#engine';
import { treasureArt } from './parts';

/** The box that is sold, 320 square. */
export const GiftBox = (props: NodeProps) => (
  <node name="gift" {...props}>
    <Sprite src={treasureArt('gift-body')} />
    <Sprite src={treasureArt('gift-lid')} />
  </node>
);
