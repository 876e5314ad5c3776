import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { outsideName } from '#framework/ui/names';
import { pfbm } from '#framework/ui/pfbm';
import { Util } from '#framework/util';
import { isYsdk } from '#framework/util/builds';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { ImManager } from '#session/im/imModuleIndex';
import { atEachLogin } from '#session/login/atEachLogin';
import { LoginManager } from '#session/login/index';
import { endVisit } from '#session/visit';
import { logContentController } from '#startup/logs/logContentController';
import { forgetRewardedVideo } from '../boxes/rewardedVideo';
import { hideWaiting, NO_NETWORK } from '../boxes/waits';

/** The offer has a box of its own, which no other message takes. */
const OFFER = 'offerLogin';
export const LOGIN_OFFER = outsideName(`messageBox1${OFFER}`);

/** Logs the player out. */
export function enterLoadingScene(left?: () => void): void {
  endVisit();
  // Else he would stay logged in at the login screen, and be told there of his own login elsewhere.
  ImManager.getInstance('im').closeIm();
  LoginManager.getInstance().connectClose();
  sanFangFuManager.getInstance().delThirdSdkListener();
  forgetRewardedVideo();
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
  pfbm
    .async()
    .ui('messageBox1', OFFER)
    .show(box => {
      // He may have gone there by himself.
      box.active = getSceneName() !== SceneName.loading;
    })
    .callFun(['messageBoxLayer'], 'setContent', text, enterLoadingScene, enterLoadingScene)
    .playAnimation()
    .autoTop();
}

// With a link again, nothing tells him otherwise.
atEachLogin.add(() => {
  if (pfbm.isShow(LOGIN_OFFER)) pfbm.async().ui('messageBox1', OFFER).hide();
});
