import { Component, fields } from '#engine';
import { GlobalData } from '#framework/config/globalData';
import { UIEmit } from '#framework/uibus/uiEmit';
import type { RoomItem } from '#session/rooms/roomTable';
import { checkUpTips } from '../../model/between/advice';
import { isAnyShowing } from '../../model/between/dialogs';
import { askRoomForGold, ownGold, refreshGold } from '../../model/between/gold';
import { countHand, handCounts, storeCounts } from '../../model/between/handCounts';
import { MOVE, RoomChange, trackUpRoom } from '../../model/between/RoomChange';
import { checkSrToStart, currentRoom, higherRoom, roomsOf, suitableRoom } from '../../model/between/rooms';
import type { Side } from '../../model/between/side';
import type { PlayerActCallback } from '../../model/link/FrameChannel';
import { isReplay } from '../../model/replay/isReplay';
import { Timers } from '../../model/Timers';
import { AdviceWindow } from './AdviceWindow';

/** The direction of a move, and of the room that a removed player would need. */
const UP = 1;
const DOWN = -1;

/** Answers every wish for a next hand: at this table, at another, in another room, or only with more gold. */
export abstract class DownUpLayer extends fields(Component, { upTipsNode: AdviceWindow }) {
  protected abstract readonly side: Side;
  /** For what must not come once the next hand has begun. */
  private timers!: Timers;
  private change!: RoomChange;
  /** The threshold that has brought the advice up; 0 where the count of hands has. */
  private scoreLimit = 0;

  override hears() {
    return {
      checkContinueGame: (atOnce = false, onChanged?: PlayerActCallback, wantsChange = false): void =>
        this.checkContinueGame(atOnce, onChanged, wantsChange),
      onWinLost: (): void => this.onWinLost(),
      checkEndGame: (direction: number): void => this.checkEndGame(direction),
      playEnterGameAni: (direction: number): void => this.playEnterGameAni(direction),
      updatePlayerData: (): void => this.updatePlayerData(),
      onBtnUpRoom: (): void => {
        if (!this.side.isHandRunning()) this.moveUp();
      },
    };
  }

  override onListens(event: string, ...args: unknown[]): void {
    if (!isReplay() && !this.change.isUnderWay) super.onListens(event, ...args);
  }

  override onLoad(): void {
    this.timers = new Timers();
    this.change = new RoomChange(this.side);
    this.upTipsNode.startLimit.left = () => this.side.startLeft();
  }

  override onDestroy(): void {
    this.timers.cancel();
    this.change.close();
  }

  onBtnCloseTipsCB(): void {
    const { side } = this;
    const here = currentRoom(side);
    if (!this.upTipsNode.close()) return;
    storeCounts(side, { unSelectNum: 0 });
    if (here) trackUpRoom(side, here, MOVE.declined);
    side.onStay();
  }

  onBtnGoCB(): void {
    if (!this.upTipsNode.close()) return;
    if (this.scoreLimit) storeCounts(this.side, { lastScoreLimit: this.scoreLimit });
    this.side.onGo?.();
    this.moveUp();
  }

  /** The time between two hands is over. */
  protected endPause(): void {
    this.timers.cancel();
    this.upTipsNode.close();
    this.side.showUpRoomButton?.(false);
    UIEmit.emit('resultActivity', 'endOffers');
  }

  protected clear(): void {
    this.endPause();
    UIEmit.emit('upLayer', 'clear');
  }

  private get standing() {
    return checkSrToStart(currentRoom(this.side), ownGold(this.side));
  }

  private checkContinueGame(atOnce: boolean, onChanged?: PlayerActCallback, wantsChange = false): void {
    const { side, standing } = this;
    if (atOnce || side.isPrivate()) return side.controller.sendReady();
    const again = standing === 'fits' ? currentRoom(side) : this.suitableRoom(side.roomId());
    if (standing === 'tooRich') this.moveUp();
    else if (again && side.hasMissedStart()) this.moveTo(again);
    else if (standing === 'tooPoor') {
      if (!isAnyShowing()) UIEmit.emit('resultActivity', 'onPopContinueBtn');
    } else if (!this.advise() && !side.goOn(wantsChange, onChanged)) this.moveTo(again);
  }

  /** Whether there was any advice to give. */
  private advise(): boolean {
    const { side } = this;
    const here = currentRoom(side);
    const gold = ownGold(side);
    const limit = checkUpTips(side.advice[here?.upDownLv ?? -1], handCounts(side), gold);
    const higher = here && higherRoom(roomsOf(side), here, gold);
    if (limit === undefined || !higher) return false;
    this.scoreLimit = limit;
    this.upTipsNode.open(higher);
    return true;
  }

  private suitableRoom(server?: number): RoomItem | undefined {
    const here = currentRoom(this.side);
    return here && suitableRoom(roomsOf(this.side), here, ownGold(this.side), server);
  }

  private moveUp(): void {
    const room = this.suitableRoom();
    if (!room) return UIEmit.emit('exitGame', 'btnExit');
    storeCounts(this.side, { gameNum: 0 });
    GlobalData.downUpFlag = UP;
    this.moveTo(room);
  }

  private moveTo(room?: RoomItem): void {
    if (!room) return;
    this.clear();
    this.change.begin(room);
  }

  private onWinLost(): void {
    const { side } = this;
    countHand(side);
    side.trace?.(`onWinLost start time=${Date.now()}`);
    this.timers.after(side.offersAfter, () => {
      if (this.standing === 'tooRich') side.showUpRoomButton?.(true);
      side.trace?.(`onWinLost ing time=${Date.now()}`);
      UIEmit.emit('resultActivity', 'onWinLost');
    });
  }

  private checkEndGame(direction: number): void {
    const { side } = this;
    if (direction !== DOWN) return;
    side.trace?.(`onCheckEndGame start time=${Date.now()}`);
    this.timers.after(side.rescueAfter, () => {
      side.trace?.(`onCheckEndGame end time=${Date.now()}`);
      UIEmit.emit('resultActivity', 'onCheckEndGame');
    });
  }

  private playEnterGameAni(direction: number): void {
    const here = currentRoom(this.side);
    const last = GlobalData.lastRoomData as RoomItem | null;
    GlobalData.downUpFlag = 0;
    if (!here || !last) return;
    const greet = () => UIEmit.emit(direction === UP ? 'upLayer' : 'downLayer', 'addScore', here, last);
    this.scheduleOnce(greet, this.side.noticeAfter);
  }

  private updatePlayerData(): void {
    const { side } = this;
    if (side.seat() && side.isHandRunning()) askRoomForGold();
    else refreshGold(side);
  }
}
