import { Component, component, fields, Label, Node } from '#engine';
import { Hall } from '#framework/hall';
import { knowsBag } from '#games/common/model/bag';
import { popOrHide } from '#games/common/views/popIn';
import { RoomData } from '#session/rooms/index';
import { UserData } from '#session/userData';
import { currentGameId, tableGameId } from '../../../model/controllers/currentRoom';
import { gameAnalyticsController } from '../../../model/controllers/gameAnalyticsController';
import { playEffect, SoundConfig } from '../../../model/SoundConfig';
import { OWN_SEAT } from '../../../model/table/Seating';
import { TableData } from '../../../model/table/TableData';
import { setAutoStart } from '../../between/countdown';

export interface PayProps {
  nNoPayProp: number;
  nDoublePayProp: number;
}

/** What only the own seat shows. */
@component('OwnExtras_42038')
export class OwnExtras extends fields(Component, {
  gong: Label,
  chargeBtn: Node,
  prop: Node,
  propLose: Node,
  propWin: Node,
  auditionNode: Node,
  auditionScore: Label,
}) {
  override start(): void {
    // The desktop shell's relay has no goods for the shop.
    if (!knowsBag()) this.hideShop();
    // Until the player has a seat, only the lobby knows of an audition.
    const room = TableData.roomID || RoomData.getJoinRoomData().room_id;
    if (TableData.getSelf().isVaildPlayer() || !RoomData.getAuditionFlagByRoomId(currentGameId(), room))
      return;
    this.auditionNode.active = true;
    this.showAuditionScore(UserData.auditionMatchScore);
  }

  sitDown(): void {
    this.auditionNode.active = TableData.isContestRoom();
  }

  showAuditionScore(score?: number): void {
    const { bSignUp, nMatchScore } = TableData.getAuditionResult(OWN_SEAT);
    this.auditionScore.text = score || (bSignUp ? nMatchScore : 0);
  }

  showContribution(points = 0): void {
    this.gong.text = points;
  }

  showPayProps({ nNoPayProp, nDoublePayProp }: PayProps): void {
    popOrHide(this.propLose, nNoPayProp > 0);
    popOrHide(this.propWin, nDoublePayProp > 0);
  }

  makeRoomForTitle(isWorn: boolean): void {
    this.prop.y = isWorn ? 38 : 8;
  }

  hideShop(): void {
    this.chargeBtn.active = false;
  }

  onBtnChargeCB(): void {
    playEffect(SoundConfig.click);
    // Else the next hand would begin behind the shop.
    setAutoStart(false);
    Hall.openFeature('StoreLayer').callFun('onInitData', { gameid: tableGameId() });
    gameAnalyticsController.sendChargeEvent();
    gameAnalyticsController.trackClick('charge');
  }
}
