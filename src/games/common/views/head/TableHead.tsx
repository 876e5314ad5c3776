import { Mask, type NodeProps, part, Sprite } from '#engine';
import { Piece } from '#kit';
import { HeadView } from './HeadView';

/** The frames' animations are made for a portrait of this width. */
const FRAMED_WIDTH = 120;

/** A round portrait in its frame; bind it as `HeadView`. */
export const TableHead = ({ width = 84, children, ...props }: NodeProps & { width?: number }) => (
  <node size={[width, width]} {...props} component={HeadView}>
    <node name="round" size={[width, width]} with={[part(Mask, { shape: 'ellipse' })]}>
      <Piece art="head-2" name="portrait" size={[width, width]} />
    </node>
    <Piece art="head-frame" name="plainFrame" size={[width * 1.2, width * 1.2]} />
    <node name="spineVip" scale={width / FRAMED_WIDTH} />
    <Sprite name="sprTitle" size={[width, width * 0.36]} at={[0, width * 0.56]} active={false} />
    {children}
  </node>
);
