import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import * as read from '#framework/format/read';
import { pfbm } from '#framework/ui/pfbm';
import { askPlayer, showMessage } from '#lobby/base/boxes/openBoxes';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyPropController } from '#lobby/base/props/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { readFlagged } from '#lobby/base/requests/payload';
import { Script } from '#lobby/base/requests/scripts';
import { enterLoadingScene, offerLogin } from '#lobby/base/visit/leaving';
import { shakeActController } from '#lobby/features/activities/index';
import { gameEntry, lobbyRoomController } from '#lobby/features/rooms/index';
import { LoginManager } from '#session/login/index';
import { LOGIN_ELSEWHERE } from '#session/login/refusals';
import { onNewDay } from '#session/newDay';
import { linkWatch } from './linkWatch';
import type { LobbyScene } from './lobbyScene';

const readLogout = read.record({ status: read.boolean });

/** Follows what the lobby's controllers have to tell. */
export function listenToControllers(lobby: LobbyScene): void {
  lobbyPropController.follow(lobby, {
    DressPropInfo: () => lobby.updateDressInfoUI(),
    UserPropInfoMsg: ({ flag }) => showMessage(`道具使用失败(${flag})`),
  });

  lobbyAwardController.follow(lobby, {
    finishLoginConfig: () => lobby.onFinishLoginConfig(),
    respLogoutStatus(reply) {
      if (readLogout(reply).status) warnOfLogout();
    },
    respSkXNLayer(reply) {
      if (readFlagged(reply).flag === 0) lobbyPopUpController.addPopLayer('chatXNLayer');
    },
  });

  shakeActController.follow(lobby, {
    getActInfo(offer) {
      const isOpen = offer.isBuy === 0 && offer.freeLeft + offer.taskLeft > 0;
      lobby.emit('hallTopPanel', 'showShakeRedPoint', isOpen);
      if (offer.isBuy === 1) lobby.emit('hallTopPanel', 'showShakeCountDown', false);
    },
  });

  // These go on at the tables, when the lobby itself is gone.
  const { className } = lobby;
  lobbyRoomController.follow({ className }, gameEntry.hears());
  onNewDay({ className, isValid: true }, () => {
    lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);
    // What is worn for some days ends with a day.
    lobbyPropController.reqNewProp();
  });

  LoginManager.onNew('OTHER_LOGIN', () => {
    linkWatch.clearSrsOverTimer();
    // Only the lobby has something to look at without a link.
    if (getSceneName() !== SceneName.hall) return offerLogin(LOGIN_ELSEWHERE);
    hideWaiting();
    showMessage(LOGIN_ELSEWHERE);
  });
}

/** The player has asked for the end of his account. He may still think better of it. */
function warnOfLogout(): void {
  askPlayer(
    '该账号正在申请注销，15天冻结期满将注销此账号！点击“确认”将撤回注销申请。',
    () => void pfbm.async().ui('ZhuXiao').show().playAnimation().autoTop(),
    enterLoadingScene,
  );
}
