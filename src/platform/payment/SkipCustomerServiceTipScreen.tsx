import { calls } from '#engine';
import {
  Button,
  CloseButton,
  HostessBust,
  Icon,
  Layer,
  onTopEdge,
  Piece,
  Text,
  TitlePlate,
  withTap,
} from '#kit';
import { SkipCustomerServiceTip } from './skipCustomerServiceTip';

/** The words belong to the box: a tap on them ticks it. */
const checkBox = withTap(
  { on: calls<SkipCustomerServiceTip>('onClickSelectCheckBox') },
  { size: [240, 64], at: [98, -16] },
);

export default (
  <Layer name="SkipCustomerServiceTip" component={SkipCustomerServiceTip} dim={0.7}>
    <Piece art="panel" name="tipBg" size={[620, 300]}>
      <Icon icon="service" width={96} at={[0, 62]} />
      <Text style="strong" text="正在打开客服会话…" at={[0, -24]} />
      <Text text="在会话中点击商品卡片，即可完成购买" at={[0, -72]} />
      <CloseButton on={calls<SkipCustomerServiceTip>('onClickClose')} at={[296, 136]} />
    </Piece>
    <Piece art="panel" name="tipMessageBox" size={[720, 390]} at={[0, -17]}>
      <TitlePlate text="温馨提示" with={[onTopEdge]} />
      <HostessBust />
      <Text style="strong" fontSize={32} text="客服会话没有打开" at={[88, 106]} />
      <Text fontSize={28} text="请重新点击商品，在会话中完成购买" at={[88, 52]} />
      <node {...checkBox}>
        <Piece art="check-on" name="Button_selectBox" at={[-80, 0]} />
        <Piece art="check-off" name="Button_noSelectBox" at={[-80, 0]} />
        <Text text="不再提示" anchor={[0, 0.5]} at={[-44, 0]} />
      </node>
      <Button kind="gold" text="知道了" on={calls<SkipCustomerServiceTip>('onClickClose')} at={[88, -120]} />
      <CloseButton on={calls<SkipCustomerServiceTip>('onClickClose')} at={[346, 181]} />
    </Piece>
  </Layer>
);
