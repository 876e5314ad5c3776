import type { Node } from '#engine';
import { tell } from '../../model/bus';
import { isBombType, type Play } from '../../model/rules/cardType';
import { gameLogic } from '../../model/rules/GameLogic';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT } from '../../model/table/Seating';
import { isFreeLead, isOwnTurn, playToBeat } from '../../model/table/turn';
import type { CardList } from '../cards/CardList';
import { HandTouch } from './HandTouch';
import { afterTouch, hintsFor, mayPlay, NOTHING, type Selection, selectionOf } from './selection';

/** Which of the own cards are raised, by finger or by hint, and whether they may be played. */
export class Picking {
  private readonly touch: HandTouch;
  private selection = NOTHING;
  private hints: Play[] = [];
  private tipIdx = 0;
  private isLocked = false;

  constructor(
    area: Node,
    private readonly hand: CardList,
    private readonly onPicked: () => void,
  ) {
    this.touch = new HandTouch(area, hand, swept => this.onSwept(swept));
  }

  /** Positions in the hand. */
  get raised(): readonly number[] {
    return this.selection.raised;
  }

  /** Locked cards are tinted and take no touch. */
  setLocked(isLocked: boolean): void {
    this.isLocked = isLocked;
    this.hand.setAllCardsSelect(isLocked);
    this.touch.setTouchState(!isLocked);
  }

  /** The hand has been laid out anew: nothing is raised, and a finger on it has lost it. */
  clear(): void {
    this.touch.drop();
    this.hand.setAllCardsSelect(this.isLocked);
    this.select(NOTHING, false);
  }

  /** The same hand is only laid out anew, so what was raised stays so. */
  keep(layOut: () => void): void {
    const { selection } = this;
    layOut();
    if (selection.raised.length) this.pick(selection);
  }

  /** Until the cards are unlocked, they are on their way. */
  suspend(): void {
    this.isLocked = false;
    this.touch.setTouchState(false);
    this.clear();
  }

  beginTurn(): void {
    const { ids } = this.hand;
    const toBeat = playToBeat();
    this.hints = hintsFor(ids, toBeat, gameLogic);
    this.tipIdx = 0;
    const mustPass = !!toBeat && !this.hints.length;
    this.setLocked(mustPass);
    if (mustPass) return tell(['playerPanel', 'playerInfo', 'buttonLayer'], 'noBig', OWN_SEAT, false);

    tell('buttonLayer', 'noBig', OWN_SEAT, true);
    this.offer(mayPlay(this.selection.cards, toBeat, gameLogic));
    const wholeHand = this.hints.findIndex(({ cards }) => cards.length === ids.length);
    if (toBeat || wholeHand < 0) return;
    this.tipIdx = wholeHand;
    this.nextHint();
  }

  nextHint(): void {
    if (!this.hints.length) {
      if (!isFreeLead()) tell('buttonLayer', 'tipPass');
      return this.clear();
    }
    const hint = this.hints[this.tipIdx++ % this.hints.length];
    this.select(selectionOf(hint, this.hand.ids), true);
  }

  private onSwept(swept: number[]): void {
    const before = this.selection.raised;
    const selection = afterTouch(this.hand.ids, before, swept, gameLogic);
    if (before.length || selection.raised.length) playEffect(SoundConfig.selectCard);
    if (isFreeLead()) this.tipIdx = 0;
    this.pick(selection);
  }

  private pick(selection: Selection): void {
    this.select(selection, isOwnTurn() && mayPlay(selection.cards, playToBeat(), gameLogic));
  }

  private select(selection: Selection, isPlayable: boolean): void {
    const { raised, type } = selection;
    this.selection = selection;
    this.hand.cards.forEach((card, idx) => {
      card.toPop(raised.includes(idx));
      card.setPopBoom(isBombType(type) && card.isTop());
    });
    this.onPicked();
    this.offer(isPlayable);
  }

  private offer(isPlayable: boolean): void {
    tell('buttonLayer', 'tipCards', isPlayable ? this.selection : undefined);
  }
}
