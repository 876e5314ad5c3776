import { tell } from '../../model/bus';
import { areSameCards, type Cards, withoutCards } from '../../model/rules/cardCode';
import { gameLogic } from '../../model/rules/GameLogic';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT, PARTNER_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import type { CardView } from '../cards/CardView';
import { groupsWithout, heldHand, NO_HAND, positionsOf, withGroup } from './heldHand';
import type { Picking } from './Picking';

/** Another seat's open hand is small, and is there to be read. */
const OPEN_HAND_TINT = 90;

/** Shows the hands of the model in the order that the player has chosen, and his own with its groups. */
export class Hands {
  private own = NO_HAND;
  private isByCount = false;

  constructor(
    private readonly view: CardView,
    private readonly picking: Picking,
    private readonly onOwnLayout: () => void,
  ) {}

  get hasGroups(): boolean {
    return this.own.groups.length > 0;
  }

  sort(cards: Cards): number[] {
    return this.isByCount ? gameLogic.sortMaxCardsByNum(cards) : gameLogic.sortMaxCardsByValue(cards);
  }

  /** The own cards have been taken away, or are being dealt. */
  forget(): void {
    this.own = NO_HAND;
  }

  deal(seat: number): void {
    const isOwn = seat === OWN_SEAT;
    // The server names the hand once more when it has been dealt.
    if (isOwn && areSameCards(this.own.cards, TableData.getHandCards(OWN_SEAT))) return;
    this.draw(seat, []);
    if (isOwn) {
      playEffect(SoundConfig.sortCard);
      this.picking.setLocked(false);
    } else if (seat === PARTNER_SEAT && TableData.getShowTeamCard())
      tell('playerPanel', 'showTeamCardSpr', seat, !TableData.getIsOpenCard());
  }

  /** During the deal the own hand is left to it. */
  draw(seat: number, groups = groupsWithout(this.own, [])): void {
    const isOwn = seat === OWN_SEAT;
    if (isOwn && TableData.isDealing()) return;
    const known = TableData.isShowCard(seat) ? TableData.getHandCards(seat) : [];
    const held = heldHand(known, isOwn ? groups : [], cards => this.sort(cards));
    const hand = this.view.setHandCards(seat, held.cards);
    const showsBombs = isOwn || TableData.getIsOpenCard();
    hand.mark(showsBombs ? gameLogic.getNormalBoom(held.cards) : [], held.groups);
    if (!isOwn) return hand.setAllCardsSelect(true, OPEN_HAND_TINT);
    this.own = held;
    this.picking.clear();
    this.onOwnLayout();
  }

  /** The cards have left the hand, of equal own ones those that were raised. */
  afterPlay(seat: number, played: Cards): void {
    if (seat !== OWN_SEAT) return this.draw(seat);
    const { cards } = this.own;
    const gone = positionsOf(played, cards, [...this.picking.raised, ...cards.keys()]);
    if (areSameCards(withoutCards(cards, played), TableData.getHandCards(OWN_SEAT)))
      return this.draw(OWN_SEAT, groupsWithout(this.own, gone));
    // The server knows another hand, which the player is to find in order.
    this.isByCount = false;
    this.draw(OWN_SEAT, []);
  }

  changeOrder(): void {
    this.isByCount = !this.isByCount;
    this.dropGroups();
  }

  groupRaised(): void {
    const { raised } = this.picking;
    if (raised.length) this.draw(OWN_SEAT, withGroup(this.own, raised));
  }

  dropGroups(): void {
    this.draw(OWN_SEAT, []);
  }
}
