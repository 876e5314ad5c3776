import { Component, component, fields, Node, stopTweens, toScene, tween } from '#engine';
import type { Cards } from '../../model/rules/cardCode';
import { OWN_SEAT, PARTNER_SEAT, SEATS } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { playMiddles, playSpots } from '../spots';
import { CardList } from './CardList';
import { readyCardArt } from './cardArt';
import { PLAY_PLACES } from './places';
import { openLayout, ownLayout, playLayout } from './slots';

/** What the own hand leaves free of the view's width. */
const MARGIN = 100;

/** The partner's cards take the place of the own ones, which are gone. */
const isInOwnPlace = (seat: number): boolean =>
  seat === PARTNER_SEAT && TableData.getShowTeamCard() && !TableData.getIsOpenCard();

/** Draws the hands and the last plays of the four seats, as it is told. */
@component('CardView_42038')
export class CardView extends fields(Component, {
  HandCardsPos: [Node],
  teamHandCardsPos: Node,
  outCardsPosArr: [Node],
}) {
  private hands: CardList[] = [];
  private teamHand!: CardList;
  /** Each seat's last play. */
  plays: CardList[] = [];

  get ownHand(): CardList {
    return this.hands[OWN_SEAT];
  }

  override onLoad(): void {
    this.hands = this.HandCardsPos.map(anchor => new CardList(anchor));
    this.teamHand = new CardList(this.teamHandCardsPos);
    this.plays = this.outCardsPosArr.map(anchor => new CardList(anchor));
  }

  override start(): void {
    readyCardArt();
    for (const seat of SEATS) this.notePlaces(seat);
  }

  setHandCards(seat: number, ids: Cards): CardList {
    this.hands[seat].clear();
    if (seat === PARTNER_SEAT) this.teamHand.clear();
    const hand = isInOwnPlace(seat) ? this.teamHand : this.hands[seat];
    const isBelow = seat === OWN_SEAT || hand === this.teamHand;
    const layout = isBelow ? ownLayout(this.getMaxViewWidth()) : openLayout(seat);
    hand.show(ids, layout, TableData.getPlayerCardType(seat));
    if (!isBelow && ids.length) this.placePlays(seat === PARTNER_SEAT ? [seat] : SEATS, 'aside');
    return hand;
  }

  outCards(seat: number, ids: Cards): void {
    this.plays[seat].show(ids, playLayout(seat, this.getMaxViewWidth()), TableData.getPlayerCardType(seat));
    this.notePlaces(seat);
  }

  /** The hand's last play stays, clear of the buttons and scores that now come. */
  keepLastPlay(seat: number): void {
    tween(this.outCardsPosArr[seat]).to(0.3, PLAY_PLACES.last[seat], 'quadInOut').start();
  }

  clearCards(): void {
    for (const list of [...this.hands, this.teamHand, ...this.plays]) list.dropSprites();
    this.placePlays(SEATS, 'usual');
  }

  private getMaxViewWidth(): number {
    return this.node.width - MARGIN;
  }

  private placePlays(seats: readonly number[], where: keyof typeof PLAY_PLACES): void {
    for (const seat of seats) {
      stopTweens(this.outCardsPosArr[seat]);
      Object.assign(this.outCardsPosArr[seat], PLAY_PLACES[where][seat]);
      this.notePlaces(seat);
    }
  }

  /** The effects look these up. */
  private notePlaces(seat: number): void {
    playSpots.note(seat, toScene(this.outCardsPosArr[seat], { x: 0, y: 0 }));
    const places = this.plays[seat].places();
    const [first, last] = [places[0], places.at(-1)];
    if (last) playMiddles.note(seat, { x: (first.x + last.x) / 2, y: (first.y + last.y) / 2 });
  }
}
