import { Component, component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { toggleLayer } from '#games/common/model/layers';
import { trackTableClick } from '#games/common/model/tableClicks';
import { hasNewTab } from '#games/common/model/talk/talkMarks';
import { askToUseDoubleCard, DoubleCard } from '#games/common/views/doubleCard/index';
import { PressGuard } from '#games/common/views/PressGuard';
import { protocolManager } from '#net/messages/ProtocolManager';
import { tell, ui } from '../../model/bus';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import type { Separation } from '../../model/rules/waits';
import { playPress } from '../../model/sounds/play';
import type { PlayerData2 } from '../../model/table/PlayerData2';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_GAME_STEP } from '../../model/tiles/Constants';
import { allowsDoubleCard } from '../between/standing';
import { updateDialectType } from '../help/voiceChoice';
import { showPlayerLeft } from './playerLeft';
import { reportPress } from './presses';
import { StartButtons } from './StartButtons';
import { roundText, TableFacts } from './TableFacts';
import { TableMenu } from './TableMenu';

const EXIT_PAUSE = 1000;

/** Every control of the table that is not about a tile. */
@activeUIEmit
@component('BtnLayer_42092')
export class BtnLayer extends fields(Component, {
  facts: TableFacts,
  startButtons: StartButtons,
  menu: TableMenu,
  bankruptNode: Node,
  btnPropDouble: DoubleCard,
  rightBtnNode: Node,
  menuBtn: Node,
  exitBtn: Node,
  recordBtn: Node,
  tingBtn: Node,
  flowBtn: Node,
  Sprite_red: Node,
}) {
  private tingData?: Separation[];
  private readonly exitGuard = new PressGuard(EXIT_PAUSE);

  override hears() {
    const { facts, startButtons, menu } = this;
    return {
      playerEnter: (local: number, _player: PlayerData2): void => {
        if (local === OWN_LOCAL_SEAT) updateDialectType();
      },
      playerLeave: (local: number, player: PlayerData2): void => showPlayerLeft(startButtons, local, player),
      playerStart: (local: number, isReady: boolean): void => {
        if (local === OWN_LOCAL_SEAT && isReady) startButtons.showWaiting();
      },
      showBtn: (canStart: boolean): void => startButtons.onMsgShowBtn(canStart),
      clickResultLayerCloseBtn: (): void => {
        startButtons._isGameOver = false;
      },
      roomRuleEx: (): void => this.applyRoomRule(),

      startGame: (_flag: number): void => this.startGame(),
      gameStep: (): void => menu.updateTrusBtnEnable(),
      trust: (local: number, isOn: boolean): void => {
        if (local === OWN_LOCAL_SEAT) menu.showTrust(isOn);
      },
      wallMah: (_isResumed: boolean): void => facts.showWall(TableData2.getWallCnt()),
      showjoker: (): void => facts.showJoker(TableData2.getJokerMah()),
      testting: (isWaiting: boolean, wins: Separation[]): void =>
        this.offerTing(isWaiting ? wins : undefined),
      endGame: (): void => this.endGame(),
      clear: (): void => this.clear(),
      clearLocalData: (): void => this.clearLocalData(),

      showBoxGameInfo: (isShown: boolean): void => {
        facts.boxGameInfo.active = this.flowBtn.active = isShown;
      },
      showBoxGameCount: (isShown: boolean): void => {
        facts.boxGameCount.node.active = isShown;
      },
      updateBoxGameCount: (played: number, total: number): void => {
        facts.boxGameCount.text = roundText(played, total);
      },
      showFlow: (isShown: boolean): void => {
        this.flowBtn.active = isShown;
      },
      showBtnPropDouble: (isShown: boolean): void => this.btnPropDouble.show(isShown && allowsDoubleCard()),
      checkTalkRed: (): void => this.checkTalkRed(),
      fpInit: (): void => {
        this.rightBtnNode.active = this.menuBtn.active = false;
      },
    };
  }

  override start(): void {
    this.menu.updateTrusBtnEnable();
    this.checkTalkRed();
    ui.async().ui('bankruptBtn', '', 'hall', this.bankruptNode).show();
    // The desktop shell's window has a close button of its own.
    if (protocolManager.desktopShell) {
      this.exitBtn.active = false;
      this.recordBtn.x = this.exitBtn.x;
    }
  }

  onBtnExit(): void {
    playPress();
    if (!this.exitGuard.accepts()) return;
    reportPress('exit');
    tell('exitGame', 'btnExit');
  }

  onBtnTalk(): void {
    playPress();
    reportPress('talk');
    trackTableClick('talk', TableData2.getGameId());
    toggleLayer('talkLayer');
  }

  onBtnFlow(): void {
    playPress();
    reportPress('flow');
    ui.async().ui('wlRecord').show().autoTop();
    this.menu.close();
  }

  onBtnRecord(): void {
    playPress();
    reportPress('roomRules');
    ui.async().ui('record').show().callFun('updateData', TableData2.getRoomRlueEx()).autoTop();
    this.menu.close();
  }

  onBtnTing(): void {
    reportPress('ting');
    // A choice among melds stays: there is no other way to answer it.
    if (ui.isShow('cardMjFan')) ui.async().ui('cardMjFan').callFun('hideHuLayer');
    else if (this.tingData) tell('mahHu', 'testcountfan', this.tingData);
  }

  onBtnPropDouble(): void {
    playPress();
    askToUseDoubleCard();
  }

  private applyRoomRule(): void {
    this.menu.updateTrusBtnEnable();
    if (!TableData2.isFupanMode() && TableData2.getGameStep() === ENUM_GAME_STEP.GAME_STEP_NONE)
      this.startButtons.updateCopyBtnVisible(TableData2.getIsBoxMode());
  }

  private startGame(): void {
    this.startButtons.hideAll();
    this.facts.showJoker();
    this.offerTing();
    this.btnPropDouble.show(false);
  }

  private endGame(): void {
    this.offerTing();
    this.menu.showTrust(false);
  }

  private clear(): void {
    this.endGame();
    this.startButtons.updateCopyBtnVisible(false);
    this.facts.showWall(0);
    this.facts.showJoker();
  }

  private clearLocalData(): void {
    tell('gameCenter', 'standUp');
    tell(['dealCard', 'playerManager', 'btnLayer', 'actionLayer', 'aniLayer'], 'clear');
    tell(['playerManager', 'baseLayer'], 'clock', OWN_LOCAL_SEAT, 0);
  }

  private offerTing(wins?: Separation[]): void {
    this.tingData = wins;
    this.tingBtn.active = !!wins;
  }

  private checkTalkRed(): void {
    this.Sprite_red.active = hasNewTab(TableData2.getGameId());
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    btnLayer_42092: BtnLayer;
  }
}
