import { localStore } from '#engine';
import { getPreSceneName, getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { formatDateString } from '#framework/format/dateTexts';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import type { LobbyView } from '#lobby/base/visit/lobbyView';
import { SHAKE_BOUGHT } from '#lobby/features/activities/index';
import { toolController } from '#net/roomTree/toolController';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { RealNameManager } from '#session/realName/realNameModuleIndex';
import { UserData } from '#session/userData';

/** Days on which the shaking game has offered itself: after a purchase, and after the way back from a game. */
const SHAKE_DAYS = [SHAKE_BOUGHT, 'LobbyShakeActBackGame'] as const;

const shakeDay = (kind: 0 | 1): string => SHAKE_DAYS[kind] + UserData.userId;

/** Whether the shaking game may offer itself today: 0 on its own, 1 after a game. */
export const isPopupShake = (kind: 0 | 1): boolean =>
  (localStore.getItem(shakeDay(kind)) ?? '') !== formatDateString();

/** The lobby starts anew after every game; this is what a return has besides. */
export function dealGameSceneBackToLobby(lobby: LobbyView): void {
  if (getPreSceneName() === SceneName.loading) return tellNative('talkingdata_onLogin');
  RealNameManager.getInstance().throwRealNameLeave();
  reqTreeListData(lobby);
  if (isPopupShake(1)) localStore.setItem(shakeDay(1), formatDateString());
  if (getSceneName() === SceneName.hall) lobby.emit('HallTouchRotation', 'backToHall', 3);
  lobbyToolUtil.saveGameSceneToLobbyData();
}

/** The rooms may have changed meanwhile. */
function reqTreeListData(lobby: LobbyView): void {
  toolController.getTreeList(tree => {
    if (tree) HallData.setTreeList(tree);
    if (lobby.isValid) tellRooms(lobby);
  });
}

export function tellRooms(lobby: LobbyView): void {
  lobby.emit('hallGameInfoLayer', 'updateRoomConfig');
  lobby.emit('HallBottom', 'updateQuickStartTxt');
}

/** For the statistics of the phone apps. */
export function tellNative(name: string): void {
  const native = thirdSdkManager.getInstance();
  if (native.isSupportFunction(name)) native.thirdSdkInvoke(name, [UserData.numId]);
}
