import type { NodeProps } from '#engine';
import { Piece, Text } from '#kit';

/** The tenths of the list price that a sale asks, in the child "tenths". */
export const DiscountSeal = (props: NodeProps) => (
  <Piece art="reddot" name="seal" size={[76, 76]} angle={12} {...props}>
    <Text name="tenths" style="red" fontSize={28} size={[64, 40]} at={[0, 1]} />
  </Piece>
);
