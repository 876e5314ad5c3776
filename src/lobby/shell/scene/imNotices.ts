import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import * as read from '#framework/format/read';
import { pfbm } from '#framework/ui/pfbm';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playerGameDataController } from '#lobby/base/identity/playerGameDataController';
import { type HorseData, runHorseController } from '#lobby/base/marquee/runHorseController';
import { lobbyPropController } from '#lobby/base/props/lobbyPropController';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { type AwardMap, getAwardNameByChargeItem } from '#lobby/base/tools/chargeItems';
import { lobbyToolUtil } from '#lobby/base/tools/lobbyToolUtil';
import { lobbyRoomController } from '#lobby/features/rooms/index';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { ImManager } from '#session/im/imModuleIndex';
import { linkWatch } from './linkWatch';
import { onBigMatchIMMessage } from './prizeMatch';

/** A screen that sells something may still be closing. */
const SHOW_AFTER = 2000;

const readItem = read.partial({
  type: read.number,
  propid: read.number,
  couponid: read.number,
  value: read.number,
});
/** They come as a list, or under any keys. */
const readItems = (items: unknown) => Object.values(read.table(read.later)(items)).map(readItem);
const readDelivery = read.record({ goods: readItems, attach: readItems, private_order_no: read.text });

const readNews = read.record({
  horseType: read.text,
  msg: read.text,
  vip: read.optional(read.number),
  gameid: read.optional(read.number),
});

/** Hears what the IM service pushes, in the lobby and at the tables. */
export function listenToIm(owner: string): void {
  ImManager.getInstance('im').onHandleMsgNew(
    (notice, data: unknown) => {
      if (notice === 'respImChargeMessage') onDelivery(readDelivery(data));
      if (notice === 'respGetIMMsgList') onLinkReady();
      if (lobbyToolUtil.isInReview()) return;
      if (notice === 'RUNHORSE') onNews(readNews(data));
      if (notice === 'skdajiangsai') onBigMatchIMMessage();
    },
    null,
    owner,
  );
}

/** The marquee drops the kinds that it doesn't know. */
function onNews(news: read.Read<typeof readNews>): void {
  if (news.horseType && news.msg) runHorseController.addHorseData(news as HorseData);
}

export function startMarquee(): void {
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
function onDelivery({ attach, goods, private_order_no }: read.Read<typeof readDelivery>): void {
  // The screen that sold it shows it by itself.
  if (HallData.getLocalAwardBoxData()) return HallData.setLocalAwardBoxData(null);
  const extra = sanFangFuManager.getInstance().getProductShowAwardEx(private_order_no);
  const items = [...goods, ...attach, ...readItems(extra)];
  const awards: AwardMap = {};
  for (const item of items) getAwardNameByChargeItem(item, awards);
  if (!Object.keys(awards).length) return;
  lobbyRoomController.reqSR();
  lobbyRoomController.reqProp();
  setTimeout(() => showDelivery(awards), SHOW_AFTER);
}

function showDelivery(awards: AwardMap): void {
  if (getSceneName() === SceneName.loading) return;
  hideWaiting();
  pfbm.async().ui('awardBox').show().callFun('onUpdateData', awards).autoTop();
  lobbyPropController.reqNewProp();
  playerGameDataController.reqNewGameInfo();
}
