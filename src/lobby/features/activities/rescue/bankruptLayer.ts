import { component } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Closable } from '#framework/views/closable';
import { playClick } from '#lobby/base/data/soundConfig';
import { StoreConfig } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { sanFangFuManager } from '#platform/payment/sanFangFuManager';
import { inThisVisit } from '#session/visit';
import { bankruptController } from './bankruptController';
import { GiftView, LEAVE_AFTER, wishLuck } from './giftView';

/** A gift's place here is the offset of its events. */
const GOODS = [
  1496, 1557, 1498, 1499, 1502, 1503, 1504, 1560, 1619, 1620, 1506, 1621, 1508, 1622, 1558, 1511, 1512, 1513,
  1515, 1516, 1561, 1623, 1518, 1519, 1624, 1521, 1559, 1524, 1525, 1526, 1528, 1529, 1562, 1625, 1531, 1532,
  1626, 1534, 1535, 1627, 1628, 1629, 1630, 1631, 1509, 1522, 1695, 1696, 1697, 1698, 1699, 1700, 1701, 2396,
  2397, 2398, 2399, 2400, 2401, 2402, 2403, 2404, 2393, 2394, 2395,
];
/** In ms after the delivery. It is gone by then, so not by its own schedule. */
const WISH_AFTER = 2000;

/** The gift from the shop's list. */
@activeUIEmit
@component('BankruptLayer')
export class BankruptLayer extends GiftView {
  protected readonly buyEvent = TK_ID.ZW_TK_EVENT_BANKPURT_BUY;

  onBtnInfo(): void {
    playClick();
    openFeature('bankruptcyInfo');
  }

  protected askForGoods({ propid }: { propid?: number }): void {
    const shops = sanFangFuManager.getInstance();
    shops.follow(this, {
      respNewProduct: ({ data: [goods] }, shop) => {
        if (goods && shop === StoreConfig.gameBankruptShop && this.node.active) this.offer(goods);
      },
    });
    shops.reqProduct(StoreConfig.gameBankruptShop, propid);
  }

  protected onBought(bought?: () => void): void {
    bankruptController.clearData();
    this.scheduleOnce(() => this.close(), LEAVE_AFTER);
    const goOn = inThisVisit(() => {
      bought?.();
      wishLuck();
    });
    setTimeout(goOn, WISH_AFTER);
  }

  private offer(goods: Product): void {
    const place = GOODS.indexOf(Number(goods.id));
    if (place >= 0) this.offset = place;
    this.showGoods(goods);
    reportEvent(TK_ID.ZW_TK_EVENT_BANKPURT_SHOW + this.offset, `展示破产礼包${goods.id}`);
  }
}

/** Its rules. */
@component('bankruptcyInfo')
export class BankruptcyInfo extends Closable {}

declare module '#framework/uibus/views' {
  interface Views {
    bankruptLayer: BankruptLayer;
  }
}
