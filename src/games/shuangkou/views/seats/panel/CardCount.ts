import { Component, component, fields, Label, Node, Sprite, stopTweens, tween } from '#engine';
import { backPicture } from '../../cards/cardArt';

/** With so few cards a player is about to go out. */
const FEW = 10;
const BLINK_SECONDS = 0.45;

/** A small card back with the number of cards that another player holds. */
@component('CardCount_42038')
export class CardCount extends fields(Component, { cardBg: Sprite, cardNum: Label, cardNum2: Node }) {
  /** While the cards are still being dealt, few of them mean nothing. */
  show(count: number, backType: number, isDealing = false): void {
    if (count <= 0) return this.hide();
    this.cardBg.node.active = true;
    this.cardBg.src = backPicture(backType);
    this.cardNum.text = count;
    this.blink(count <= FEW && !isDealing);
  }

  hide(): void {
    this.cardBg.node.active = false;
    this.blink(false);
  }

  private blink(on: boolean): void {
    const glow = this.cardNum2;
    stopTweens(glow);
    Object.assign(glow, { active: on, opacity: 0 });
    if (on)
      tween(glow).to(BLINK_SECONDS, { opacity: 255 }).to(BLINK_SECONDS, { opacity: 0 }).repeat().start();
  }
}
