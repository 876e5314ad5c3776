import {
  Component,
  calls,
  component,
  fields,
  Label,
  Node,
  type NodeProps,
  RichText,
  Button as Tap,
} from '#engine';
import { Piece, Row, Text, withTap } from '#kit';
import type { DaJiangSai } from './daJiangSai';
import type { Footer } from './footer';

const STATUS_Y = { aboveButton: 62, alone: 22 };

@component('MatchFooterView')
export class MatchFooterView extends fields(Component, {
  ZW_Bottom_Info_Text: RichText,
  ZW_Bottom_Btn: Tap,
  ZW_Bottom_Btn_Text: Label,
  ZW_BaoMing_Fee: Label,
  ZW_Bottom_JiFenAddBg: Node,
  ZW_Bottom_JiFen: Label,
}) {
  show({ status, caption = '', isOff = false, fee = '', bonus = '' }: Footer): void {
    this.node.active = true;
    this.ZW_Bottom_Info_Text.text = status;
    this.ZW_Bottom_Info_Text.node.y = caption ? STATUS_Y.aboveButton : STATUS_Y.alone;
    this.ZW_Bottom_Btn.node.active = !!caption;
    this.ZW_Bottom_Btn.interactable = !isOff;
    this.ZW_Bottom_Btn_Text.text = caption;
    this.ZW_BaoMing_Fee.text = fee;
    this.ZW_BaoMing_Fee.node.active = !!fee;
    this.ZW_Bottom_JiFen.text = bonus;
    this.ZW_Bottom_JiFenAddBg.active = !!bonus;
  }
}

/** How the player stands, and the one thing that he can do next. */
export const MatchFooter = (props: NodeProps) => (
  <node name="footer" component={MatchFooterView} active={false} {...props}>
    <RichText name="ZW_Bottom_Info_Text" fontSize={26} bold />
    <Piece
      art="btn-gold"
      name="ZW_Bottom_Btn"
      size={[320, 76]}
      {...withTap({ on: calls<DaJiangSai>('onBtnBaoMing') }, {})}
    >
      <Row spacing={12} at={[0, 3]}>
        <Text name="ZW_Bottom_Btn_Text" style="gold" />
        <Text name="ZW_BaoMing_Fee" style="amount" fontSize={24} />
      </Row>
    </Piece>
    <Piece art="cell" name="ZW_Bottom_JiFenAddBg" size={[200, 52]} at={[278, 2]}>
      <Text name="ZW_Bottom_JiFen" style="amount" fontSize={24} size={[180, 34]} />
    </Piece>
  </node>
);
