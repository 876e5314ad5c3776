import { calls, type NodeProps, Sprite } from '#engine';
import { Piece, Text, withTap } from '#kit';
import { DoubleCard } from './DoubleCard';

/** Bind it as `btnPropDouble: DoubleCard`; a tap calls the view's `onBtnPropDouble`. */
export const DoubleCardButton = (props: NodeProps) => (
  <node
    name="btnPropDouble"
    size={[110, 120]}
    active={false}
    {...withTap({ on: calls<{ onBtnPropDouble(): void }>('onBtnPropDouble') }, props)}
    component={DoubleCard}
  >
    <Sprite src="hall:res/texture/table/double/icon-double" size={[88, 88]} at={[0, 14]} />
    <Text style="scene" fontSize={22} text="翻倍卡" at={[0, -40]} />
    <Piece art="reddot" size={[50, 34]} at={[40, 46]}>
      <Text name="Label_num" style="light" bold fontSize={20} size={[42, 28]} at={[0, 1]} />
    </Piece>
  </node>
);
