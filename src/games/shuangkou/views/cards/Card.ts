import {
  Component,
  component,
  fields,
  frameAt,
  Label,
  Node,
  type Point,
  Sprite,
  type Tween,
  tween,
} from '#engine';
import { BOMB_SIZE } from '../../model/rules/cardType';
import { CARD, facePicture, skinPictures } from './cardArt';
import { addLiftTip } from './liftTip';

const LIFT = 30;
/** The opacities of the marks of an odd and an even group. */
const [BRIGHT, FAINT] = [255, 150];
/** The shadows of a whole hand on one spot would add up to black. */
const STACKED_SHADOW = 12;

/** One card on the table. It knows no rules: its owner gives it a face, marks and a slot. */
@component('Card_42038')
export class Card extends fields(Component, {
  art: Node,
  shadow: Node,
  face: Sprite,
  motif: Sprite,
  pip: Sprite,
  jokerStar: Node,
  selectSpr: Node,
  bombSpr: Node,
  bombLine: Node,
  lineNum: Label,
  liPaiNode: Node,
  liPaiSpr: Node,
  liPaiIndex: Label,
}) {
  card = 0;
  private slot: Point = { x: 0, y: 0 };
  private isPop = false;
  private isSelected = false;
  private readyPop = false;
  private wantsTip = false;
  private tip: Node | undefined;
  /** A card goes to one place at a time. */
  private move: Tween<Node> | null = null;

  /** Where the card is once it has come to rest. */
  get pos(): Point {
    return { x: this.slot.x, y: this.slot.y + (this.isPop ? LIFT : 0) };
  }

  isTop(): boolean {
    return this.isPop;
  }

  /** Shows this face without any mark; an unknown card is not seen. */
  setCard(card: number, skin: number): void {
    const face = facePicture(card);
    const over = skinPictures(card, skin);
    this.card = card;
    this.art.active = !!face;
    if (face) this.face.frame = frameAt(face);
    this.motif.node.active = !!over;
    if (over) [this.motif.frame, this.pip.frame] = [frameAt(over.motif), frameAt(over.pip)];
    for (const mark of [this.jokerStar, this.bombSpr, this.bombLine, this.liPaiNode]) mark.active = false;
  }

  setJokerMask(isWild: boolean): void {
    this.jokerStar.active = isWild;
  }

  /** `lines` go on the first card of a bomb. */
  setBombSelect(lines = 0): void {
    this.bombSpr.active = true;
    this.bombLine.active = lines >= BOMB_SIZE;
    if (lines) this.lineNum.text = String(lines);
  }

  /** `group` counts from 1. */
  setLiPaiIndex(group: number, isFirst: boolean): void {
    this.liPaiNode.active = true;
    this.liPaiSpr.opacity = group % 2 ? BRIGHT : FAINT;
    this.liPaiIndex.text = isFirst ? String(group) : '';
  }

  /** The tint of a card that cannot be picked. */
  setSelect(isOn: boolean, opacity = BRIGHT): void {
    this.isSelected = isOn;
    this.selectSpr.opacity = opacity;
    this.showTint();
  }

  /** The same tint, while a finger has the card. */
  setReadyPop(isOn: boolean): void {
    this.readyPop = isOn;
    this.showTint();
  }

  /** Lays the card into a slot at once, and ends whatever moved it. */
  setPos(slot: Point): void {
    this.move?.stop();
    this.move = null;
    this.slot = slot;
    this.isPop = false;
    this.node.angle = 0;
    this.shadow.opacity = BRIGHT;
    this.node.setPosition(slot.x, slot.y);
  }

  toPop(isRaised: boolean): void {
    if (isRaised === this.isPop) return;
    this.isPop = isRaised;
    this.go(tween(this.node).to(0.1, this.pos, 'quadOut'));
  }

  /** The tip over a raised bomb. It waits until the card has arrived. */
  setPopBoom(isOn: boolean): void {
    this.wantsTip = isOn;
    if (!isOn || !this.move) this.showTip();
  }

  /** The card turns up in the hand into which it was dealt. */
  appear(): void {
    const { artScale } = CARD;
    this.node.active = true;
    this.art.scaleX = 0.6 * artScale;
    tween(this.art)
      .to(0.2, { scaleX: 1.1 * artScale }, 'quadOut')
      .to(0.3, { scaleX: artScale }, 'quadInOut')
      .start();
  }

  gather(middle: Point, then?: () => void): void {
    const inwards = tween(this.node).to(0.12, middle, 'quadIn');
    const fade = tween(this.shadow).to(0.12, { opacity: STACKED_SHADOW }, 'quadIn');
    this.go(tween(this.node).delay(0.2).parallel(inwards, fade), then);
  }

  /** Back to its slot, and at first by `overshoot` beyond it. */
  spread(overshoot: number, then?: () => void): void {
    const { x, y } = this.pos;
    const out = tween(this.node)
      .delay(0.1)
      .to(0.1, { x: x + overshoot, y }, 'quadOut');
    const settle = tween(this.node).to(0.1, { x, y }, 'quadInOut');
    this.go(out.parallel(settle, tween(this.shadow).to(0.1, { opacity: BRIGHT })), then);
  }

  /** A bomb blows the card to a place for a moment. */
  blow(place: Point & { angle: number }): void {
    const away = tween(this.node).delay(0.15).to(0.08, place, 'quadOut');
    this.go(away.delay(0.15).to(0.08, { ...this.pos, angle: 0 }, 'quadIn'));
  }

  private go(move: Tween<Node>, then?: () => void): void {
    this.move?.stop();
    this.move = move
      .call(() => {
        this.move = null;
        this.showTip();
        then?.();
      })
      .start();
  }

  private showTint(): void {
    this.selectSpr.active = this.isSelected || this.readyPop;
  }

  private showTip(): void {
    if (this.wantsTip) this.tip ??= addLiftTip(this.art);
    else {
      this.tip?.destroy();
      this.tip = undefined;
    }
  }
}
