import { component } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { baseUI } from '#framework/views/baseUI';
import { reportEvent } from '#lobby/base/tools/reportEvent';

@component('aiHeadRule')
export class aiHeadRule extends baseUI {
  override onBtnClose(): void {
    reportEvent(TK_ID.ZW_TK_EVENT_AIHEAD_BTN_CLOSE_RULE, '点击关闭玩法规则');
    super.onBtnClose();
  }
}
