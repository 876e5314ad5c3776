import { Button, Component, component, fields, Node, stopTweens, tween } from '#engine';
import { hideLayer } from '#games/common/model/layers';
import { tell, ui } from '../../model/bus';
import { gameController2 } from '../../model/controllers/gameController2';
import { playPress } from '../../model/sounds/play';
import { TableData2 } from '../../model/table/TableData2';
import { isBetweenHands } from '../between/standing';
import type { HelpPage } from '../help/HelpLayer';
import { updateDialectType } from '../help/voiceChoice';
import { reportPress } from './presses';

export const MENU_Y = { open: 50, closed: 500 };

/** The menu that drops from the top, and the auto-play that is switched on in it. */
@component('TableMenu_42092')
export class TableMenu extends fields(Component, {
  menuLayer: Node,
  menuLayerBg: Node,
  trustBtn: Button,
  trustLayer: Node,
}) {
  private bMoveAct = false;

  showTrust(isOn: boolean): void {
    this.trustLayer.active = isOn;
    this.updateTrusBtnEnable();
  }

  updateTrusBtnEnable(): void {
    this.trustBtn.interactable =
      !isBetweenHands() && !TableData2.getBoxModeEnTrust() && !this.trustLayer.active;
  }

  close(): void {
    if (this.menuLayerBg.active) this.slide(false);
  }

  onBtnMenu(): void {
    playPress();
    reportPress('menu');
    if (!this.bMoveAct) this.slide(!this.menuLayerBg.active);
  }

  onBtnSetting(): void {
    reportPress('settings');
    this.openHelp('Toggle1', updateDialectType);
  }

  onBtnRule(): void {
    reportPress('rules');
    this.openHelp('Toggle2');
  }

  onBtnTrust(): void {
    playPress();
    reportPress('trust');
    gameController2.sendTrustee(1);
    this.close();
  }

  onBtnCancelTrust(): void {
    playPress();
    reportPress('cancelTrust');
    gameController2.sendTrustee(0);
    this.close();
  }

  private openHelp(page: HelpPage, onClose?: () => void): void {
    ui.async().ui('waitingLayer').show().autoTop();
    ui.async()
      .ui('helpLayer')
      .show()
      .callFun('onCheckPanel', page)
      .autoTop()
      .cb(() => {
        if (onClose) tell('helpLayer', 'closeCallback', onClose);
        hideLayer('waitingLayer');
      });
    this.close();
  }

  private slide(opens: boolean): void {
    const { menuLayer } = this;
    this.bMoveAct = menuLayer.active = true;
    this.menuLayerBg.active = opens;
    stopTweens(menuLayer);
    tween(menuLayer)
      .to(opens ? 0.3 : 0.2, { y: opens ? MENU_Y.open : MENU_Y.closed }, opens ? 'cubicOut' : 'quadIn')
      .call(() => {
        this.bMoveAct = false;
        menuLayer.active = opens;
      })
      .start();
  }
}
