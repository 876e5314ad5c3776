import { component, fields, Node } from '#engine';
import { Platform } from '#framework/config/platform';
import { pcFrame } from '#framework/pcFrame';
import { baseUI } from '#framework/views/baseUI';
import { showLastLogin } from './lastLogin';
import type { loginPresenter } from './loginPresenter';

/** The login buttons of some channels. All they do is done by the presenter. */
abstract class LoginPanel extends baseUI {
  loginPresenter!: typeof loginPresenter;

  /** Called whenever the panel is shown. */
  abstract init(): void;

  setPresenter(presenter: typeof loginPresenter): void {
    this.loginPresenter = presenter;
  }

  accountLogin(): void {
    this.loginPresenter.accountLogin();
  }
  guestLogin(): void {
    this.loginPresenter.guestLogin();
  }
  wxLogin(): void {
    this.loginPresenter.wxLogin();
  }
  iosLogin(): void {
    this.loginPresenter.iosLogin();
  }
  thirdLogin(): void {
    this.loginPresenter.androidThirdLogin();
  }
  onBtnShiLingTips(): void {
    this.loginPresenter.onBtnShiLingTips();
  }
  onBtnNoticeVivo(): void {
    this.loginPresenter.onBtnNoticeVivo();
  }
  onBtnRepair(): void {
    this.loginPresenter.onBtnRepair();
  }
}

@component('LoginBtn_Android_Normal')
export class LoginBtn_Android_Normal extends fields(LoginPanel, { wxLoginBtn: Node }) {
  init(): void {
    // Nothing in a browser or in a web view could open WeChat.
    const { PLATFORM } = pcFrame;
    if (PLATFORM === Platform.WEB || PLATFORM === Platform.WEB_WV) this.wxLoginBtn.active = false;
    showLastLogin(this.csbNodes);
  }
}

/** The stores take no guests: their players log in with their account there. */
@component('LoginBtn_Android_Third')
export class LoginBtn_Android_Third extends fields(LoginPanel, {
  youkeLoginBtn: Node,
  age16Node: Node,
  noticeBtnVivo: Node,
}) {
  init(): void {
    this.youkeLoginBtn.active = false;
    this.noticeBtnVivo.active = false;
    this.age16Node.active = true;
  }
}

@component('LoginBtn_IOS_Shen')
export class LoginBtn_IOS_Shen extends fields(LoginPanel, { wxLoginBtn: Node, iosLoginBtn: Node }) {
  init(): void {
    // A mini-game has no way to it.
    this.iosLoginBtn.active = pcFrame.PLATFORM !== Platform.WECHAT;
    this.wxLoginBtn.active = this.loginPresenter.getCanOpenUrl() === 'true';
    showLastLogin(this.csbNodes);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    loginBtn_Android_Normal: LoginBtn_Android_Normal;
    loginBtn_Android_Third: LoginBtn_Android_Third;
    loginBtn_IOS_Shen: LoginBtn_IOS_Shen;
  }
}
