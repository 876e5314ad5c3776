import { GameConfig } from '#framework/config/gameConfig';
import type { UIName } from '#framework/ui/names';
import { isTPMJ, isXiaoMi } from '#framework/util/builds';
import { HallData } from '#lobby/base/data/hallData';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import type { LobbyView } from '#lobby/base/visit/lobbyView';
import {
  activityController,
  COMEBACK_SCRIPT,
  dailySignInController,
  HOUR_SCRIPT,
  newPlayerAwardController,
  shakeActController,
  upgradeGiftController,
} from '#lobby/features/activities/index';
import { auditionRankController } from '#lobby/features/contests/index';
import { passRuns, rivEvivEdavController } from '#lobby/features/season/index';
import { RoomData } from '#session/rooms/roomData';
import { visitTimer } from '#session/visit';
import { isPopupShake, tellNative } from './returning';

/** The record's time of the last visit is still needed to judge the popups. */
const STAMP_AFTER = 5000;
const stamping = visitTimer();

/** The lobby knows the player and its rooms: each feature now asks for its own data, and for its popup. */
export function onFinishTreeConfig(lobby: LobbyView): void {
  const popUp = (name: UIName, force?: boolean) =>
    lobby.isValid && lobbyPopUpController.addPopLayer(name, force);
  const record = HallData.getLobbyUserAwardInfo();

  lobbyPopUpController.init();
  if (RoomData.getAuditionFlag() === 1) auditionRankController.getAllInfo();
  upgradeGiftController.reqUpgradeAward(code => {
    if (code === 0) popUp('upgradeGift', true);
  });
  if (record.isHaveLoginAward === 0 && (record.nBAward ?? 0) > 0) popUp('loginLuckAward', true);
  if (!(isXiaoMi() && isTPMJ()))
    rivEvivEdavController.getReddot((code, pass) => {
      if (code === 0 && passRuns(pass)) popUp('rivEvivEdavAD');
    });
  dailySignInController.getActivePageInfo(code => {
    if (code === 0) popUp('dailySignIn');
  });
  newPlayerAwardController.getFirstAwardInfo(reply => {
    if (lobby.isValid) lobby.emit('hallLeftPanel', 'getFirstAwardInfo', reply);
  });
  shakeActController.getActInfo(reply => {
    if (reply?.code === 0 && isPopupShake(0)) popUp('shakeLayer');
  });
  lobbyAwardController.onReqPlayAwardGiftPower(GameConfig.lobbyid, offer => {
    if (offer.flag === 0) popUp('playAwardLayer');
  });
  activityController.getAnnounceList();

  // Each of these answers is for the feature that listens for it.
  for (const type of [COMEBACK_SCRIPT, HOUR_SCRIPT, Script.mysteryGift])
    lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, type);
  lobbyAwardController.onReqLobbyAward({ reqXNLayer: 1 }, lobbyAwardController.reqType.reqXNLayer);

  popUp('gameZDSKLayer');
  if (HallData.getUserIsRoleFace()) popUp('roleFaceLayer');
  lobbyToolUtil.updateResetLocalData();
  if (record.nFirstLogin === 0) tellNative('talkingdata_onRegister');
  stamping.after(STAMP_AFTER, () => HallData.setUserLastLoginTime(Math.floor(Date.now() / 1000)));
  lobby.emit('HallTouchRotation', 'finishLoginConfig');
}
