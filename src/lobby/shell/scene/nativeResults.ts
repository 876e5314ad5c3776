import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { isAndroidMode, isYsdk } from '#framework/util/builds';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { enterLoadingScene } from '#lobby/base/visit/leaving';
import { thirdSdkManager } from '#platform/sdk/thirdSdkManager';
import { UserData } from '#session/userData';

/** The store stops a player who isn't registered under his real name, or has played for too long. */
const ANTI_ADDICTION = [240, 999900014];
/** The message is a session of the Apple login. */
const APPLE_SESSION = 7061206;

const REGISTER_FIRST =
  '根据国家防沉迷通知的相关要求和腾讯最新强化的防沉迷策略，所有用户必须使用真实有效身份信息进行实名认证，建议您完成实名认证再登录进行游戏。';

/** Stays registered for the rest of the run, under its own name. */
function thirdSdkCallBackHall(code: number, message: string): void {
  if (code === APPLE_SESSION) UserData.appleSession = message;
  if (!ANTI_ADDICTION.includes(code)) return;
  const explain = () => showMessage(REGISTER_FIRST);
  // A box would go with the lobby.
  if (getSceneName() === SceneName.hall) enterLoadingScene(explain);
  else explain();
}

/** Tells the store, once a run, that the player is in the game. */
export function announceFirstLobby(): void {
  if (!HallData.isFirstHall()) return;
  if (!isAndroidMode()) tellStore('enterGame');
  if (isYsdk()) tellStore('YSDK_AntiAddictGameStart');
  HallData.setFirstHall();
}

function tellStore(name: string): void {
  const native = thirdSdkManager.getInstance();
  native.addThirdSdkListener(thirdSdkCallBackHall);
  if (native.isSupportFunction(name)) native.thirdSdkInvoke(name);
}

/** The answer is needed for the end of an account that logs in by Apple. */
export function askForAppleSession(): void {
  const native = thirdSdkManager.getInstance();
  native.addThirdSdkListener(thirdSdkCallBackHall);
  native.thirdSdkInvoke('apple_revoke_session');
}
