import { Component, component, fields, Node } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { copy } from '#framework/ui/copy';
import { isWeChatMode } from '#framework/util/builds';
import { WxUtil } from '#platform/weChat/wxUtil';
import { UserData } from '#session/userData';
import { roomNumber } from '../../model/controllers/roomNumber';
import { SDKPlatformConfig } from '../../model/SDKPlatformConfig';
import { TableData } from '../../model/table/TableData';

/** With these the host of a private room brings his friends in. */
@component('HostButtons_42038')
export class HostButtons extends fields(Component, { copyBtn: Node, shareBtn: Node }) {
  /** The button layer hears this for them. */
  readonly events = { boxRoomHost: (): void => this.offer() };

  hide(): void {
    this.copyBtn.active = this.shareBtn.active = false;
  }

  onCopyBtn(): void {
    copy(roomNumber());
  }

  onShareBtn(): void {
    const number = roomNumber();
    WxUtil.shareFriends(
      `房间号：${number}，玩法：${TableData.getRuleString()}`,
      number,
      SDKPlatformConfig.ShareWX.hyf,
    );
    const event = { label: '双扣建房好友邀请次数', numid: UserData.numid };
    analyticsController.evt(UserData.userId ?? '', TK_ID.ZW_TK_EVENT_GAME_INVITE_FRIEND, event, true);
  }

  private offer(): void {
    const hasBegun = TableData.getIsGameStart() || TableData.boxRecordList?.nCurRound;
    if (!TableData.isHost(TableData.getSelf()) || TableData.isFupanMode() || hasBegun) return;
    (isWeChatMode() ? this.shareBtn : this.copyBtn).active = true;
  }
}
