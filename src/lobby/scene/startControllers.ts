import { pfbm } from '#framework/ui/pfbm';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { ImManager } from '#session/im/imModuleIndex';
import { lobbyGameListController } from '../games/lobbyGameListController';
import { lobbyGameUpdateController } from '../games/lobbyGameUpdateController';
import { PropConfig } from '../inventory/index';
import {
  daySaleChargeController,
  mysteriousGiftController,
  newPlayerAwardController,
  StoreConfig,
} from '../later';
import { lobbyPopUpController } from '../popups/lobbyPopUpController';
import { lobbyHeadController, locationController, userInfoController } from '../profile/index';
import { lobbyAwardController } from '../requests/lobbyAwardController';
import { lobbyRoomController } from '../rooms/controllers/lobbyRoomController';
import { roomController } from '../rooms/controllers/roomController';
import { lobbyToolUtil } from '../tools/lobbyToolUtil';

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
