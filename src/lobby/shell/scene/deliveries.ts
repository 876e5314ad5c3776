import { engineEvents, isPageHidden } from '#engine';
import { pfbm } from '#framework/ui/pfbm';
import { showMessage, showToast } from '#lobby/base/boxes/openBoxes';
import {
  type Delivery,
  endDelivery,
  noteArrival,
  noteDelivery,
  orderOf,
  readDelivery,
  readItems,
  refreshPurse,
  tellArrival,
  unlessClaimed,
} from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { Script } from '#lobby/base/requests/scripts';
import { type AwardMap, getAwardNameByChargeItem } from '#lobby/base/tools/chargeItems';
import { lobbyGameH5Controller } from '#lobby/features/games/index';
import { askVip } from '#lobby/features/shop/index';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { closeClaim } from '#session/openClaims';
import { inThisVisit, visitState } from '#session/visit';

/** A screen that sells something may still be closing. */
const SHOW_AFTER = 2000;
/** Between two looks whether the reward popup is free. */
const LOOK_AGAIN = 500;

/** The first of those that are due is being shown, or waits for the popup. */
const deliveries = visitState(() => ({ due: [] as [AwardMap, Delivery][] }));

/** What the player has paid for is there, or a gift whose claim got no answer. */
export function onDelivery(notice: unknown): void {
  const delivery = readDelivery(notice);
  if (delivery.endsClaim) return closeClaim(delivery.private_order_no);
  noteDelivery(delivery, () => {
    // Nobody waits for the store any more, and some sellers buy on at once.
    orderOf(delivery)?.leave?.();
    // What he has paid may have raised his level.
    askVip('getInfo');
    refreshPurse(() => {
      const order = orderOf(delivery);
      // The store's own word can come before he is back, and may be wrong.
      if (order && !delivery.refund) noteArrival(order);
      // He may pay in another app, and the phone may end a page that he doesn't see.
      const seen = inThisVisit(() => arrive(delivery));
      if (isPageHidden()) engineEvents.once('show', seen);
      else seen();
    });
  });
}

function arrive(delivery: Delivery): void {
  const order = orderOf(delivery);
  if (delivery.refund) return refund(delivery);
  // It counts all that he has bought, and his relief grows with his VIP level.
  lobbyAwardController.onReqLobbyAward({ cmdid: 1 }, Script.lobbyRecord);
  const shown = order?.arrived?.();
  tellArrival();
  if (shown instanceof Promise) shown.then(inThisVisit(() => endDelivery(delivery)));
  else if (shown === true) endDelivery(delivery);
  // No screen has sold what is left of the last visit, and he could buy the same again before he sees it. Where there
  // are no goods he can't: until he is told, whatever he taps belongs to the old claim.
  else setTimeout(inThisVisit(announce), order?.arrived || !delivery.goods.length ? SHOW_AFTER : 0, delivery);
}

/** Unless the store has told him already. */
function refund(delivery: Delivery): void {
  const isTold = orderOf(delivery)?.isOver;
  endDelivery(delivery);
  if (!isTold) showMessage(`${delivery.refund}，您支付的款项将原路退回`);
}

function announce(delivery: Delivery): void {
  const { attach, goods, private_order_no } = delivery;
  const awards: AwardMap = {};
  const further = readItems(sanFangFuManager.getInstance().getProductShowAwardEx(private_order_no));
  for (const item of [...goods, ...attach, ...further]) {
    getAwardNameByChargeItem(item, awards);
    if (item.face) awards[item.face.nameLabel] = item.face;
  }
  if (!Object.keys(awards).length) {
    const order = orderOf(delivery);
    unlessClaimed(delivery, () => {
      // Who sold them would have shown what they bring.
      if (!order?.arrived) showToast(order ? '您购买的商品已到账~' : '您上次的操作已成功，无需重复~');
      endDelivery(delivery);
    });
  } else if (deliveries.due.push([awards, delivery]) === 1) showNext();
}

function showNext(): void {
  const { due } = deliveries;
  if (!due.length) return;
  const [awards, delivery] = due[0];
  // A wait that is not for these goods can lead to a table, and the popup would go with the lobby.
  const isLeaving = pfbm.isShow('waitingLayer') && !orderOf(delivery)?.arrived;
  const isFree = !isLeaving && !pfbm.isShow('awardBox') && !lobbyGameH5Controller.isAnyShown();
  // He may have claimed it again meanwhile.
  if (isFree) unlessClaimed(delivery, () => show(awards, delivery));
  const goOn = inThisVisit(() => {
    if (isFree) due.shift();
    showNext();
  });
  setTimeout(goOn, LOOK_AGAIN);
}

function show(awards: AwardMap, delivery: Delivery): void {
  pfbm
    .async()
    .ui('awardBox')
    .show()
    .callFun('onUpdateData', awards)
    .autoTop()
    .cb(inThisVisit(popup => popup?.newNode && endDelivery(delivery)));
}
