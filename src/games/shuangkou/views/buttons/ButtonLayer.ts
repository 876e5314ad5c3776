import { Component, component, fields } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell } from '../../model/bus';
import type { Play } from '../../model/rules/cardType';
import type { PlayerData } from '../../model/table/PlayerData';
import { OWN_SEAT } from '../../model/table/Seating';
import { TableData } from '../../model/table/TableData';
import { BetweenHands } from './BetweenHands';
import { changeTable } from './changeTable';
import { HostButtons } from './HostButtons';
import { PlayBar } from './PlayBar';
import { SideButtons } from './SideButtons';

/** Hands what happens at the table on to the groups of the player's own buttons. */
@activeUIEmit
@component('ButtonLayer_42038')
export class ButtonLayer extends fields(Component, {
  dealBtnLayer: PlayBar,
  midLayer: BetweenHands,
  hostButtons: HostButtons,
  btnLayer: SideButtons,
}) {
  override hears() {
    const { dealBtnLayer: bar, midLayer: between, hostButtons, btnLayer: side } = this;
    return {
      resetUI: (): void => this.reset(),
      gameStart: (_started?: boolean): void => this.gameStart(),
      reEnterGame: (_seat?: number): void => this.resume(),
      gameEnd: (): void => this.gameEnd(),

      turnOutCard: (): void => bar.turnOutCard(),
      noBig(seat: number, canBeat: boolean): void {
        if (seat === OWN_SEAT) bar.noBig(canBeat);
      },
      tipCards: (chosen?: Play): void => bar.tipCards(chosen),
      tipPass: (): void => bar.pass(),

      showSort: (): void => side.showSort(true),
      showLiPai: (isRaised: boolean, hidesBoth = false, hasGroups = false): void =>
        side.showLiPai(isRaised, hidesBoth, hasGroups),
      checkTalkRed: (): void => side.checkTalkRed(),
      showBtnQieCard: (_shown?: boolean): void => side.showBtnQieCard(),
      showBtnPropDouble: (shown: boolean): void => side.showBtnPropDouble(shown),

      playerReady: (_seat: number, _player: PlayerData, _ready: boolean): void => between.onReady(),
      showContinueBtn: (shown: boolean): void => between.showContinueBtn(shown),
      showStartBtn: (shown: boolean): void => between.showStartBtn(shown),
      onReadyCB: (): void => between.onReadyCB(),
      boxRoomHost: (): void => hostButtons.boxRoomHost(),
      changeTable,
    };
  }

  override onLoad(): void {
    this.btnLayer.node.active = !TableData.isFupanMode();
    this.btnLayer.checkTalkRed();
  }

  private reset(): void {
    this.endHand();
    this.midLayer.hide();
    this.hostButtons.hide();
    tell('rememberLayer', 'resetUI');
  }

  private resume(): void {
    this.dealBtnLayer.showIfOnTurn();
    this.midLayer.hide();
  }

  private gameStart(): void {
    this.resume();
    this.hostButtons.hide();
    this.btnLayer.showExtras(false);
  }

  private gameEnd(): void {
    this.endHand();
    this.btnLayer.showExtras(true);
  }

  private endHand(): void {
    this.dealBtnLayer.close();
    this.btnLayer.showSort(false);
    this.btnLayer.showLiPai(false, true, false);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    buttonLayer_42038: ButtonLayer;
  }
}
