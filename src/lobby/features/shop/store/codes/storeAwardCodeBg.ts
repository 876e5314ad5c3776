import { component, EditBox, fields } from '#engine';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { showAwards } from '#lobby/base/boxes/showAwards';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { playClick } from '#lobby/base/data/soundConfig';
import { refreshPurse } from '#lobby/base/purchase/index';
import { awardCodeController } from './awardCodeController';

const SHORTEST = 6;
const LONGEST = 8;

/** The shop's page for welfare codes. */
@component('Store_AwardCode_Bg')
export class Store_AwardCode_Bg extends fields(baseUI, { ZW_AwardBox_editBoxNum: EditBox }) {
  onBtnAwardCode(): void {
    playClick();
    const typed = this.ZW_AwardBox_editBoxNum.text.trim();
    if (typed.length < SHORTEST || typed.length > LONGEST) return showMessage('请输入正确的福利码');
    showWaiting('正在购买中...', 5);
    awardCodeController.reqAwardCode(typed, ({ code, data = {}, message }) => {
      if (code === 0) refreshPurse();
      hideWaiting();
      if (!this.isValid) return false;
      if (code !== 0) return showMessage(message || '购买系统异常，请稍后再试！');
      showAwards(data);
      this.ZW_AwardBox_editBoxNum.text = '';
    });
  }
}
