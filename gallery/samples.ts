import type { Node } from '#engine';
import { fillRecords } from './records';
import { fillRooms } from './rooms';

/** Calls a method of a screen's own view. */
const call =
  (method: string, ...args: unknown[]) =>
  (screen: Node) => {
    const view = screen.components.at(-1) as unknown as Record<string, (...args: unknown[]) => void>;
    view[method](...args);
  };

/** What the gallery fills a screen with, by its name, where the screen alone says too little. */
export const samples: Record<string, (screen: Node) => unknown> = {
  boxRoomLayer: fillRecords,
  clauseLayer: call('setData', 1),
  messageBoxTip: call('setContent', '当前网络不可用，请检查是否连接了可用的WIFI或移动网络', null, null, {
    btnOkText: '重新连接',
    btnCloseText: '取消',
  }),
  recordLayerBR: fillRecords,
  recordLayerUC: fillRecords,
  roomList(screen) {
    fillRooms();
    call('onEnable')(screen);
    call('setRoomItemInfo', 0)(screen);
  },
  tipsMessageBox: call(
    'setContent',
    '尊敬的用户，您需要详细阅读并同意<color=#F48815>《隐私权政策》</color>和<color=#F48815>《用户协议》</color>，才可进入游戏哦，拒绝后将无法进入游戏。',
  ),
  webHtmlLayer: call('setData', '隐私条款', '/agreements/privacy.html'),
};
