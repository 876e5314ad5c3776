import { Component, component, fields, Node, type Prefab, Skeleton, tween } from '#engine';
import { tell } from '../../model/bus';
import { TableData } from '../../model/table/TableData';
import type { Card } from '../cards/Card';
import type { CardList } from '../cards/CardList';
import { CARD } from '../cards/cardArt';
import { getBoomGroups } from '../cards/marks';
import { BombFlash, DoubledCard, TurningCard } from './doubledPieces';
import { gameLogic } from './turn';

const STEP = 62;
const FRAME_MARGIN = 24;

function add(parent: Node, piece: Prefab): Node {
  const node = piece.build();
  parent.addChild(node);
  return node;
}

/** Shows the faces whose bombs count double in this hand, and points out such bombs in the own hand. */
@component('DoubledBombs_42038')
export class DoubledBombs extends fields(Component, { doubleBombCardsNode: Node, dbCardsPosNode: Node }) {
  private flashes: Node[] = [];
  /** The hand has no bombs to point at until the deal has sorted it. */
  private awaitsDeal = false;

  show(hand: CardList, isReconnect: boolean): void {
    const faces = TableData.getDoubleBombCards();
    const xs = faces.map((_, i) => (i - (faces.length - 1) / 2) * STEP);
    const { doubleBombCardsNode: frame, dbCardsPosNode: row } = this;
    this.clear();
    frame.active = faces.length > 0;
    frame.width = faces.length * STEP + FRAME_MARGIN;
    row.x = -frame.width / 2;
    const turnUp = () => faces.map((face, i) => add(row, <DoubledCard face={face} x={xs[i]} />));
    if (isReconnect || !faces.length) {
      turnUp();
      return this.release(hand);
    }

    const backs = xs.map(x => add(row, <TurningCard x={x} />).getComponent(Skeleton) as Skeleton);
    backs[0].setEventListener(() => {
      for (const card of turnUp()) tween(card).set({ scaleX: 0 }).to(0.15, { scaleX: 1 }, 'quadOut').start();
    });
    backs[0].setCompleteListener(() => {
      for (const { node } of backs) node.destroy();
      this.awaitsDeal = true;
      if (!TableData.getPlayShuffleAni()) this.onDealt(hand);
    });
    for (const back of backs) back.setAnimation(0, 'animation');
  }

  onDealt(hand: CardList): void {
    if (!this.awaitsDeal) return;
    this.awaitsDeal = false;
    const groups = getBoomGroups(hand.cards, gameLogic.getNormalBoom(hand.ids));
    const doubled = TableData.getDoubleBombCards().flatMap(face =>
      groups.has(face) ? [groups.get(face) as Card[]] : [],
    );
    this.flashes = doubled.map(group => this.flash(hand, group));
    if (!doubled.length) this.release(hand);
  }

  /** The cards are about to move from under the flashes. */
  endFlashes(hand: CardList): void {
    if (!this.flashes.length) return;
    for (const flash of this.flashes.splice(0)) flash.destroy();
    this.release(hand);
  }

  clear(): void {
    this.awaitsDeal = false;
    for (const flash of this.flashes.splice(0)) flash.destroy();
    this.dbCardsPosNode.destroyAllChildren();
    this.doubleBombCardsNode.active = false;
  }

  private flash(hand: CardList, group: Card[]): Node {
    const last = group[group.length - 1];
    const next: Card | undefined = hand.cards[hand.cards.indexOf(last) + 1];
    const left = group[0].pos.x - CARD.width / 2;
    const right = next ? next.pos.x - CARD.width / 2 : last.pos.x + CARD.width / 2;
    const flash = add(hand.anchor, <BombFlash left={left} width={right - left} />);
    const frame = flash.children[0];
    const blink = tween(frame).to(0.2, { opacity: 255 }).delay(0.5).to(0.7, { opacity: 0 }).repeat(2);
    tween(frame)
      .parallel(blink)
      .call(() => this.endFlashes(hand))
      .start();
    flash.getComponentInChildren(Skeleton)?.setAnimation(0, 'animation');
    return flash;
  }

  /** The buttons that arrange the hand have waited for this. */
  private release(hand: CardList): void {
    TableData.setPlayDoubleBombAni(false);
    tell(
      'buttonLayer',
      'showLiPai',
      hand.cards.some(card => card.isTop()),
      !hand.cards.length,
    );
  }
}
