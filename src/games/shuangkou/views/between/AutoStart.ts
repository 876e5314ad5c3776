import { Component, callHandler, calls, component, fields, Label, Node, Toggle } from '#engine';
import { tell } from '../../model/bus';
import { isLineUp } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import { TableData } from '../../model/table/TableData';
import type { BetweenHands } from '../buttons/BetweenHands';
import type { ResultLayerNew } from '../result/gold/ResultLayerNew';
import { addOffer, type Offer, removeOffer, setAutoStart } from './countdown';

/** "Continue" is not offered in a replay, nor after a private room's last round. */
function hasNextHand(): boolean {
  const rounds = TableData.boxRecordList;
  const isOver = TableData.isBoxMode() && !!rounds && rounds.nCurRound === rounds.nMaxRound;
  return !TableData.isFupanMode() && !isOver;
}

/** The way to the next hand: a button, or a countdown when the box beside it is ticked. */
@component('AutoStart_42038')
export class AutoStart
  extends fields(Component, { readyNode: Node, autoStartNode: Node, autoStartTime: Label, toggle: Toggle })
  implements Offer
{
  /** Offers the next hand, if there is one; a countdown that runs elsewhere is joined. */
  check(): boolean {
    if (!hasNextHand()) return false;
    if (isLineUp()) tell('matchLayer', 'resetUI');
    this.node.active = true;
    if (this.node.activeInHierarchy) addOffer(this);
    return true;
  }

  hide(): void {
    this.node.active = false;
  }

  override onEnable(): void {
    addOffer(this);
  }

  override onDisable(): void {
    removeOffer(this);
  }

  show(isAuto: boolean, secondsLeft: number): void {
    this.readyNode.active = !isAuto;
    this.autoStartNode.active = this.toggle.isChecked = isAuto;
    this.autoStartTime.text = `${secondsLeft}s`;
  }

  timeIsUp(): void {
    callHandler(this.node, calls<BetweenHands | ResultLayerNew>('onReadyCB'));
  }

  onBtnToggleCB({ pressed, isChecked }: Toggle): void {
    if (!pressed) return;
    playEffect(SoundConfig.click);
    setAutoStart(isChecked);
    if (!isChecked) return;
    callHandler(this.node, calls<BetweenHands | ResultLayerNew>('onAutoStartTicked'));
    gameAnalyticsController.trackClick('autoStartNext');
  }
}
