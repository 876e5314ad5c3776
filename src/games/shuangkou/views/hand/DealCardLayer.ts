import { Component, component, fields } from '#engine';
import { audiomanager } from '#framework/sound/audiomanager';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { openLayer } from '#games/common/model/layers';
import { Timers } from '#games/common/model/Timers';
import { UserData } from '#session/userData';
import { tell } from '../../model/bus';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT, SEATS } from '../../model/table/Seating';
import type { OutCard } from '../../model/table/seatCards';
import { TableData } from '../../model/table/TableData';
import { currentSeat, isOwnTurn, previousSeat, seatsBetween } from '../../model/table/turn';
import { CardView } from '../cards/CardView';
import { DoubledBombs } from './DoubledBombs';
import { Hands } from './Hands';
import { Picking } from './Picking';
import { callOut, showEffects } from './playEffects';

/** Seconds from a hand's start. */
const SORT_BUTTON_AFTER = 1.5;

const hasFinished = (seat: number): boolean =>
  TableData.getSeatOrder(seat) !== undefined || (seat === OWN_SEAT && !TableData.getLastCardNum(seat));

/** Puts the cards on the table, from the deal to the last play. */
@activeUIEmit
@component('DealCardLayer_42038')
export class DealCardLayer extends fields(Component, { cardView: CardView, doubledBombs: DoubledBombs }) {
  private readonly timers = new Timers();
  private picking!: Picking;
  private hands!: Hands;
  private newest?: OutCard;

  override hears() {
    return {
      resetUI: (): void => this.reset(),
      gameStart: (): void => this.gameStart(),
      playShuffleAni: (onLaid: () => void): void => this.playShuffleAni(onLaid),
      handCard: (seat: number): void => this.hands.deal(seat),
      checkHandCards: (): void => this.checkHandCards(),
      doubleBombCards: (isReconnect: boolean): void => this.doubledBombs.show(isReconnect),
      turnOutCard: (): void => this.beginTurn(),
      outCards: (seat: number): void => this.showPlay(seat),
      pass: (seat: number): void => this.showPass(seat),
      gameEnd: (): void => this.gameEnd(),
      tipCard: (): void => this.picking.nextHint(),
      changeSortHandCards: (): void => this.hands.changeOrder(),
      sortHandCards: (seat: number): void => this.hands.draw(seat),
      reqLiPai: (): void => this.hands.groupRaised(),
      reqHuiFu: (): void => this.hands.dropGroups(),
    };
  }

  override start(): void {
    const { cardView } = this;
    this.picking = new Picking(cardView.node, cardView.ownHand, () => this.offerGroups());
    this.hands = new Hands(cardView, this.picking, () => this.doubledBombs.endFlashes());
    this.doubledBombs.follow(cardView.ownHand, () => this.offerGroups());
    cardView.node.on('size-changed', () => this.picking.keep(() => this.hands.draw(OWN_SEAT)));
  }

  override onDestroy(): void {
    this.timers.cancel();
  }

  private reset(): void {
    this.timers.cancel();
    this.newest = undefined;
    tell('cardPile', 'onReset');
    this.cardView.clearCards();
    this.doubledBombs.clear();
    this.hands.forget();
    this.picking.clear();
  }

  private gameStart(): void {
    for (const play of this.cardView.plays) play.clear();
    this.doubledBombs.clear();
    this.doubledBombs.isAwaited = TableData.getIsDoubleBomb();
    this.timers.after(SORT_BUTTON_AFTER, () => tell('buttonLayer', 'showSort'));
  }

  /** The cards come as they were drawn, are pushed together, and spread out in order. */
  private playShuffleAni(onLaid: () => void): void {
    const { cardView } = this;
    const hand = cardView.setHandCards(OWN_SEAT, TableData.getHandCards(OWN_SEAT));
    this.hands.forget();
    this.picking.suspend();
    if (!hand.cards.length) return onLaid();
    for (const { node } of hand.cards) node.active = false;
    const sort = () =>
      hand.gather(() => {
        hand.setFaces(this.hands.sort(hand.ids));
        hand.spread(onLaid);
      });
    openLayer('cardPile', () =>
      tell('cardPile', 'playShuffleAni2', hand.places(), idx => hand.cards[idx].appear(), sort),
    );
  }

  /** Raised cards can be made a group, and groups can be given up, while the hand lies still. */
  private offerGroups(): void {
    const isStill = !TableData.isDealing() && !this.doubledBombs.isAwaited;
    const mayArrange = isStill && TableData.getLastCardNum(OWN_SEAT) > 0;
    tell('buttonLayer', 'showLiPai', this.picking.raised.length > 0, !mayArrange, this.hands.hasGroups);
  }

  private checkHandCards(): void {
    if (TableData.getLastCardNum(OWN_SEAT) && !this.cardView.ownHand.cards.length) this.hands.deal(OWN_SEAT);
  }

  /** Makes room at once: in a replay, or after a stall of the link, the seat's move follows without a pause. */
  private beginTurn(): void {
    const current = currentSeat();
    for (const seat of [...seatsBetween(previousSeat(), current).filter(hasFinished), current]) {
      tell('playerPanel', 'pass', seat, false);
      this.cardView.plays[seat].clear();
    }
    // The buttons hear of the turn right after this layer, and what the hand tells them must come later.
    if (!TableData.isFupanMode()) this.timers.after(0, () => this.offerMoves());
  }

  private offerMoves(): void {
    if (isOwnTurn()) this.picking.beginTurn();
    else this.picking.setLocked(false);
  }

  private showPlay(seat: number): void {
    const play = TableData.getOutCards(seat);
    const { outCards: cards, outCardType: type, doubling, isReconntce } = play;
    this.cardView.outCards(seat, cards);
    if (TableData.isShowCard(seat)) this.hands.afterPlay(seat, cards);
    // A player who comes back finds the plays on the table. Their bombs would go off again, and at other seats.
    if (isReconntce) return;
    playEffect(SoundConfig.putCard);
    callOut(seat, { cards, type });
    // A replay that jumps passes over many plays at once.
    if (UserData.isBackground) return;
    const { prePowerSeat } = TableData.getPower();
    this.newest = play;
    // Nor does a page that was hidden make up for all the bombs that it has missed.
    this.scheduleOnce(() => {
      if (play === this.newest) showEffects(seat, { cards, type }, prePowerSeat, doubling, this.cardView);
    });
  }

  private showPass(seat: number): void {
    this.cardView.plays[seat].clear();
    if (audiomanager.getAudioEnable() && !TableData.getOutCards(seat).isReconntce)
      playEffect(SoundConfig.pass);
  }

  private gameEnd(): void {
    this.timers.cancel();
    for (const seat of SEATS) {
      if (seat !== currentSeat()) this.cardView.plays[seat].clear();
      tell('playerPanel', 'pass', seat, false);
    }
    if (!TableData.isFupanMode()) this.cardView.keepLastPlay(currentSeat());
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    dealCardLayer_42038: DealCardLayer;
  }
}
