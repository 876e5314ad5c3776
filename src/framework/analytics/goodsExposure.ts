import { SCENE_STATUS } from './marks';

const sceneNames: Record<number, string> = {
  0: '登陆大厅弹出',
  1: '结算弹出',
  2: '大厅icon',
  3: '房间界面弹出',
  4: '游戏内弹出',
  5: '游戏内返回大厅弹出',
  6: '快速开始',
};

export const getGoodsSceneCNName = (scene: number): string => sceneNames[scene] ?? '位置场景';

const sceneOfStatus: Record<number, number> = {
  [SCENE_STATUS.LOGIN_HALL]: 2,
  [SCENE_STATUS.SHOW_RESULT_UI]: 1,
  [SCENE_STATUS.ROOM_LIST]: 3,
  [SCENE_STATUS.PLAY_GAME]: 4,
  [SCENE_STATUS.GAME_BACK_HALL]: 5,
};

/** The scene in which goods are shown: as the caller marked it, or else by where the player is. */
export function exposureScene(marked: number, status: number): number {
  if (marked === 0) return status === SCENE_STATUS.GAME_BACK_HALL ? 5 : 0;
  return marked === -1 ? (sceneOfStatus[status] ?? -1) : marked;
}
