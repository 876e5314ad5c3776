import { deployment } from '#framework/config/deployment';
import { pfbm } from '#framework/ui/pfbm';
import { isPlatFormGW, isSkAppStore } from '#framework/util/builds';
import { saveLocalDataByNumid } from '#framework/util/playerRecords';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import type { LobbyView } from '#lobby/base/visit/lobbyView';
import { askOnEachLink } from '#session/links/askOnEachLink';
import { LoginType } from '#session/login/index';
import { IS_REAL_NAME } from '#session/realName/realNameModule';
import { RealNameManager } from '#session/realName/realNameModuleIndex';
import { UserData } from '#session/userData';
import { upgradeRecord } from '#startup/account/upgradeRecord';

/** Flags of players who still have to register. */
const UNREGISTERED = [2, 3];
/** Players who have come from an older package have a week, in ms. */
const GRACE = 604_800_000;
const POPUPS_AFTER = 1.2;

/** Above all other screens of the lobby. */
const HEIGHT = 999;

/** Players must be registered under their real names. Only then do the popups begin. */
export function respUIInfo(lobby: LobbyView): void {
  askOnEachLink<[flag: number]>({
    ask: heard => RealNameManager.getInstance().isRealName(heard),
    answer(flag) {
      if (UNREGISTERED.includes(flag) && isGateNeeded()) {
        // Only a registration closes the form. Until then each start shows the login buttons, for others to get in.
        saveLocalDataByNumid(UserData.numid, IS_REAL_NAME, false);
        pfbm.async().ui('realName').show().playAnimation().top(HEIGHT);
        return;
      }
      pfbm.async().ui('forbidLayer').hide();
      lobby.scheduleOnce(() => lobbyPopUpController.startPopUp(), POPUPS_AFTER);
    },
    isOver: () => !lobby.isValid,
  });
}

function isGateNeeded(): boolean {
  const checksItself = !isPlatFormGW() && UserData.lastLoginType === LoginType.vkr;
  const isInStoreReview = lobbyToolUtil.isInReview() && isSkAppStore();
  const { addTime = 0 } = upgradeRecord.read(UserData.numid) ?? {};
  // Where nobody could register, nobody would get past it.
  return !!deployment.realName && !checksItself && !isInStoreReview && Date.now() - addTime >= GRACE;
}
