import { Component, component, fields, Node, type Prefab, Skeleton, tween } from '#engine';
import { gameLogic } from '../../model/rules/GameLogic';
import { TableData } from '../../model/table/TableData';
import type { Card } from '../cards/Card';
import type { CardList } from '../cards/CardList';
import { CARD } from '../cards/cardArt';
import { BombFlash, DoubledCard, TurningCard } from './doubledPieces';

const STEP = 60;
const FRAME_MARGIN = 24;

function add(parent: Node, piece: Prefab): Node {
  const node = piece.build();
  parent.addChild(node);
  return node;
}

/** Shows the faces whose bombs count double in this hand, and points out such bombs in the own hand. */
@component('DoubledBombs_42038')
export class DoubledBombs extends fields(Component, { doubleBombCardsNode: Node, dbCardsPosNode: Node }) {
  /** The hand's doubled faces are still to be shown. */
  isAwaited = false;
  private hand!: CardList;
  private onShown!: () => void;
  private flashes: Node[] = [];

  follow(hand: CardList, onShown: () => void): void {
    this.hand = hand;
    this.onShown = onShown;
  }

  show(isReconnect: boolean): void {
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
      return this.release();
    }

    const backs = xs.map(x => add(row, <TurningCard x={x} />).getComponent(Skeleton) as Skeleton);
    backs[0].setEventListener(() => {
      for (const card of turnUp()) tween(card).set({ scaleX: 0 }).to(0.15, { scaleX: 1 }, 'quadOut').start();
    });
    backs[0].setCompleteListener(() => {
      for (const { node } of backs) node.destroy();
      this.pointOut();
    });
    for (const back of backs) back.setAnimation(0, 'animation');
  }

  /** The cards are about to move from under the flashes. */
  endFlashes(): void {
    if (!this.flashes.length) return;
    for (const flash of this.flashes.splice(0)) flash.destroy();
    this.release();
  }

  clear(): void {
    for (const flash of this.flashes.splice(0)) flash.destroy();
    this.dbCardsPosNode.destroyAllChildren();
    this.doubleBombCardsNode.active = false;
  }

  private pointOut(): void {
    const { hand } = this;
    const groups = hand.byFace(gameLogic.getNormalBoom(hand.ids));
    const doubled = TableData.getDoubleBombCards().flatMap(face =>
      groups.has(face) ? [groups.get(face) as Card[]] : [],
    );
    this.flashes = doubled.map(group => this.flash(group));
    if (!doubled.length) this.release();
  }

  private flash(group: Card[]): Node {
    const { hand } = this;
    const last = group[group.length - 1];
    const next: Card | undefined = hand.cards[hand.cards.indexOf(last) + 1];
    const left = group[0].pos.x - CARD.width / 2;
    const right = next ? next.pos.x - CARD.width / 2 : last.pos.x + CARD.width / 2;
    const flash = add(hand.anchor, <BombFlash left={left} width={right - left} />);
    const frame = flash.children[0];
    const blink = tween(frame).to(0.2, { opacity: 255 }).delay(0.5).to(0.7, { opacity: 0 }).repeat(2);
    tween(frame)
      .parallel(blink)
      .call(() => this.endFlashes())
      .start();
    flash.getComponentInChildren(Skeleton)?.setAnimation(0, 'animation');
    return flash;
  }

  /** The buttons that arrange the hand have waited for this. */
  private release(): void {
    this.isAwaited = false;
    this.onShown();
  }
}
