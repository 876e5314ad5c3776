import { analyticsController } from '#framework/analytics/analyticsController';
import { THINKDATA_ANALYTICS_CONFIG } from '#framework/analytics/events';
import { RoomData } from '#session/rooms/index';

const { CLIENT_ACTIVATE, CLICK_HALL_CLICK, ROOM_CLICK, ROOM_LOAD_FAIL, GOODS_EXPOSURE } =
  THINKDATA_ANALYTICS_CONFIG;
const { GOODS_CLICKS, PAY_SCENE, GAME_UP_DOWN, CLICK_GAMEINSIDE_CLICK } = THINKDATA_ANALYTICS_CONFIG;

/** The named events of the tables. They send the last two. */
export const GAME_THINKDATA_ANALYTICS_CONFIG = {
  CLIENT_ACTIVATE,
  HALL_CLICK: CLICK_HALL_CLICK,
  ROOM_CLICK,
  ROOM_LOAD_FAIL,
  GOODS_EXPOSURE,
  GOODS_CLICKS,
  PAY_SCENE,
  GAME_UP_DOWN,
  CLICK_GAMEINSIDE_CLICK,
};

const CLICKS = {
  charge: '1：点击金币资源条加号',
  talk: '2：点击聊天ICON',
  continue: '3：点击继续游戏ICON',
  autoStartNext: '4：点击勾选自动开始下一局',
  autoStart: '5：点击自动开始按钮',
};

export type TableClick = keyof typeof CLICKS;

/** `gameId` is the table's own; until the server has named it, that of the lobby counts. */
export function trackTableClick(click: TableClick, gameId: number): void {
  analyticsController.trackThinkDataInfo(GAME_THINKDATA_ANALYTICS_CONFIG.CLICK_GAMEINSIDE_CLICK, {
    game_event_click: CLICKS[click],
    game_id: gameId || RoomData.getCurGameId(),
  });
}
