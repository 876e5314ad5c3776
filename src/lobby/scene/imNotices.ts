/*
 * Sorts the notices of the IM service into deliveries of bought goods, readiness of the link,
 * marquee lines and the prize match. A delivery is turned into a map of awards, and after a pause
 * the award box shows it and fresh player data is requested. Readiness stops the timer that waits
 * on a payment, checks for payments and starts the marquee.
 */
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';
import type { JsonRecord } from '#framework/util/jsonRecord';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { ImManager } from '#session/im/imModuleIndex';
import { HallData } from '../data/hallData';
import { lobbyPropController } from '../inventory/lobbyPropController';
import { type HorseData, runHorseController } from '../marquee/runHorseController';
import { playerGameDataController } from '../profile/playerGameDataController';
import { lobbyAwardController } from '../requests/lobbyAwardController';
import { lobbyRoomController } from '../rooms/controllers/lobbyRoomController';
import { type AwardMap, type ChargeItem, getAwardNameByChargeItem } from '../tools/chargeItems';
import { lobbyToolUtil } from '../tools/lobbyToolUtil';
import { linkWatch } from './linkWatch';
import { hideWaiting } from './notices';
import { onBigMatchIMMessage } from './prizeMatch';

/** A screen that sells something may still be closing. */
const SHOW_AFTER = 2000;

/** Hears what the IM service pushes, in the lobby and at the tables. */
export function listenToIm(owner: string): void {
  ImManager.getInstance('im').onHandleMsgNew(
    (notice, data) => {
      if (notice === 'respImChargeMessage') onDelivery(data);
      if (notice === 'respGetIMMsgList') onLinkReady();
      // Deliveries and the link's readiness are dealt with above this line, so they work during a
      // review too; marquee lines and the prize match do not.
      if (lobbyToolUtil.isInReview()) return;
      if (notice === 'RUNHORSE' && data.horseType && data.msg)
        runHorseController.addHorseData(data as HorseData);
      if (notice === 'skdajiangsai') onBigMatchIMMessage();
    },
    null,
    owner,
  );
}

export function startMarquee(): void {
  // The link can report readiness more than once, and this keeps the marquee from being requested
  // and started again.
  if (runHorseController.getHadInit()) return;
  const { respRunHourse } = lobbyAwardController.reqType;
  lobbyAwardController.onReqLobbyAward({ reqType: 'vip' }, respRunHourse);
  runHorseController.startShowHorse();
}

function onLinkReady(): void {
  linkWatch.clearPayOverTimer();
  sanFangFuManager.getInstance().checkImPay();
  if (!lobbyToolUtil.isInReview()) startMarquee();
}

/** What the player has paid for is there. */
function onDelivery({ attach, goods, private_order_no }: JsonRecord): void {
  // The screen that sold it shows it by itself.
  if (HallData.getLocalAwardBoxData()) return HallData.setLocalAwardBoxData(null);
  const extra = sanFangFuManager.getInstance().getProductShowAwardEx(private_order_no);
  // Each of the three lists may be missing and then adds nothing. Their values are joined into one
  // row, so goods, attachments and extras end up in the same award box.
  const items = [goods, attach, extra].flatMap<ChargeItem>(list => Object.values(list ?? {}));
  const awards: AwardMap = {};
  // The map is handed in and filled item by item, so its keys tell afterwards whether there is
  // anything to show.
  for (const item of items) getAwardNameByChargeItem(item, awards);
  // With nothing to name there is no empty box, and the rooms controller is not asked for new
  // figures either.
  if (!Object.keys(awards).length) return;
  lobbyRoomController.reqSR();
  lobbyRoomController.reqProp();
  setTimeout(() => showDelivery(awards), SHOW_AFTER);
}

function showDelivery(awards: AwardMap): void {
  // The player may have logged out during the two seconds of waiting, and the box must not open
  // over the login.
  if (getSceneName() === SceneName.loading) return;
  hideWaiting();
  pfbm.async().ui('awardBox').show().callFun('onUpdateData', awards).autoTop();
  lobbyPropController.reqNewProp();
  playerGameDataController.reqNewGameInfo();
}
