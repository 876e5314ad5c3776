import { SceneName } from '#framework/config/sceneName';
import { Util } from '#framework/util';
import { isYsdk } from '#framework/util/builds';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { UserData } from '#session/userData';
import { logContentController } from '#startup/logs/logContentController';
import { showMessage } from '../boxes/openBoxes';
import { HallData } from '../data/hallData';
import { gameEntry } from '../entry/gameEntry';
import { lobbyPopUpController } from '../popups/lobbyPopUpController';
import { linkWatch } from './linkWatch';
import { hideWaiting, NO_NETWORK } from './notices';
import { recordWatch } from './recordWatch';

/** Logs the player out. What waits for an answer in the lobby's name must not speak up at the login. */
export function enterLoadingScene(left?: () => void): void {
  UserData.isLogin = UserData.firstLogin = false;
  HallData.clear();
  lobbyPopUpController.interruptPop();
  gameEntry.clearJoinRoomOverTimer();
  recordWatch.clearCompleteOverTimer();
  linkWatch.clearPayOverTimer();
  linkWatch.clearSrsOverTimer();
  sanFangFuManager.getInstance().delThirdSdkListener();
  const native = thirdSdkManager.getInstance();
  if (isYsdk() && native.isSupportFunction('logout')) native.thirdSdkInvoke('logout');
  Util.loadScene(SceneName.loading, () => {
    logContentController.showLogLayer();
    left?.();
  });
}

/** Without a link nothing but a new login helps, so every way out of the message leads there. */
export function offerLogin(text = NO_NETWORK): void {
  hideWaiting();
  showMessage(text, enterLoadingScene, enterLoadingScene);
}
