import { component, fields, Node } from '#engine';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { playClick } from '#lobby/base/data/soundConfig';
import { OfferView, PriceTag, type Prize, prizeOf, showPrizes } from '#lobby/base/offer/index';
import { askForGoods, diamondPrice, itemsOf, PayMode } from '#lobby/base/purchase/index';
import type { ChargeItem } from '#lobby/base/tools/chargeItems';
import { UserData } from '#session/userData';

const SHOP = 1147;
const PACK = 2616;

/** The catalogue has one name for both. */
const NAMES: Readonly<Record<number, string>> = { 120404: '专属语音包', 120405: '专属表情包' };

function named(item: ChargeItem): Prize {
  const prize = prizeOf(item);
  return { ...prize, name: NAMES[item.propid ?? 0] ?? prize.name };
}

/** The mascot's phrases and emotions for the tables: for diamonds, or for money when these are too few. */
@activeUIEmit
@component('chatXNLayer')
export class chatXNLayer extends fields(OfferView, { prizes: Node, btnBuy: PriceTag }) {
  protected readonly goodsName = '小岚专属聊天套装';

  override start(): void {
    askForGoods(this, SHOP, PACK, pack => {
      this.goods = pack;
      this.btnBuy.showDiamonds(diamondPrice(pack));
      showPrizes(this.prizes, itemsOf(pack).map(named));
    });
  }

  onBtnBuy(): void {
    playClick();
    const hasEnough = this.goods && diamondPrice(this.goods) <= Number(UserData.yb);
    this.pay({
      paymode: hasEnough ? PayMode.diamonds : PayMode.money,
      arrived: () => this.isValid && this.close(),
    });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    chatXNLayer: chatXNLayer;
  }
}
