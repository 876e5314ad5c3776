import { Button, Component, component, fields, Node } from '#engine';
import { tell } from '../../model/bus';
import { gameController } from '../../model/controllers/gameController';
import type { Play } from '../../model/rules/cardType';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { isFreeLead, isOwnTurn } from '../../model/table/turn';

/** Pass, hint and play while the player is on turn, and 抄底 while he may claim the hand. */
@component('PlayBar_42038')
export class PlayBar extends fields(Component, {
  btnPass: Button,
  btnTip: Node,
  btnOutCard: Button,
  chaodiBtn: Node,
}) {
  /** It is the player's turn, and he has not answered it yet. */
  private isOpen = false;
  /** What the play button would play. */
  private chosen: Play | undefined;

  /** The button layer hears these for it. */
  readonly events = {
    turnOutCard: (): void => this.beginTurn(),
    noBig: (seat: number, canBeat: boolean): void => {
      if (seat === OWN_SEAT) this.showPlay(canBeat);
    },
    tipCards: (chosen?: Play): void => this.allowPlay(chosen),
    tipPass: (): void => this.pass(),
    endTurn: (): void => this.close(),
  };

  showIfOnTurn(): void {
    this.isOpen = isOwnTurn() && !TableData.isFupanMode();
    this.node.active = this.btnPass.node.active = this.isOpen;
    this.btnPass.interactable = !isFreeLead();
  }

  close(): void {
    this.node.active = this.isOpen = false;
  }

  onPassCB(): void {
    playEffect(SoundConfig.click);
    this.pass();
  }

  onTipCB(): void {
    playEffect(SoundConfig.click);
    tell('dealCardLayer', 'tipCard');
  }

  onOutCB(): void {
    const { chosen } = this;
    playEffect(SoundConfig.click);
    if (!this.isOpen || !chosen) return;
    gameController.sendOutCards(chosen.cards, chosen.type, TableData.getPower().trun);
    this.close();
  }

  onChaodiCB(): void {
    playEffect(SoundConfig.click);
    if (this.node.active) gameController.sendChaoDi();
    this.close();
  }

  /** The hand has the last word on hint and play, once it has looked at its cards. */
  private beginTurn(): void {
    this.showIfOnTurn();
    this.showPlay(false);
    this.allowPlay();
    this.chaodiBtn.active = TableData.getChaoDiFlag();
    if (this.chaodiBtn.active && !TableData.isFupanMode()) this.node.active = true;
  }

  private showPlay(canBeat: boolean): void {
    this.btnTip.active = this.btnOutCard.node.active = canBeat;
  }

  private allowPlay(chosen?: Play): void {
    this.chosen = chosen;
    this.btnOutCard.interactable = !!chosen;
  }

  private pass(): void {
    if (!this.isOpen) return;
    gameController.sendOutCards();
    this.close();
  }
}
