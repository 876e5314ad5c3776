import {
  Component,
  component,
  fields,
  frameAt,
  instantiate,
  Node,
  type Point,
  Skeleton,
  Sprite,
  stopTweens,
  toLocal,
  toScene,
  tween,
} from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { fuPanController } from '#games/common/model/replay/fuPanController';
import { Timers } from '#games/common/model/Timers';
import { tell } from '../../model/bus';
import { gameController } from '../../model/controllers/gameController';
import type { GLProtocol } from '../../model/messages/GLProtocol';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { backPicture } from './cardArt';
import { revealOf } from './puppets';

/** Seconds for each card of the deal. */
const FLIGHT = 0.08;
const REVEAL_SECONDS = 1.5;
/** Between the two copies of the shown card, when one player has drawn both. */
const SIDE_BY_SIDE = 30;

/** The stack from which the own hand is dealt, and the shown card at the seats of its holders. */
@activeUIEmit
@component('CardPile_42038')
export class CardPile extends fields(Component, {
  pileNode: Node,
  cloneNode: Node,
  flyPos: [Node],
  flyingCardAni: [Skeleton],
}) {
  /** The top card first. */
  private readonly cards: Node[] = [];
  private readonly timers = new Timers();

  override hears() {
    return {
      onReset: (): void => this.onReset(),
      playShuffleAni2: (places: Point[], onCard: (idx: number) => void, onDone: () => void): void =>
        this.playShuffleAni2(places, onCard, onDone),
      stopShuffleAni: (): void => this.clearStack(),
      openCardSeat: (holders: GLProtocol.msgOpenCardSeat): void => this.openCardSeat(holders),
    };
  }

  override onDestroy(): void {
    this.timers.cancel();
  }

  onReset(): void {
    this.clearStack();
    for (const { node } of this.flyingCardAni) node.active = false;
  }

  /** A card flies to each of these places of the scene. */
  private playShuffleAni2(places: Point[], onCard: (idx: number) => void, onDone: () => void): void {
    const seconds = FLIGHT / (TableData.isFupanMode() ? fuPanController.getSpeed() : 1);
    playEffect(SoundConfig.shuffle);
    this.onReset();
    places.forEach((place, idx) => {
      const card = this.stack(idx);
      tween(card)
        .delay(seconds * idx)
        .to(seconds, { ...toLocal(this.pileNode, place), scale: 1 }, 'sineOut')
        .call(() => {
          card.active = false;
          tell('playerPanel', 'reqShuffleCard', OWN_SEAT, idx + 1);
          onCard(idx);
          if (idx < places.length - 1) return;
          gameController.sendWaitOpenCard();
          onDone();
        })
        .start();
    });
  }

  private stack(idx: number): Node {
    const card = (this.cards[idx] ??= instantiate(this.cloneNode));
    this.pileNode.insertChild(card, 0);
    (card.getComponent(Sprite) as Sprite).frame = frameAt(backPicture(TableData.getPlayerCardType(OWN_SEAT)));
    return Object.assign(card, { active: true, scale: 0.8, x: 0, y: 50 - idx });
  }

  private clearStack(): void {
    for (const card of this.cards) {
      stopTweens(card);
      card.active = false;
    }
  }

  private openCardSeat({ sFirstSeat, sSecondSeat, bPlayAni }: GLProtocol.msgOpenCardSeat): void {
    const puppet = revealOf(TableData.getOpenCardData()?.ucCardID ?? 0);
    this.node.active = true;
    playEffect(SoundConfig.openCard);
    [sFirstSeat, sSecondSeat].forEach((holder, copy) => {
      const reveal = this.flyingCardAni[copy];
      const beside = { x: sFirstSeat === sSecondSeat ? copy * SIDE_BY_SIDE : 0, y: 0 };
      const { x, y } = toLocal(this.node, toScene(this.flyPos[TableData.seatToLocal(holder)], beside));
      Object.assign(reveal.node, { active: true, x, y });
      reveal.puppet = puppet;
      reveal.setAnimation(0, 'Liangpai');
    });
    if (bPlayAni) this.timers.after(REVEAL_SECONDS, () => gameController.sendWaitOpenCard());
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    cardPile_42038: CardPile;
  }
}
