import { component, fields, Sprite } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { showAdPicture } from './adPicture';

/** What opens with the rooms of a game. */
export abstract class GameNotice extends Closable {
  override onBtnClose(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_GAME_ADS_CLOSE, '点击关闭icon');
    super.onBtnClose();
  }
}

/** A picture, which can lead to a screen. */
@component('SubGameNoticeLayer')
export class SubGameNoticeLayer extends fields(GameNotice, { pic: Sprite }) {
  private classfunc = '';

  setData(picture?: string, classfunc = ''): void {
    reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_GAME_ADS_SHOW, '显示子游戏弹窗广告');
    this.classfunc = classfunc;
    if (picture) showAdPicture(this.pic, picture, () => this.close());
  }

  onBtnPic(): void {
    const { classfunc } = this;
    if (!classfunc) return;
    reportEvent(TK_ID.ZW_TK_EVENT_LOBBY_GAME_ADS_JUMP, '点击广告跳转');
    playClick();
    if (lobbyToolUtil.jumpOtherLayer({ classfunc })) this.close();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    subGameNoticeLayer: SubGameNoticeLayer;
  }
}
