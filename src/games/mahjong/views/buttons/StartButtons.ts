import { Component, component, fields, Label, Node } from '#engine';
import { Hall } from '#framework/hall';
import { isWeChatMode } from '#framework/util/builds';
import { copyToClipboard } from '#framework/util/hostInfo';
import { trackTableClick } from '#games/common/model/tableClicks';
import { PressGuard } from '#games/common/views/PressGuard';
import { WxUtil } from '#platform/weChat/wxUtil';
import { tell } from '../../model/bus';
import { SDKPlatformConfig } from '../../model/config/SDKPlatformConfig';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { gameController2 } from '../../model/controllers/gameController2';
import { playPress } from '../../model/sounds/play';
import { isReady } from '../../model/table/PlayerData2';
import { boxRoomCode } from '../../model/table/room';
import { TableData2 } from '../../model/table/TableData2';
import { ENUM_GAME_STEP } from '../../model/tiles/Constants';
import { isBetweenHands } from '../between/standing';
import { invitation } from '../privateRoom/ruleWords';
import { reportPress } from './presses';

const CHANGE_TABLE_PAUSE = 1500;

const ownPlayer = () => TableData2.getPlayerByLocalSeat(OWN_LOCAL_SEAT);

/** What the player can do between two hands: start, change tables, invite friends, or leave a finished room. */
@component('StartButtons_42092')
export class StartButtons extends fields(Component, {
  startBtn: Node,
  changeTabelBtn: Node,
  backHallBtn: Node,
  shareBtn: Node,
  copyBtn: Node,
}) {
  /** The result screen is up or on its way, and has buttons of its own. */
  _isGameOver = false;
  private _firstLogin = true;
  private readonly changeGuard = new PressGuard(CHANGE_TABLE_PAUSE);

  override start(): void {
    gameController2.follow(this, {
      result: () => {
        if (!TableData2.getIsBoxMode()) this._isGameOver = true;
      },
    });
  }

  onMsgShowBtn(canStart: boolean): void {
    const self = ownPlayer();
    this.offer(canStart && !(self && isReady(self)));
  }

  offer(isOffered: boolean): void {
    if (!isBetweenHands()) return;
    const isShown = isOffered && !this._isGameOver && !TableData2.isFupanMode();
    this.showBtnStartGame(isShown);
    this.showBtnChangeTable(isShown);
  }

  /** A player who waits for the others can still try his luck elsewhere. */
  showWaiting(): void {
    this.showBtnStartGame(false);
    this.showBtnChangeTable(isBetweenHands() && !TableData2.isFupanMode());
  }

  showBtnChangeTable(isShown: boolean): void {
    this.changeTabelBtn.active = isShown && !TableData2.getIsBoxMode() && !!ownPlayer();
  }

  updateCopyBtnVisible(isShown: boolean): void {
    this.shareBtn.active = isShown && isWeChatMode();
    this.copyBtn.active = isShown && !isWeChatMode();
  }

  hideAll(): void {
    for (const button of this.node.children) button.active = false;
  }

  onBtnStartGame(): void {
    this.press(false);
  }

  onBtnChangeTable(): void {
    playPress();
    if (!this.changeGuard.accepts() || !isBetweenHands()) return;
    reportPress('changeTable');
    tell('downUpLayer', 'checkContinueGame', false, undefined, true);
  }

  onBackHall(): void {
    playPress();
    tell('exitGame', 'btnExit');
  }

  onBtnShare(): void {
    const rule = TableData2.getRoomRlueEx();
    playPress();
    reportPress('share');
    WxUtil.shareFriends(invitation(rule), boxRoomCode(rule), SDKPlatformConfig.ShareWX.hyf);
  }

  onBtnCopyPassword(): void {
    copyToClipboard(boxRoomCode(TableData2.getRoomRlueEx()));
  }

  private showBtnStartGame(isShown: boolean): void {
    if (isShown && this.hasJustSatDown()) {
      this.press(true);
      return;
    }
    this.startBtn.active = isShown;
    const goesOn = TableData2.boxRoomGameCount() > 0 && !TableData2.isBoxLastRound();
    this.startBtn.find('Label')!.getComponent(Label)!.text = goesOn ? '继续游戏' : '开始游戏';
    this.backHallBtn.active = isShown && TableData2.isBoxLastRound();
  }

  /** True once at the most: who has just chosen a room need not say again that he wants to play. */
  private hasJustSatDown(): boolean {
    if (!this._firstLogin || Hall.roomController.isReconncet()) return false;
    this._firstLogin = false;
    return TableData2.getGameStep() === ENUM_GAME_STEP.GAME_STEP_NONE;
  }

  private press(isAutomatic: boolean): void {
    playPress();
    reportPress('start');
    trackTableClick('continue', TableData2.getGameId());
    tell('downUpLayer', 'checkContinueGame', isAutomatic);
  }
}
