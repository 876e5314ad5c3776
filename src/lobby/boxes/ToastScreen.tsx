import type { ComponentClass, NodeProps } from '#engine';
import { Piece, Text } from '#kit';

type Props = NodeProps & { component: ComponentClass };

/** A dark strip behind its text. */
export const ToastScreen = (props: Props) => (
  <node {...props}>
    <Piece art="panel-dark" name="spr_bg">
      <Text name="content" style="light" fontSize={26} />
    </Piece>
  </node>
);
