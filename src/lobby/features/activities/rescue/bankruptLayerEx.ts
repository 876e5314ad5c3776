import { component } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { showSpecialBox } from '#lobby/base/boxes/showSpecialBox';
import { playClick } from '#lobby/base/data/soundConfig';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { inThisVisit } from '#session/visit';
import { bankruptControllerEx, type GiftOffer, readTerms } from './bankruptControllerEx';
import { GiftView, LEAVE_AFTER, wishLuck } from './giftView';

const RULES =
  '转运礼包仅在破产时出现，优惠比例较高，每天限定次数触发，当退出当前房间后将自动消失，敬请留意！';
/** In ms after it has closed, so not by its own schedule. */
const WISH_AFTER = 500;

/** The gift that the activity service picks for the room. */
@activeUIEmit
@component('BankruptLayerEx')
export class BankruptLayerEx extends GiftView {
  protected readonly buyEvent = TK_ID.ZW_TK_EVENT_BANKPURT_BUY_NEW;

  onBtnInfo(): void {
    playClick();
    showSpecialBox(RULES, { scrollText: true, scrollSize: { width: 615, height: 389, offWidth: 120 } });
  }

  /** Without goods it goes, and nobody is told. */
  protected askForGoods({ gameid, roomlv, mincarry }: GiftOffer): void {
    bankruptControllerEx.getBankerShopInfo(gameid, roomlv, mincarry, (code, gift) => {
      if (!this.isValid) return;
      if (code !== 0 || !gift?.goods) return this.close();
      const { goods, type, count } = gift;
      const { scale, bpoint } = readTerms(goods.ext).mq;
      this.offset = scale ? bpoint : 0;
      this.showGoods(goods);
      const shown = TK_ID.ZW_TK_EVENT_BANKPURT_SHOW_NEW + this.offset;
      reportEvent(shown, `展示破产礼包 新 ${goods.id}`, { type, count });
    });
  }

  protected onBought(bought?: () => void): void {
    this.scheduleOnce(() => {
      bought?.();
      this.close();
      setTimeout(inThisVisit(wishLuck), WISH_AFTER);
    }, LEAVE_AFTER);
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    bankruptLayerEx: BankruptLayerEx;
  }
}
