import { component, EditBox, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { Closable } from '#framework/views/closable';
import { isAccountName, passwordFault } from './accountRules';
import { hideWaiting, showMessage, showWaiting } from './prompts';
import { BoundTo, type OldAccount, oldAccountIn } from './upgrade';
import { type RegisterReply, upgradeAccountController } from './upgradeAccountController';

/** What the notice and its button say of the login that an account belongs to now, by its user type. */
const boundNotices: Record<number, [notice: string, button: string]> = {
  32: ['您的账号已绑定微信账号，因账号系统升级，为避免您的不必要损失，请使用微信登录', '前往微信登录'],
  1025: [
    '您的账号已绑定appstore账号，因账号系统升级，为避免您的不必要损失，请使用appstore登录',
    '前往appstore登录',
  ],
};
const otherNotice = ['您的账号已升级新账号，为避免您的不必要损失，请使用新账号登录', '去登录'];

/** Turns an account of the former system into a new one, or tells which login it belongs to by now. */
@activeUIEmit
@component('ResetAccountLayer')
export class ResetAccountLayer extends fields(Closable, {
  bgTips: Node,
  bgAgainPwd: Node,
  bgSuccessTips: Node,
  bgOtherTips: Node,
  bgThirdTips: Node,
  labelTips: Node,
  labelSuccessNode: Label,
  editUserAccout: EditBox,
  editUserPwd: EditBox,
  editUserAgainPwd: EditBox,
}) {
  /** The old account, the session with which it is upgraded, and the account that came of it. */
  skAccountInfo: OldAccount & { skssid?: string | BoundTo; webUid?: string; webPsw?: string } = {};

  /** See `openUpgrade`. */
  onInitAccountData(ext: string, session: string | BoundTo, account = ''): void {
    this.skAccountInfo = { ...oldAccountIn(ext), skssid: session };
    if (this.checkAccount(account, false)) this.editUserAccout.text = account;
    if (session === BoundTo.account) this.showOnly(this.bgOtherTips);
    else if (session === BoundTo.thirdLogin) this.showBoundNotice();
    else this.showOnly(this.bgTips);
  }

  checkAccount(text: string, showsMessage = true): boolean {
    const isFine = isAccountName(text);
    if (!isFine && showsMessage)
      showMessage('您的账号格式错误，格式为1-5个中文或1-10个数字字母，首位不得为数字');
    return isFine;
  }

  checkPassword(text: string): boolean {
    const fault = passwordFault(text);
    if (fault) showMessage(fault);
    return !fault;
  }

  onTouchAccountEditBox(box: EditBox): void {
    this.checkAccount(box.text);
  }

  onTouchPwdEditBox(box: EditBox): void {
    this.checkPassword(box.text);
  }

  onBtnShowResetBg(): void {
    this.showOnly(this.bgAgainPwd);
  }

  onBtnShowTips(): void {
    this.labelTips.active = !this.labelTips.active;
  }

  onBtnTipsClose(): void {
    this.labelTips.active = false;
  }

  onBtnUpdateAccount(): void {
    const account = Util.trim(this.editUserAccout.text);
    const password = this.editUserPwd.text;
    if (!this.checkAccount(account) || !this.checkPassword(password)) return;
    if (this.editUserAgainPwd.text !== password) {
      showMessage('您两次输入的密码不一致，请重新输入');
      return;
    }
    showWaiting('正在更新中...');
    const { skssid, sk_numid } = this.skAccountInfo;
    upgradeAccountController.registerNewAccount(String(skssid), sk_numid, account, password, reply =>
      this.onWebCallBack(reply, password),
    );
  }

  /** `password` is the one that was sent; the box may hold another by now. */
  onWebCallBack(reply: RegisterReply | undefined, password: string): void {
    hideWaiting();
    if (!this.isValid) return;
    if (reply?.code !== 0) {
      showMessage(reply ? reply.message || reply.msg || '' : '账号升级失败，请稍后再试！');
      return;
    }
    const account = reply.data?.uid ?? '';
    Object.assign(this.skAccountInfo, { webUid: account, webPsw: password });
    this.labelSuccessNode.text = `您的账号升级成功，升级后的账号为：${account}\n请妥善保管您的账号信息，登录后可领取大礼包。`;
    this.showOnly(this.bgSuccessTips);
  }

  /** Back to the account dialog, with what the player can log in with now. */
  onBtnLogin(): void {
    const { webUid = '', webPsw } = this.skAccountInfo;
    this.emit('accountLayer', 'updateNowUserId', webUid, webPsw);
    this.close();
  }

  onClear(): void {
    for (const panel of [
      this.bgTips,
      this.bgAgainPwd,
      this.bgSuccessTips,
      this.bgOtherTips,
      this.bgThirdTips,
    ])
      panel.active = false;
  }

  private showOnly(panel: Node): void {
    this.onClear();
    panel.active = true;
  }

  private showBoundNotice(): void {
    this.showOnly(this.bgThirdTips);
    const type = Number(this.skAccountInfo.usertype);
    if (!type) return;
    const [notice, button] = boundNotices[type] ?? otherNotice;
    this.bgThirdTips.getChildByName('Label')!.getComponent(Label)!.text = notice;
    this.bgThirdTips.getChildByName('btnLoginThird')!.getComponentInChildren(Label)!.text = button;
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    resetAccountLayer: ResetAccountLayer;
  }
}
