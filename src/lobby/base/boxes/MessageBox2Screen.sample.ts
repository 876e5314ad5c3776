import { sample } from '#gallery/sample';
import { MessageBoxLayer } from './messageBoxLayer';

export default sample('messageBox2', {
  show: ({ view }) => view(MessageBoxLayer).setContent('客官真的要走吗？'),
});

export const costly = sample('messageBox2', {
  show: ({ view }) =>
    view(MessageBoxLayer).setContent('强制离开会扣除金币，确定要退出？', null, null, { isCostly: true }),
});

/** The panel grows with what it says. */
export const long = sample('messageBox2', {
  show: ({ view }) =>
    view(MessageBoxLayer).setContent(
      '您的钻石不足，是否使用 30元 充值 【300钻石】？充值成功后将为您自动购买【新春宝盒X10】，未开启的宝盒在活动结束后折算成金币返还',
    ),
});
