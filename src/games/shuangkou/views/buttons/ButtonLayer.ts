import { Component, component, fields } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { tell } from '../../model/bus';
import { TableData } from '../../model/table/TableData';
import { BetweenHands } from './BetweenHands';
import { changeTable } from './changeTable';
import { HostButtons } from './HostButtons';
import { PlayBar } from './PlayBar';
import { SideButtons } from './SideButtons';

/** The player's own buttons. Each group handles what concerns it alone. */
@activeUIEmit
@component('ButtonLayer_42038')
export class ButtonLayer extends fields(Component, {
  dealBtnLayer: PlayBar,
  midLayer: BetweenHands,
  hostButtons: HostButtons,
  btnLayer: SideButtons,
}) {
  override hears() {
    return {
      ...this.dealBtnLayer.events,
      ...this.midLayer.events,
      ...this.hostButtons.events,
      ...this.btnLayer.events,
      changeTable,
      resetUI: (): void => this.reset(),
      gameStart: (_started?: boolean): void => this.gameStart(),
      reEnterGame: (_seat?: number): void => this.resume(),
      gameEnd: (): void => this.gameEnd(),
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
