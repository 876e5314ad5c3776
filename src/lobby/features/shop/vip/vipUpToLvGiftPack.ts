import { component, fields, Label, Node, Sprite } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import * as read from '#framework/format/read';
import { UrlUtil } from '#framework/format/urlUtil';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { showTip } from '#lobby/base/boxes/openBoxes';
import { showFace } from '#lobby/base/boxes/showFace';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { sells } from '#lobby/base/offer/index';
import { askForShop, buy, onArrival } from '#lobby/base/purchase/index';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { inThisVisit } from '#session/visit';
import { UpToLvConfig } from './upToLvConfig';
import { askVipRecord } from './vipRecord';

const NAME = 'vip升级';

/** Sells the way straight to a higher level. */
@activeUIEmit
@component('vipUpToLvGiftPack')
export class VipUpToLvGiftPack extends fields(baseUI, {
  offer: Node,
  lvIconSprite: Sprite,
  toLvIconSprite: Sprite,
  toLvLabel: Label,
  buyBtn: Node,
  priceLabel: Label,
  zuanshiBtnTips: Node,
  items: [Node],
}) {
  private goods?: Product;
  private upToLv = 0;

  override onEnable(): void {
    super.onEnable();
    this.goods = undefined;
    this.offer.active = this.zuanshiBtnTips.active = false;
    this.buyLabel.text = '抢购';
    analyticsController.trackThinkGoods(NAME);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_VIP_INFO_UP_TO_LV, '会员直升礼包');
    this.ask();
    onArrival(this, () => this.ask());
  }

  private ask(): void {
    askVipRecord(({ lv }) => askForShop(this, UpToLvConfig.shopId, packs => this.initUI(lv, packs[lv])));
  }

  initUI(lv: number, goods?: Product): void {
    hideWaiting();
    const row = UpToLvConfig.props[lv];
    if (!row || !goods) return;
    this.goods = goods;
    this.upToLv = row.upLv;
    sells(this.buyBtn, goods);
    this.offer.active = true;
    loadRemoteImage(this.lvIconSprite, UrlUtil.getVipInfoUrl(lv), 'hall');
    loadRemoteImage(this.toLvIconSprite, UrlUtil.getVipInfoUrl(row.upLv), 'hall');
    this.toLvLabel.text = `会员${lv}  直升  会员${row.upLv}`;
    row.benefits.forEach((benefit, i) => {
      showFace(this.items[i].find('icon')!, benefit);
      this.items[i].find('des')!.getComponent(Label)!.text = benefit.text;
    });
    this.showPrices(goods);
  }

  onBuyBtn(): void {
    playClick();
    const { upToLv } = this;
    buy(this.goods, {
      name: NAME,
      paymode: HallData.getExchangeRechargeInfo(),
      arrived: () => {
        if (this.isValid) this.close();
        congratulate(upToLv);
        return true;
      },
    });
  }

  private get buyLabel(): Label {
    return this.buyBtn.getComponentInChildren(Label)!;
  }

  private showPrices({ parprice, ext }: Product): void {
    const listPrice = read.number(ext?.yuanjia);
    const inDiamonds = HallData.isExchangeRechargeMode();
    this.zuanshiBtnTips.active = inDiamonds;
    this.buyLabel.text = `${inDiamonds ? Math.floor(parprice / 10) : `${Math.floor(parprice / 100)}元`}  抢购`;
    this.priceLabel.text = `原价：${inDiamonds ? 10 * listPrice : `${listPrice}元`}`;
  }
}

function congratulate(level: number): void {
  const text = `恭喜您，升级至会员${level}级，解锁超多特权更多福利等您领取`;
  showTip(
    text,
    { btnOkText: '前往领奖' },
    inThisVisit(() => openFeature('vipInfo')),
  );
}

declare module '#framework/uibus/views' {
  interface Views {
    vipUpToLvGiftPack: VipUpToLvGiftPack;
  }
}
