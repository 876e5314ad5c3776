import { Component, component, fields, Label, Node, type Touch } from '#engine';
import { refill } from '#kit';
import { gameController } from '../../model/controllers/gameController';
import { NORMAL } from '../../model/gameDefine';
import { type Cards, faceOf, sortMaxCardsByValue } from '../../model/rules/cardCode';
import { TableData } from '../../model/table/TableData';
import { OfferedCard, PickedCard } from './SpecfCards';

const { MAX_PLAYER_CARD_COUNT } = NORMAL;

const copies = (card: number, cards: Cards): number => cards.filter(other => other === card).length;

/** Each card once, strongest first, for as long as the pool has a copy of it. */
const available = (pool: Cards, picks: Cards): number[] =>
  sortMaxCardsByValue(
    [...new Set(pool)].filter(card => faceOf(card) && copies(card, pool) > copies(card, picks)),
  );

/** Lets the player pick the cards that he will be dealt, at a table that allows it. */
@component('SpecfLayer_42038')
export class SpecfLayer extends fields(Component, {
  cardLayer: Node,
  selectLayer: Node,
  selectCount: Label,
}) {
  /** In the order picked. */
  private selectCards: number[] = [];

  override onEnable(): void {
    this.show(this.selectCards);
  }

  onBtnClickCardCB(_: Touch | null, card: number): void {
    if (this.selectCards.length < MAX_PLAYER_CARD_COUNT) this.show([...this.selectCards, card]);
  }

  onBtnConfirmCB(): void {
    gameController.sendWaitSelectCard(this.selectCards);
    this.onBtnCloseCB();
  }

  onBtnCannelCB(): void {
    this.show([]);
  }

  onBtnCloseCB(): void {
    this.selectCards = [];
    this.node.active = false;
  }

  private show(picks: number[]): void {
    this.selectCards = picks;
    this.selectCount.text = `已选 ${picks.length}/${MAX_PLAYER_CARD_COUNT}`;
    const offered = available(TableData.getSpecfAllCards(), picks);
    refill(
      this.cardLayer,
      offered.map(card => <OfferedCard card={card} />),
    );
    refill(
      this.selectLayer,
      sortMaxCardsByValue(picks).map(card => <PickedCard card={card} />),
    );
  }
}
