/*
 * Shows the message box with a caption for each button; the cancel caption alone brings the cancel
 * button.
 */
import { sample } from '#gallery/sample';
import { MessageBoxTip } from './messageBoxTip';

export default sample('messageBoxTip', {
  show: ({ view }) =>
    view(MessageBoxTip).setContent('当前网络不可用，请检查是否连接了可用的WIFI或移动网络', null, null, {
      btnOkText: '重新连接',
      btnCloseText: '取消',
    }),
});
