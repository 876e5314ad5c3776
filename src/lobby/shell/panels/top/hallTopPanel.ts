import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isWeChatMode } from '#framework/util/builds';
import { CustomLayer } from '#framework/util/nodes';
import { weChatManager } from '#platform/weChat/weChatManager';
import { LoginManager } from '#session/login/index';
import { UserData } from '#session/userData';
import { TopPanelView } from './topPanelView';
import { takeWeChatProfile, weiXinTryChangeNickName } from './weChatName';

/** The collection edition's top bar. */
@activeUIEmit
@component('HallTopPanel')
export class HallTopPanel extends TopPanelView {
  protected readonly isCollection = true;
  protected override readonly frameLayer = CustomLayer.SCENE_2D;

  override hears() {
    return { ...super.hears(), updateVipInfo: this.updateVipInfo.bind(this) };
  }

  override start(): void {
    super.start();
    if (!isWeChatMode()) return;
    // The manager keeps one listener of each name.
    const weiXinSdkCallBack = (code: number, text: string) => this.weiXinSdkCallBack(code, text);
    weChatManager.getInstance().getUserInfo(weiXinSdkCallBack);
  }

  protected override listen(): void {
    super.listen();
    LoginManager.getInstance().follow(this, { playerPlusData: () => this.updateLobbyHeadUI() });
  }

  weiXinSdkCallBack(code: number, text: string): void {
    if (!this.isValid || !takeWeChatProfile(code, text)) return;
    this.updateLobbyHeadUI();
    weiXinTryChangeNickName(UserData.nickname);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    hallTopPanel: HallTopPanel;
  }
}
