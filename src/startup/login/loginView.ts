import { fields, localStore, Node, stopTweens, Toggle, tween } from '#engine';
import { isAndroidGW } from '#framework/util/builds';
import { getFromclipboard } from '#framework/util/hostInfo';
import { baseUI } from '#framework/views/baseUI';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import type { LoginCallback } from '#session/login/index';
import { showLoginAgreement, showPrivacyPolicy, showUserAgreement } from '../consent/agreements';
import type { FirstScene } from '../first/firstScene';
import { btnLayerPresenter } from './btnLayerPresenter';
import { type LoginButtonsView, loginPresenter } from './loginPresenter';

/** Seconds for which the hint to the tick box stays, and in which it fades. */
const HINT = { stay: 3, fade: 0.6 };

/** What is seen of the login view: the progress of the start-up, then the login buttons and the tick box with its terms. */
export abstract class LoginView
  extends fields(baseUI, {
    checkToggle: Toggle,
    /** Holds the tick box and the links to the terms. */
    checkBgNode: Node,
    /** Points to the tick box. */
    tipAniNode: Node,
    /** Says what the tick box is for. */
    bgTipsNode: Node,
    topBtnBgNode: Node,
    safeLoginBtn: Node,
    wxLoginBtn: Node,
  })
  implements LoginButtonsView
{
  private progressTarget?: FirstScene;

  abstract readonly loginCallback: LoginCallback;
  abstract readonly thirdSdkCallBack: (code: number, message: string) => unknown;
  /** Hears what the phone's native layer tells besides logins. */
  protected abstract readonly thirdSdkCallBackLoading: (code: number, message: string) => unknown;

  override onLoad(): void {
    super.onLoad();
    this.hideButtons();
  }

  /** The view can still be used. Native answers and logins may end after it has gone. */
  checkIsInLobby(): boolean {
    return this.isValid;
  }

  setProgressTarget(target: FirstScene): void {
    this.progressTarget = target;
    this.setProgress(0);
  }

  setProgress(part: number, isVisible = true): void {
    this.showProgress(part, isVisible);
    this.progressTarget?.setProgress(part * 100);
  }

  /** Of the way that is left for this view. */
  addProgress(part: number, isVisible = true): void {
    this.showProgress(part, isVisible);
    this.progressTarget?.addProgress(part * 100);
  }

  updateLocalProgress(part: number): void {
    this.addProgress(part);
  }

  getProgress(): number {
    return (this.progressTarget?.getProgress() ?? 0) / 100;
  }

  setProgressText(text = ''): void {
    this.progressTarget?.setProgressText(text);
  }

  setProgressText2(text = ''): void {
    this.progressTarget?.setProgressText2(text);
  }

  stopTips(): void {
    this.progressTarget?.stopPaoMaDengTips();
  }

  private showProgress(part: number, isVisible: boolean): void {
    this.progressTarget?.setProgressVisible(isVisible);
    if (part >= 1) this.wxLoginBtn.active = true;
    if (part === 0) this.wxLoginBtn.active = false;
  }

  hideButtons(): void {
    this.checkBgNode.active = false;
    this.topBtnBgNode.active = false;
    btnLayerPresenter.hideLoginLayer();
  }

  /** The player is to log in himself, and to agree to the terms anew. */
  tryInitLoginBtnUI(): void {
    loginPresenter.setLoadResFinish(true);
    this.checkBgNode.active = true;
    this.setProgress(0, false);
    this.unschedule();
    loginPresenter.setCheckToggle(false);
    this.checkToggle.isChecked = false;
    this.showOwnButtons(!btnLayerPresenter.checkLoginChannel());
    performance.mark('login-buttons');
    if (isAndroidGW()) {
      thirdSdkManager.getInstance().addThirdSdkListener(this.thirdSdkCallBackLoading);
      getFromclipboard();
    }
  }

  protected showOwnButtons(isShown: boolean): void {
    this.topBtnBgNode.active = isShown;
    this.safeLoginBtn.active = isShown;
    this.wxLoginBtn.active = isShown && loginPresenter.getCanOpenUrl() === 'true';
  }

  accountLogin(): void {
    loginPresenter.accountLogin();
  }
  wxLogin(): void {
    loginPresenter.wxLogin();
  }
  iosLogin(): void {
    loginPresenter.iosLogin();
  }
  guestLogin(): void {
    loginPresenter.guestLogin();
  }
  mobuleLogin(): void {
    loginPresenter.mobuleLogin();
  }

  /** Behind a button that no player gets to see. */
  btnTest(): void {
    localStore.clear();
  }

  onCheckePrivacyToggle({ isChecked }: Toggle): void {
    loginPresenter.setCheckToggle(isChecked);
    if (isChecked) this.tipAniNode.active = false;
  }

  checkLoginRight(): boolean {
    if (loginPresenter.getCheckToggle()) return true;
    this.tipAniNode.active = true;
    stopTweens(this.bgTipsNode);
    this.bgTipsNode.opacity = 255;
    tween(this.bgTipsNode).delay(HINT.stay).to(HINT.fade, { opacity: 0 }, 'sineOut').start();
    return false;
  }

  onPrivacyBtn(): void {
    showPrivacyPolicy();
  }

  onProtocoBtn(): void {
    showUserAgreement();
  }

  onLoginPrivacyBtn(): void {
    showLoginAgreement();
  }
}
