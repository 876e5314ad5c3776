import { pfbm } from '#framework/ui/pfbm';
import { lobbyGameListController } from '#lobby/base/gameList/lobbyGameListController';
import { lobbyHeadController, locationController, userInfoController } from '#lobby/base/identity/index';
import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { PropConfig } from '#lobby/base/props/index';
import { StoreConfig } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { newPlayerAwardController } from '#lobby/features/activities/index';
import { lobbyGameUpdateController } from '#lobby/features/games/index';
import { mailController } from '#lobby/features/profile/index';
import { lobbyRoomController, roomController } from '#lobby/features/rooms/index';
import { daySaleChargeController, mysteriousGiftController } from '#lobby/features/shop/index';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { ImManager } from '#session/im/imModuleIndex';

/** A new lobby begins with clean controllers. Whoever has listened to them before this is deaf now. */
export function startControllers(): void {
  PropConfig.init();
  StoreConfig.init();
  lobbyPopUpController.awaitLists();
  for (const controller of [lobbyRoomController, roomController]) {
    controller.clearHandleMsg();
    controller.init();
  }
  lobbyAwardController.init();
  mailController.init();
  lobbyGameListController.init();
  lobbyGameUpdateController.init();
  newPlayerAwardController.init();
  lobbyHeadController.init();
  daySaleChargeController.init();
  locationController.init();
  userInfoController.init();
  mysteriousGiftController.init();
  pfbm.clearPopPfbMap();
  lobbyToolUtil.init();
  sanFangFuManager.getInstance().init();
  ImManager.getInstance('im').init();
}
