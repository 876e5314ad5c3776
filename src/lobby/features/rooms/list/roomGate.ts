import { Component, type Touch } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { ChargeSourceUtil } from '#framework/config/chargeSource';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showSpecialBox, YELLOW } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { auditionRankData, resetScore } from '#lobby/features/contests/index';
import { UpdateManager } from '#platform/update/index';
import { misfitOf } from '#session/rooms/limits';
import { RoomFlag } from '#session/rooms/roomCodes';
import type { RoomItem } from '#session/rooms/roomTable';
import { UserData } from '#session/userData';
import { offerReset, offerSignUp } from './auditionOffers';
import { checkDaJiangSai, checkOnlineMatch } from './matchOffers';
import { isSameRoom } from './rooms';

/** The way into a room: what a player passes between his tap and the lobby's attempt to join. */
export abstract class RoomGate extends Component {
  /** The room that is shown, or the way to another game. */
  roomData?: RoomItem;
  /** Place in the list, from 0. */
  _index = 0;

  getData(): RoomItem | undefined {
    return this.roomData;
  }

  /** All tiles hear this: one of them is to be entered without a tap. */
  override hears() {
    return {
      enterGameBtn: (index: number): void => {
        if (index === this._index && this.node.active) this.onEnterGameBtn();
      },
    };
  }

  onEnterGameBtn(touch?: Touch | null): void {
    if (touch) playClick();
    if (UpdateManager.getInstance().isUpdating()) return showMessage('游戏下载中，请等待游戏更新完成后再试~');
    const room = this.roomData;
    if (!room) return;
    if (room.jump) return void lobbyToolUtil.jumpOtherLayer({ gameid: room.jump });
    const { flag, gameId = 0, vrRoomLv } = room;
    HallData.setEnterGameId(gameId);
    ChargeSourceUtil.setProductSourceByGameid(gameId, vrRoomLv);
    hideWaiting();
    if (checkDaJiangSai(room, () => this.onEnterGameBtn())) return;
    if (flag === RoomFlag.audition) {
      const enter = () => this.checkEnterGame(auditionRankData.isSignedUp);
      if (!offerSignUp(enter)) enter();
    } else if (flag === RoomFlag.onlineMatch) {
      checkOnlineMatch(
        () => this.checkEnterGame(),
        () => this.shows(room),
      );
    } else this.checkEnterGame();
  }

  /** Offers a player who is signed up for the audition a new score first, if he needs one. */
  checkEnterGame(isInAudition = false): void {
    const enter = () => this.enterWithGold();
    const reset = () => resetScore(this, () => this.updateAuditionScore());
    if (!isInAudition || !offerReset(enter, reset)) enter();
  }

  updateAuditionScore(): void {
    const { lefttimes, score } = auditionRankData.scoreInfo;
    const text = `积分重置成功！\n您目前的比赛积分：${score}\n您目前可用重置积分次数：${lefttimes}次`;
    showSpecialBox(text, { leftType: YELLOW, leftTxt: '确认' });
  }

  /** The tile may have another room by the time that an answer comes, or be gone. */
  private shows(room: RoomItem): boolean {
    return this.enabledInHierarchy && !!this.roomData && isSameRoom(this.roomData, room);
  }

  private enterWithGold(): void {
    const room = this.roomData;
    if (!room) return;
    const misfit = misfitOf(room, Number(UserData.sr));
    if (misfit === 'tooPoor') {
      this.trackInfo('财富不足');
      this.emit('hall', 'enterRoomMinscore', room.vrRoomLv, room.minscore);
    } else if (misfit === 'tooRich') {
      this.trackInfo('财富超过');
      showMessage('您太富有了，去高级房间和更厉害的玩家一起游戏吧！');
    } else this.emit('hall', 'checkJoinRoom', room, true);
  }

  private trackInfo(result: string): void {
    analyticsController.trackThinkDataInfo(THINKDATA_ANALYTICS_CONFIG.ROOM_LOAD_FAIL, {
      game_id: this.roomData?.gameId,
      room_id: this.roomData?.roomId[0],
      room_name: this.roomData?.name,
      game_loading_duration: 0,
      game_loading_result: result,
    });
  }
}
