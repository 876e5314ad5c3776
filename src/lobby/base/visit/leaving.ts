import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { isYsdk } from '#framework/util/builds';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { UserData } from '#session/userData';
import { endVisit } from '#session/visit';
import { logContentController } from '#startup/logs/logContentController';
import { showMessage } from '../boxes/openBoxes';
import { hideWaiting, NO_NETWORK } from '../boxes/waits';
import { HallData } from '../data/hallData';
import { lobbyPopUpController } from '../popups/lobbyPopUpController';
import { lobbyAwardController } from '../requests/lobbyAwardController';

/** Milliseconds between two looks whether the way to the login is still on offer. */
const LOOK_AGAIN = 1000;

let offering: ReturnType<typeof setInterval> | undefined;
const endings: (() => void)[] = [];

/** What waits for an answer in the lobby's name must not speak up at the login: `end` is called at every logout. */
export const onLeaving = (end: () => void): void => void endings.push(end);

/** Logs the player out. */
export function enterLoadingScene(left?: () => void): void {
  clearInterval(offering);
  UserData.isLogin = UserData.firstLogin = false;
  HallData.clear();
  // What it keeps tells of this player's coupons, slots and gifts.
  lobbyAwardController.clearData();
  lobbyPopUpController.interruptPop();
  endVisit();
  for (const end of endings) end();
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
  const offer = () => showMessage(text, enterLoadingScene, enterLoadingScene);
  hideWaiting();
  offer();
  // Another message may take the box, or the box may go with its scene.
  clearInterval(offering);
  offering = setInterval(() => pfbm.isShow('messageBox1') || offer(), LOOK_AGAIN);
}
