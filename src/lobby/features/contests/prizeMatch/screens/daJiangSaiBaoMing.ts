import { Button, component, EditBox, fields, RichText } from '#engine';
import { isVeltrano } from '#framework/util/builds';
import { trim } from '#framework/util/plainTexts';
import { baseUI } from '#framework/views/baseUI';
import { MOBILE_LENGTH } from '#lobby/base/address/address';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showComplaint } from '#lobby/base/boxes/showSpecialBox';
import { hideWaiting, showClearWaiting } from '#lobby/base/boxes/waits';
import { daJiangSaiController } from '../daJiangSaiController';

const CODE_PAUSE = 30;

/** Takes the mobile number at which the player wants to hear that a match begins. */
@component('daJiangSaiBaoMing')
export class DaJiangSaiBaoMing extends fields(baseUI, {
  tip: RichText,
  phone: EditBox,
  code: EditBox,
  btnGetCode: Button,
}) {
  show(percent: number): void {
    const ink = isVeltrano() ? '#1c7664' : '#8A4700';
    const offer = '是否设置比赛开始短信提醒服务？成功设置当日所有\n对局获得';
    this.tip.text = `<color=${ink}>${offer}</color><color=#f0403c>${percent}%比赛积分加成</color>`;
  }

  reqGetCode(): void {
    const mobile = this.checkedMobile();
    if (!mobile) return;
    daJiangSaiController.sendCode(mobile, ({ code, message }) => code !== 0 && showMessage(message));
    this.btnGetCode.interactable = false;
    this.scheduleOnce(() => {
      this.btnGetCode.interactable = true;
    }, CODE_PAUSE);
  }

  reqSetTip(): void {
    const mobile = this.checkedMobile();
    const typed = trim(this.code.text);
    if (!mobile) return;
    if (!typed) return showComplaint('验证码不能为空');

    showClearWaiting('正在为您设置提醒...');
    daJiangSaiController.bindMobile(mobile, typed, ({ code, data, message }) => {
      hideWaiting();
      if (code !== 0) showMessage(message);
      else if (data && this.isValid) this.close();
    });
  }

  private checkedMobile(): string | undefined {
    const mobile = trim(this.phone.text);
    if (mobile.length === MOBILE_LENGTH) return mobile;
    showComplaint('手机号格式错误');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    daJiangSaiBaoMing: DaJiangSaiBaoMing;
  }
}
