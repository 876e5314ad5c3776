import { Component, component, EditBox, fields, Label } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { TK_ID } from '#framework/analytics/ids';
import * as read from '#framework/format/read';
import { pfbm } from '#framework/ui/pfbm';
import { playClick } from '#lobby/base/data/soundConfig';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { type Reply, replyWith } from '#lobby/base/requests/answers';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { RealNameManager } from '#session/realName/realNameModuleIndex';
import { idCodeValid, nameFault } from './identityNumber';

/** The number of each step in the login's flow, and its event. */
const steps = {
  shown: [20, TK_ID.ZW_TK_EVENT_LOBBY_REALNAME_SHOW, '实名认证界面曝光'],
  sent: [21, TK_ID.ZW_TK_EVENT_LOBBY_REALNAME_SEND, '实名认证点击提交按钮'],
  refused: [22, TK_ID.ZW_TK_EVENT_LOBBY_REALNAME_FAIL, '实名认证提交失败界面曝光'],
  accepted: [23, TK_ID.ZW_TK_EVENT_LOBBY_REALNAME_SUCCESS, '实名认证提交成功界面曝光'],
} as const;

function report(step: keyof typeof steps): void {
  const [flow, id, label] = steps[step];
  const { trackName, login_flow_info } = THINKDATA_ANALYTICS_CONFIG.CLIENT_LOGIN;
  analyticsController.trackThinkDataInfo(trackName, { login_flow: login_flow_info[flow] });
  reportEvent(id, label);
}

const OWN_BOX = 100;
const ABOVE_THE_FORM = 1000;

/** In a box of its own, since the popups use the usual one below the form. */
function tell(text?: string, closed?: () => void): void {
  pfbm
    .async()
    .ui('messageBox1', OWN_BOX)
    .show()
    .callFun(['messageBoxLayer'], 'setContent', text, closed, closed)
    .top(ABOVE_THE_FORM);
}

function showFault(tip: Label, fault?: string): boolean {
  tip.text = fault ?? '';
  tip.node.active = !!fault;
  return !fault;
}

/** Asks for name and identity number. Only a registration closes it. */
@component('RealName')
export class RealName extends fields(Component, {
  nameEditBox: EditBox,
  nameErrTip: Label,
  idEditBox: EditBox,
  idErrTip: Label,
}) {
  private state: 'open' | 'sent' | 'registered' = 'open';

  override onEnable(): void {
    pfbm.async().ui('forbidLayer').hide();
    showFault(this.nameErrTip);
    showFault(this.idErrTip);
    report('shown');
  }

  override onDisable(): void {
    playClick();
  }

  onEditBegan(box: EditBox): void {
    showFault(box === this.nameEditBox ? this.nameErrTip : this.idErrTip);
  }

  checkName(): boolean {
    return showFault(this.nameErrTip, nameFault(this.nameEditBox.text));
  }

  checkId(): boolean {
    const { idEditBox: box } = this;
    box.text = box.text.replace('x', 'X');
    return showFault(this.idErrTip, idCodeValid(box.text, new Date().getFullYear()));
  }

  onBtnSubmit(): void {
    playClick();
    if (this.state !== 'open' || !this.checkName() || !this.checkId()) return;
    this.state = 'sent';
    report('sent');
    RealNameManager.getInstance().startRealName(
      this.idEditBox.text,
      this.nameEditBox.text,
      undefined,
      (error, reply) => {
        this.state = 'open';
        if (!error && this.isValid) this.onAnswer(replyWith(read.later)(reply));
      },
    );
  }

  private onAnswer({ code, message }: Reply): void {
    report(code === 0 ? 'accepted' : 'refused');
    if (code !== 0) return tell(message);
    this.state = 'registered';
    tell(message, () => pfbm.async().closeNode(this.node));
    lobbyPopUpController.startPopUp();
  }
}
