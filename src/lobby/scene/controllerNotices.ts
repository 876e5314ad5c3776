/*
 * Connects the lobby scene to the controllers that serve it. Each listener filters events by name
 * and turns them into a call on the scene, a message box or a change in HallData. The first four
 * are registered under the scene's class name as owner. What concerns only the lobby is dropped
 * while the player is elsewhere.
 */
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';
import { LoginManager } from '#session/login/index';
import { askPlayer, showMessage } from '../boxes/openBoxes';
import { HallData } from '../data/hallData';
import { gameEntry } from '../entry/gameEntry';
import { lobbyPropController } from '../inventory/index';
import { shakeActController } from '../later';
import { lobbyPopUpController } from '../popups/lobbyPopUpController';
import { lobbyAwardController } from '../requests/lobbyAwardController';
import { lobbyRoomController } from '../rooms/controllers/lobbyRoomController';
import { enterLoadingScene } from './leaving';
import type { LobbyScene } from './lobbyScene';

/** Follows what the lobby's controllers have to tell. */
export function listenToControllers(lobby: LobbyScene): void {
  const owner = lobby.className;

  lobbyPropController.onHandleMsgNew(
    (event, reply) => {
      if (!lobby.checkIsInLobby()) return;
      if (event === 'DressPropInfo') lobby.updateDressInfoUI();
      if (event === 'UserPropInfoMsg') showMessage(`道具使用失败(${reply.flag})`);
    },
    null,
    owner,
  );

  lobbyAwardController.onHandleMsgNew(
    (event, reply) => {
      if (!lobby.checkIsInLobby()) return;
      if (event === 'finishLoginConfig') lobby.onFinishLoginConfig();
      // Any status other than 0 or a missing one means that the account is on its way out.
      if (event === 'respLogoutStatus' && reply.status) warnOfLogout();
      if (event === 'respSkXNLayer' && reply.flag === 0) lobbyPopUpController.addPopLayer('chatXNLayer');
    },
    null,
    owner,
  );

  shakeActController.onHandleMsgNew(
    (event, offer) => {
      if (event !== 'getActInfo' || !lobby.checkIsInLobby()) return;
      // Needs both an offer not yet bought and a turn left: isBuy 0 with 0 free and 1 from tasks
      // gives true, isBuy 1 gives false whatever is left. It is stored first, and the red point
      // then shows the same value.
      HallData.isCanBuyShake = offer.isBuy === 0 && offer.freeLeft + offer.taskLeft > 0;
      lobby.emit('hallTopPanel', 'showShakeRedPoint', HallData.isCanBuyShake);
    },
    null,
    owner,
  );

  // Passed on without asking whether the player is in the lobby, so gameEntry hears every event of
  // the rooms.
  lobbyRoomController.onHandleMsgNew((event, ...data) => gameEntry.onListens(event, ...data), null, owner);

  LoginManager.onNew('OTHER_LOGIN', () => {
    // The message is for the hall scene alone; in any other scene this listener stays silent.
    if (getSceneName() === SceneName.hall)
      showMessage('您的账号在其它设备登录，您被迫下线，快去查查账号是否安全！');
  });
}

/** The player has asked for the end of his account. He may still think better of it. */
function warnOfLogout(): void {
  // Confirming opens the ZhuXiao dialog, where the text promises the request can be withdrawn. The
  // last argument is the other way out, which logs the player out.
  askPlayer(
    '该账号正在申请注销，15天冻结期满将注销此账号！点击“确认”将撤回注销申请。',
    () => void pfbm.async().ui('ZhuXiao').show().playAnimation().autoTop(),
    enterLoadingScene,
  );
}
