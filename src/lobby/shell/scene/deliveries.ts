import * as read from '#framework/format/read';
import { pfbm } from '#framework/ui/pfbm';
import { endOrder, noteDelivery, recountTasks, refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { type AwardMap, getAwardNameByChargeItem } from '#lobby/base/tools/chargeItems';
import { askVip } from '#lobby/features/shop/index';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { inThisVisit, visitState } from '#session/visit';

/** A screen that sells something may still be closing. */
const SHOW_AFTER = 2000;
/** Between two looks whether the reward popup is free. */
const LOOK_AGAIN = 500;

const readItem = read.partial({
  type: read.number,
  propid: read.number,
  couponid: read.number,
  value: read.number,
});
/** They come as a list, or under any keys. */
const readItems = (items: unknown) => Object.values(read.table(read.later)(items)).map(readItem);
const readDelivery = read.record({ goods: readItems, attach: readItems, private_order_no: read.text });
type Delivery = read.Read<typeof readDelivery>;

/** The first of those that are due is being shown, or waits for the popup. */
const deliveries = visitState(() => ({ due: [] as AwardMap[] }));

/** What the player has paid for is there. */
export function onDelivery(notice: unknown): void {
  const delivery = readDelivery(notice);
  noteDelivery(delivery.private_order_no, () => {
    // What he has paid may have raised his level.
    askVip('getInfo');
    recountTasks();
    refreshPurse(() => arrive(delivery));
  });
}

function arrive(delivery: Delivery): void {
  const order = endOrder(delivery.private_order_no);
  // Nobody is left to note what an earlier visit has bought, but the lobby's record counts it.
  if (order && !order.arrived) lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);
  const isShown = order?.arrived?.() === true;
  if (!isShown) setTimeout(inThisVisit(announce), SHOW_AFTER, delivery);
}

function announce({ attach, goods, private_order_no }: Delivery): void {
  const awards: AwardMap = {};
  const further = readItems(sanFangFuManager.getInstance().getProductShowAwardEx(private_order_no));
  for (const item of [...goods, ...attach, ...further]) getAwardNameByChargeItem(item, awards);
  if (Object.keys(awards).length && deliveries.due.push(awards) === 1) showNext();
}

function showNext(): void {
  const { due } = deliveries;
  if (!due.length) return;
  const isFree = !pfbm.isShow('awardBox');
  if (isFree) pfbm.async().ui('awardBox').show().callFun('onUpdateData', due[0]).autoTop();
  const goOn = inThisVisit(() => {
    if (isFree) due.shift();
    showNext();
  });
  setTimeout(goOn, LOOK_AGAIN);
}
