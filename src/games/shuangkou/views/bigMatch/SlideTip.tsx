import { Component, component, fields, Label, Node, stopTweens, type Tween, tween } from '#engine';
import { Button, Icon, Piece, Text } from '#kit';

const WIDTH = 490;
const EDGE = 667;
const [IN, OUT] = [EDGE - WIDTH / 2 - 8, EDGE + WIDTH / 2];
const SLIDE = 0.5;
const HOLD = 10;

/** News of the match, from the right edge of the table. */
@component('BigMatchTip_42038')
export class SlideTipView extends fields(Component, { tipsTxt: Label, ButtonQuickSignup: Node }) {
  slideIn(text: string, offersSignUp: boolean): void {
    const { node } = this;
    this.tipsTxt.text = text;
    this.ButtonQuickSignup.active = offersSignUp;
    stopTweens(node);
    Object.assign(node, { active: true, x: OUT });
    this.leave(tween(node).to(SLIDE, { x: IN }, 'cubicOut').delay(HOLD));
  }

  slideOut(): void {
    stopTweens(this.node);
    this.leave(tween(this.node));
  }

  private leave(after: Tween<Node>): void {
    after
      .to(SLIDE, { x: OUT }, 'cubicIn')
      .call(() => void (this.node.active = false))
      .start();
  }
}

export const SlideTip = ({ y }: { y: number }) => (
  <Piece
    art="cell-on"
    name="signUpTips"
    component={SlideTipView}
    size={[WIDTH, 88]}
    at={[OUT, y]}
    active={false}
  >
    <Icon icon="trophy" width={64} at={[-200, 2]} />
    <Text
      name="tipsTxt"
      style="strong"
      fontSize={23}
      lineHeight={30}
      align="left"
      anchor={[0, 0.5]}
      at={[-158, 1]}
    />
    <Button
      name="ButtonQuickSignup"
      kind="gold"
      text="去报名"
      size={[150, 62]}
      on="onBtnSignUp"
      at={[156, 0]}
    />
  </Piece>
);
