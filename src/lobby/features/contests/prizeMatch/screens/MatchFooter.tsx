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

/** Of the player's standing, which is in the middle when there is nothing to do. */
const WIDTH = { besideButton: 470, alone: 800 };
const BESIDE_BUTTON = -170;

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
    this.ZW_Bottom_Info_Text.node.x = caption ? BESIDE_BUTTON : 0;
    this.ZW_Bottom_Info_Text.node.width = caption ? WIDTH.besideButton : WIDTH.alone;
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
    <RichText
      name="ZW_Bottom_Info_Text"
      fontSize={26}
      lineHeight={38}
      bold
      overflow="wrap"
      size={[WIDTH.besideButton, 0]}
    />
    <Piece
      art="btn-gold"
      name="ZW_Bottom_Btn"
      size={[320, 76]}
      at={[242, 0]}
      {...withTap({ on: calls<DaJiangSai>('onBtnBaoMing') })}
    >
      <Row spacing={12} at={[0, 3]}>
        <Text name="ZW_Bottom_Btn_Text" style="gold" />
        <Text name="ZW_BaoMing_Fee" style="amount" fontSize={24} />
      </Row>
      <Piece art="badge" name="ZW_Bottom_JiFenAddBg" size={[150, 38]} at={[92, 40]}>
        <Text name="ZW_Bottom_JiFen" style="light" bold fontSize={20} at={[0, 2]} />
      </Piece>
    </Piece>
  </node>
);
