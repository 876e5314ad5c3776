import { component } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isWeChatMode } from '#framework/util/builds';
import { CustomLayer } from '#framework/util/nodes';
import { isCovered } from '#lobby/base/popups/lobbyPopUpController';
import { weChatManager } from '#platform/weChat/weChatManager';
import { LoginManager } from '#session/login/index';
import { TopPanelView } from './topPanelView';
import { takeWeChatProfile } from './weChatName';

/** The collection edition's top bar. */
@activeUIEmit
@component('HallTopPanel')
export class HallTopPanel extends TopPanelView {
  protected readonly isCollection = true;
  protected override readonly frameLayer = CustomLayer.SCENE_2D;
  private wasCovered = false;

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

  /** WeChat's button lies over everything. */
  override update(): void {
    if (!isWeChatMode() || isCovered() === this.wasCovered) return;
    this.wasCovered = !this.wasCovered;
    if (this.wasCovered) weChatManager.getInstance().hideUserInfoBtn();
    else weChatManager.getInstance().showUserInfoBtn();
  }

  override onDestroy(): void {
    if (isWeChatMode()) weChatManager.getInstance().destroyUserInfoBtn();
  }

  protected override listen(): void {
    super.listen();
    LoginManager.getInstance().follow(this, { playerPlusData: () => this.updateLobbyHeadUI() });
  }

  weiXinSdkCallBack(code: number, text: string): void {
    if (this.isValid && takeWeChatProfile(code, text)) this.updateLobbyHeadUI();
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    hallTopPanel: HallTopPanel;
  }
}
