import { component, EditBox, fields, Label, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { UIEmit } from '#framework/uibus/uiEmit';
import { trim } from '#framework/util/plainTexts';
import { Closable } from '#framework/views/closable';
import { showComplaint } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import type { Reply } from '#lobby/base/requests/answers';
import { UserData } from '#session/userData';
import { upgradeRecord } from '#startup/account/upgradeRecord';
import { changePwdController, isChanged } from './changePwdController';

const tellTopPanel = (): void => void UIEmit.emit('hallTopPanel', 'updateChangePwd');

/** Shows an upgraded account, and lets the player replace the password that the upgrade has issued. */
@activeUIEmit
@component('changePwd')
export class changePwd extends fields(Closable, {
  ZW_ShowTip_Bg: Node,
  ZW_ChangePwd_Bg: Node,
  ZW_SuccessTip_Bg: Node,
  ZW_userid: Label,
  ZW_userid_Success: Label,
  ZW_Old_Pwd_Bg: EditBox,
  ZW_New_Pwd_Bg: EditBox,
  ZW_ReNew_Pwd_Bg: EditBox,
  title: Label,
}) {
  private isSending = false;

  private get boxes(): EditBox[] {
    return [this.ZW_Old_Pwd_Bg, this.ZW_New_Pwd_Bg, this.ZW_ReNew_Pwd_Bg];
  }

  override onEnable(): void {
    this.showPanel(this.ZW_ShowTip_Bg);
    const record = upgradeRecord.read(UserData.numid);
    if (record) {
      this.ZW_userid.text = this.ZW_userid_Success.text = `您的账号：${record.newcustomer ?? ''}`;
      this.ZW_Old_Pwd_Bg.text = record.pwd ?? '';
    } else if (upgradeRecord.text(UserData.numid)) {
      this.scheduleOnce(() => this.onBtnClose());
      showComplaint('您已修改过密码');
    }
  }

  override onDisable(): void {
    this.emptyBoxes();
  }

  onBtnGoChangePwd(): void {
    playClick();
    this.showPanel(this.ZW_ChangePwd_Bg);
  }

  onBtnChangePwd(): void {
    playClick();
    if (this.isSending) return;
    const [old, wanted, repeated] = this.boxes.map(box => trim(box.text));
    if (!old || !wanted || !repeated) return showComplaint('密码不可以为空');
    if (wanted !== repeated) return showComplaint('两次新密码输入不同');
    this.isSending = true;
    showWaiting('正在为您修改密码~');
    changePwdController.changePwdByOldPwd(reply => this.onAnswer(reply), old, wanted);
  }

  override close(): void {
    super.close();
    tellTopPanel();
  }

  private onAnswer(reply: Reply): void {
    this.isSending = false;
    if (isChanged(reply)) tellTopPanel();
    if (!this.isValid) return;
    hideWaiting();
    if (reply.code !== 0) showComplaint(reply.message || reply.describe);
    if (!isChanged(reply)) return;
    this.emptyBoxes();
    this.showPanel(this.ZW_SuccessTip_Bg);
  }

  private showPanel(shown: Node): void {
    for (const panel of [this.ZW_ShowTip_Bg, this.ZW_ChangePwd_Bg, this.ZW_SuccessTip_Bg])
      panel.active = panel === shown;
    this.title.text = shown === this.ZW_ShowTip_Bg ? '游戏账号' : '密码重置';
  }

  private emptyBoxes(): void {
    for (const box of this.boxes) box.text = '';
  }
}
