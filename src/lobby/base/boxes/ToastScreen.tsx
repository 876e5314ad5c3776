import type { ComponentClass, NodeProps } from '#engine';
import { DarkPlate, Text } from '#kit';

type Props = NodeProps & { component: ComponentClass };

/** A dark strip behind its text. */
export const ToastScreen = (props: Props) => (
  <node {...props}>
    <DarkPlate name="spr_bg">
      <Text name="content" style="light" fontSize={26} />
    </DarkPlate>
  </node>
);
