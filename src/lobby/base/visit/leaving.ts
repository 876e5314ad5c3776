import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { isYsdk } from '#framework/util/builds';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { ImManager } from '#session/im/imModuleIndex';
import { LoginManager } from '#session/login/index';
import { endVisit, visitTimer } from '#session/visit';
import { logContentController } from '#startup/logs/logContentController';
import { showMessage } from '../boxes/openBoxes';
import { hideWaiting, NO_NETWORK } from '../boxes/waits';

/** Milliseconds between two looks whether the way to the login is still on offer. */
const LOOK_AGAIN = 1000;

const offering = visitTimer();

/** Logs the player out. */
export function enterLoadingScene(left?: () => void): void {
  endVisit();
  // Else he would stay logged in at the login screen, and be told there of his own login elsewhere.
  ImManager.getInstance('im').closeIm();
  LoginManager.getInstance().connectClose();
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
  offering.every(LOOK_AGAIN, () => {
    if (getSceneName() === SceneName.loading) offering.stop();
    else if (!pfbm.isShow('messageBox1')) offer();
  });
}
