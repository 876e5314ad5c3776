/*
 * Maps a screen's name to a function that fills the screen, given its node. Most entries call one
 * method of the view with made-up content; the others first fill the shared models with rooms or
 * records, and some then call the view as well. The models are filled first, so the view's methods
 * find them ready.
 */
import type { Node } from '#engine';
import { GameInfoList } from '#lobby/data/gameInfoList';
import { HallData } from '#lobby/data/hallData';
import { lobbyGameListController } from '#lobby/games/lobbyGameListController';
import { GRID_PLACES } from '#lobby/games/more/openMoreGameList';
import { fillRecords } from './records';
import { fillRooms } from './rooms';

/** Calls a method of a screen's own view. */
const call =
  (method: string, ...args: unknown[]) =>
  (screen: Node) => {
    // The view is taken to be the node's last component. The cast hides the method's name from the
    // type checker, so a misspelt one fails only when the screen is filled.
    const view = screen.components.at(-1) as unknown as Record<string, (...args: unknown[]) => void>;
    view[method](...args);
  };

/**
 * Against the max of 5, the counts used below show a full task (5), one under way (2) and one not
 * begun (0).
 */
const task = (cnt: number) => ({ cnt, max: 5, award: 2000, lvl: 1, awardlvl: 0 });

/** What the gallery fills a screen with, by its name, where the screen alone says too little. */
export const samples: Record<string, (screen: Node) => unknown> = {
  awardBox: call('onUpdateData', { gold: 8000, zuanshi: 20, 120265: 2 }),
  boxRoomLayer: fillRecords,
  clauseLayer: call('setData', 1),
  gameMoreLayer(screen) {
    fillRooms();
    // `call` only makes a function, which is why it is applied to the screen at once.
    call('setMoreGameList', 2, HallData.getGameListConfig().slice(2))(screen);
  },
  guideGame42205: call('onGetInfo', { alive: 1, play: task(5), win: task(2), ctcnt: task(0) }),
  messageBox1: call('setContent', '您太富有了，去高级房间和更厉害的玩家一起游戏吧！'),
  messageBox2: call('setContent', '客官真的要走吗？'),
  messageBox3: call('setContent', '您的金币不足，进入该房间需要6万金币。'),
  messageBoxSpecial: call('setContent', '您可以重置比赛积分，重置后将回到10000积分！', {
    ...{ leftType: 2, leftTxt: '继续游戏', rightType: 1, rightTxt: '马上重置' },
    ...{ checkBox: 'SAMPLE', checkBoxTxt: '我不需要重置比赛积分，不再提示' },
  }),
  messageBoxTip: call('setContent', '当前网络不可用，请检查是否连接了可用的WIFI或移动网络', null, null, {
    btnOkText: '重新连接',
    btnCloseText: '取消',
  }),
  messageBoxUpgrade: call('setContent', '账号升级成功，请牢记您的新账号和密码。', 'hu100268', 'Lotus8842'),
  messageSimpleBox: call('setContent', '游戏开始下载，请稍后...'),
  messageSimpleBox2: call('setContent', '房间号不存在'),
  moreGameList(screen) {
    fillRooms();
    // Replaces the shorter list of games from fillRooms with all that GameInfoList knows. The view
    // then gets those after the first GRID_PLACES, and none if there are no more than that.
    lobbyGameListController.initLobbyGameList(Object.keys(GameInfoList));
    call('setItems', HallData.getGameListConfig().slice(GRID_PLACES))(screen);
  },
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
