import { Component, calls, component, fields, Label, Node, stopTweens, type Tween, tween } from '#engine';
import { Button, Piece, Text } from '#kit';
import type { BigMatchLayer } from './BigMatchLayer';

const WIDTH = 424;
const EDGE = 667;
/** What it leaves to the coupons' button. */
const CLEAR = 120;
const [IN, OUT] = [EDGE - CLEAR - WIDTH / 2, EDGE + WIDTH / 2];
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
    <Text
      name="tipsTxt"
      style="strong"
      fontSize={23}
      lineHeight={30}
      align="left"
      anchor={[0, 0.5]}
      at={[-192, 1]}
    />
    <Button
      name="ButtonQuickSignup"
      kind="gold"
      text="去报名"
      size={[140, 62]}
      on={calls<BigMatchLayer>('onBtnSignUp')}
      at={[128, 0]}
    />
  </Piece>
);
