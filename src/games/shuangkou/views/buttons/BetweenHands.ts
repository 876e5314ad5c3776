import { Component, component, fields, Node } from '#engine';
import { openLayer } from '#games/common/model/layers';
import { tell } from '../../model/bus';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { tableController } from '../../model/controllers/tableController';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import type { PlayerData } from '../../model/table/PlayerData';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { AutoStart } from '../between/AutoStart';
import { hideResults } from './changeTable';

/** The ways into the next hand, and back to the last result. */
@component('BetweenHands_42038')
export class BetweenHands extends fields(Component, {
  autoStart: AutoStart,
  resultBtn: Node,
  startBtn: Node,
}) {
  /** The button layer hears these for it. */
  readonly events = {
    playerReady: (_seat: number, _player: PlayerData, _ready: boolean): void => this.onReady(),
    showContinueBtn: (shown: boolean): void => this.showContinueBtn(shown),
    showStartBtn: (shown: boolean): void => this.showStartBtn(shown),
    onReadyCB: (): void => this.onReadyCB(),
  };

  hide(): void {
    this.startBtn.active = false;
    this.onReady();
  }

  onAutoStartTicked(): void {
    gameAnalyticsController.sendAutoStartNextEvent();
  }

  onReadyCB(): void {
    this.goOn();
    gameAnalyticsController.sendContinueEvent();
    gameAnalyticsController.trackClick('continue');
  }

  onAutoReadyCB(): void {
    this.goOn();
    gameAnalyticsController.sendAutoStartEvent();
    gameAnalyticsController.trackClick('autoStart');
  }

  onStartBtn(): void {
    tableController.sendReady();
    gameAnalyticsController.trackClick('continue');
  }

  onBtnResultCB(): void {
    playEffect(SoundConfig.click);
    openLayer('resultLayerNew', () => tell('resultLayerNew', 'clock', OWN_SEAT));
    gameAnalyticsController.sendResultBtnEvent();
  }

  private onReady(): void {
    this.autoStart.hide();
    this.resultBtn.active = false;
  }

  private showContinueBtn(isWanted: boolean): void {
    if (!isWanted || !TableData.isBetweenHands() || !this.autoStart.check()) return this.hide();
    this.resultBtn.active = TableData.getResultFilled();
  }

  private showStartBtn(isShown: boolean): void {
    this.startBtn.active = isShown;
    this.resultBtn.active = isShown && TableData.getResultFilled();
  }

  private goOn(): void {
    playEffect(SoundConfig.click);
    this.autoStart.hide();
    tell('downUpLayer', 'checkContinueGame');
    hideResults();
    if (TableData.isSelfPlaying()) return;
    tell('gameCenter', 'resetUI');
    tell(['buttonLayer', 'resultLayerNew'], 'showBtnPropDouble', false);
  }
}
