import type { NodeProps } from '#engine';
import { Piece } from './Piece';
import { Text } from './Text';

interface HeadProps extends NodeProps {
  /** One of the six drawn heads, until a picture of the player's own arrives. */
  head?: number;
  width?: number;
}

/** A player's portrait in its golden ring; the picture is the child "head". */
export const Head = ({ head = 1, width = 80, ...props }: HeadProps) => (
  <node size={[width, width]} {...props}>
    <Piece art={`head-${head}`} name="head" size={[width, width]} />
    <Piece art="head-frame" name="headFrame" size={[width * 1.2, width * 1.2]} />
    {props.children}
  </node>
);

/** A player at a table: portrait, name and coins on a dark plate. */
export const Seat = ({ head, width = 92, ...props }: HeadProps) => (
  <node size={[150, 170]} {...props}>
    <Head head={head} width={width} at={[0, 30]} />
    <Piece art="panel-dark" name="plate" size={[150, 62]} at={[0, -56]}>
      <Text name="nickname" style="light" fontSize={20} size={[138, 28]} at={[0, 14]} />
      <Text name="coins" style="number" fontSize={20} size={[138, 28]} at={[0, -14]} />
    </Piece>
    {props.children}
  </node>
);
