import type { Component } from '#engine';
import { ChannelListID } from '#framework/config/channel';
import { GameConfig } from '#framework/config/gameConfig';
import { Platform } from '#framework/config/platform';
import { SceneName } from '#framework/config/sceneName';
import { pcFrame } from '#framework/pcFrame';
import { pfbm } from '#framework/ui/pfbm';
import { isAndroidMode } from '#framework/util/builds';
import { getPhoneVersion } from '#framework/util/hostInfo';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { loginPresenter } from './loginPresenter';

const NORMAL = 'LoginBtn_Android_Normal';
const THIRD = 'LoginBtn_Android_Third';
const IOS = 'LoginBtn_IOS_Shen';

type Panel = typeof NORMAL | typeof THIRD | typeof IOS;

/** Later systems get the login view's own buttons. */
const LAST_IOS_WITH_PANEL = 15;

/** Chooses the login buttons: a panel for some channels and phones, the login view's own for the others. */
class BtnLayerPresenter {
  private _defaultView?: Component;
  readonly _channelLoginNameList: Readonly<Record<number, Panel>> = {
    [ChannelListID.ANDROID_NORMAL]: NORMAL,
    [ChannelListID.ANDROID_XIAOMI]: THIRD,
    [ChannelListID.ANDROID_YYB]: THIRD,
    [ChannelListID.ANDROID_HUAWEI]: THIRD,
    [ChannelListID.ANDROID_VIVO]: THIRD,
    [ChannelListID.ANDROID_OPPO]: THIRD,
  };

  start(view: Component): void {
    this._defaultView = view;
  }

  /** Shows the panel that applies, and answers whether there is one. */
  checkLoginChannel(): boolean {
    return this.checkLoginWeiXinLayer() || this.checkLoginAndroidLayer() || this.checkLoginIOSLayer();
  }

  checkLoginWeiXinLayer(): boolean {
    return pcFrame.PLATFORM === Platform.WECHAT && this.show(IOS);
  }

  checkLoginAndroidLayer(): boolean {
    const name = this.channelPanel;
    return !!name && this.show(name);
  }

  /** For an iPhone without a SIM card. */
  checkLoginIOSLayer(): boolean {
    const hasSim = thirdSdkManager.getInstance().thirdSdkInvoke('getHasSimCard');
    const major = Number.parseInt(getPhoneVersion(), 10) || 0;
    return hasSim === 'false' && major <= LAST_IOS_WITH_PANEL && this.show(IOS);
  }

  hideLoginLayer(): void {
    for (const name of [this.channelPanel, IOS] as const)
      if (name && pfbm.isShow(name)) pfbm.async().ui(name, '', SceneName.loading).close();
  }

  private get channelPanel(): Panel | undefined {
    return this._channelLoginNameList[GameConfig.channeltype] ?? (isAndroidMode() ? NORMAL : undefined);
  }

  /** Between the scene's background and the login view, so that the view's tick box stays in front. */
  private show(name: Panel): true {
    const parent = this._defaultView?.node.parent?.getChildByName('LoadingBG');
    pfbm
      .async()
      .ui(name, '', SceneName.loading, parent)
      .show()
      .callFun('setPresenter', loginPresenter)
      .callFun('init');
    return true;
  }
}

/** One for the whole run. */
export const btnLayerPresenter = new BtnLayerPresenter();
