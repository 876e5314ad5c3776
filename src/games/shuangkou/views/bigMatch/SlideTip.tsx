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
/** So long after a hand's start, its fee and the coupons' tip are told in the same place. */
const TAKEN_MS = 6000;

/** News of the match, from the right edge of the table. */
@component('BigMatchTip_42038')
export class SlideTipView extends fields(Component, { tipsTxt: Label, ButtonQuickSignup: Node }) {
  private freeFrom = 0;

  handBegins(): void {
    this.freeFrom = Date.now() + TAKEN_MS;
  }

  slideIn(text: string, offersSignUp: boolean): void {
    const { node } = this;
    this.tipsTxt.text = text;
    this.ButtonQuickSignup.active = offersSignUp;
    stopTweens(node);
    Object.assign(node, { active: true, x: OUT });
    const wait = Math.max(0, this.freeFrom - Date.now()) / 1000;
    this.leave(tween(node).delay(wait).to(SLIDE, { x: IN }, 'cubicOut').delay(HOLD));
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
