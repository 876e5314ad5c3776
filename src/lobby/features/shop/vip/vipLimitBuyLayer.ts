import { Button, component, fields, Label, Node } from '#engine';
import { isIOSMode, isWeChatMode } from '#framework/util/builds';
import { playClick } from '#lobby/base/data/soundConfig';
import { sells } from '#lobby/base/offer/index';
import { lobbyPropController } from '#lobby/base/props/index';
import { askForGoods, buy, itemsOf } from '#lobby/base/purchase/index';
import type { Product } from '#platform/payment/product';
import { UserData } from '#session/userData';
import { fillSlots } from './awardPlate';
import { LevelPager } from './levelPager';
import { LimitedPacks, packBit } from './limitedPacks';
import { DIMMED } from './privilegeRows';

/** The stores don't sell the dearest packs. */
const NOT_ON_IOS = 2;
const LAST_IN_WECHAT = 6;

/** The pack that each level may buy once. */
@component('vipLimitBuyLayer')
export class VipLimitBuyLayer extends fields(LevelPager, {
  pack: Node,
  items: Node,
  priceLabel: Label,
  moreNumLabel: Label,
  tip: Label,
  onQuickBuyBtn: Button,
  isGetBtn: Node,
}) {
  protected readonly titleEnd = '专属礼包';
  /** Of the page that is shown, once they have come. */
  private goodsInfo?: Product;

  override start(): void {
    lobbyPropController.follow(this, { NormalPropInfo: () => this.drawButton() });
  }

  onGetQuickAwardBtn(): void {
    playClick();
    buy(this.goodsInfo, { name: 'vip特权' });
  }

  protected override lastLevel(): number {
    return Math.min(super.lastLevel(), LimitedPacks.goodsIds.length) - (isIOSMode() ? NOT_ON_IOS : 0);
  }

  protected override canGoOn(): boolean {
    return super.canGoOn() && !(isWeChatMode() && this.level >= LAST_IN_WECHAT);
  }

  protected drawPage(): void {
    this.goodsInfo = undefined;
    this.pack.active = false;
    this.tip.text = this.isReached ? '仅限一次' : '会员等级不足';
    this.drawButton();
    askForGoods(this, LimitedPacks.shopId, LimitedPacks.goodsIds[this.level - 1], goods =>
      this.initUI(goods),
    );
  }

  initUI(goods: Product): void {
    this.goodsInfo = goods;
    sells(this.onQuickBuyBtn.node, goods);
    this.pack.active = true;
    this.priceLabel.text = `${goods.ext?.yuanjia ?? 0}元`;
    this.moreNumLabel.text = `${goods.ext?.zengsong ?? 0}%`;
    const [main, ...props] = itemsOf(goods);
    const counts = props.map(({ propid, value }): [string, unknown] => [String(propid ?? 0), value]);
    fillSlots(this.items, [['gold', main.value], ...counts]);
    this.items.opacity = this.isReached ? 255 : DIMMED;
    this.drawButton();
  }

  private drawButton(): void {
    const { goodsInfo, onQuickBuyBtn } = this;
    const bits = UserData.getPropInfo(LimitedPacks.boughtProp)?.count ?? 0;
    const isBought = this.isReached && (bits & packBit(this.level)) !== 0;
    this.isGetBtn.active = isBought;
    onQuickBuyBtn.node.active = !isBought;
    onQuickBuyBtn.interactable = this.isReached;
    const price = goodsInfo ? `${Math.floor(goodsInfo.parprice / 100)}元` : '';
    onQuickBuyBtn.node.getComponentInChildren(Label)!.text = `${price}抢购`;
  }
}
