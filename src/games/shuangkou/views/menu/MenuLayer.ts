import { Button, Component, component, fields, Node } from '#engine';
import { GlobalData } from '#framework/config/globalData';
import { Hall } from '#framework/hall';
import { hideWaiting, showWaiting } from '#framework/ui/waiting';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { PressGuard } from '#games/common/views/PressGuard';
import { tell, ui } from '../../model/bus';
import { isBoxMode } from '../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../model/controllers/gameAnalyticsController';
import { gameController } from '../../model/controllers/gameController';
import { playEffect, SoundConfig } from '../../model/SoundConfig';
import type { PlayerData } from '../../model/table/PlayerData';
import { TableData } from '../../model/table/TableData';
import { checkPopTicektActLayer, showTicketActLayer } from '../tickets/exitPopup';
import { TicketButton } from '../tickets/TicketButton';

const EXIT_PAUSE_MS = 1000;
/** Seconds after the own "ready" in which the table can't be changed yet. */
const CHANGE_AFTER = 0.5;

/** The buttons in the upper right corner. */
@activeUIEmit
@component('MenuLayer_42038')
export class MenuLayer extends fields(Component, {
  btnChangeTable: Button,
  btnUpRoom: Node,
  btnDisMiss: Node,
  bankruptNode: Node,
  tickets: TicketButton,
}) {
  private readonly exitGuard = new PressGuard(EXIT_PAUSE_MS);

  override start(): void {
    ui.async().ui('bankruptBtn', '', 'hall', this.bankruptNode).show();
  }

  override hears() {
    return {
      ...this.tickets.events,
      resetUI: (): void => this.allowChange(false),
      playerReady: (_seat: number, _player: PlayerData, ready: boolean): void => {
        showInGoldRoom(this.btnChangeTable.node, true);
        if (ready) this.scheduleOnce(this.allowChangeAgain, CHANGE_AFTER);
      },
      showChangeBtn: (shown: boolean): void => showInGoldRoom(this.btnChangeTable.node, shown),
      setUpRoomState: (shown: boolean): void => showInGoldRoom(this.btnUpRoom, shown),
      setDisMissState: (shown: boolean): void => {
        this.btnDisMiss.active = shown;
      },
    };
  }

  onBtnChangeTableCB(): void {
    playEffect(SoundConfig.click);
    if (TableData.getIsGameStart()) return;
    tell('buttonLayer', 'changeTable');
    gameAnalyticsController.sendChangeTableEvent();
  }

  onBtnSettingCB(): void {
    showWaiting('加载中...');
    Hall.openFeature('settingLayer', hideWaiting, 'hall')
      .callFun('onCheckPanel', 'Toggle1')
      .callFun('onGameHidePanel');
    gameAnalyticsController.sendSettingEvent();
  }

  onBtnExitCB(): void {
    playEffect(SoundConfig.click);
    if (checkPopTicektActLayer()) return showTicketActLayer();
    if (!this.exitGuard.accepts()) return;
    tell('exitGame', 'btnExit');
    GlobalData.downUpFlag = 0;
  }

  onBtnUpRoomCB(): void {
    playEffect(SoundConfig.click);
    tell('downUpLayer', 'onBtnUpRoom');
  }

  onBtnDisMissCB(): void {
    playEffect(SoundConfig.click);
    gameController.reqDismiss();
  }

  private allowChangeAgain(): void {
    this.allowChange(true);
  }

  private allowChange(allowed: boolean): void {
    this.unschedule(this.allowChangeAgain);
    this.btnChangeTable.interactable = allowed;
  }
}

function showInGoldRoom(button: Node, shown: boolean): void {
  button.active = shown && !isBoxMode();
}

declare module '#framework/uibus/views' {
  interface Views {
    menuLayer_42038: MenuLayer;
  }
}
