import { component, fields, Node, type Touch } from '#engine';
import { analyticsController } from '#framework/analytics/analyticsController';
import { TK_ID } from '#framework/analytics/ids';
import { getSceneName } from '#framework/bundles/sceneMemory';
import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { Util } from '#framework/util';
import { isWeChatMode } from '#framework/util/builds';
import { baseUI } from '#framework/views/baseUI';
import type { Callback } from '#lobby/base/boxes/messageBoxLayer';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { playerGameDataController } from '#lobby/base/identity/index';
import { isFirstOfferOpen } from '#lobby/base/purchase/index';
import { askAboutPayment } from '#lobby/base/screens/askService';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { tellLinkLost } from '#session/login/GatewayLink';
import { LoginManager } from '#session/login/LoginManager';
import { hasShopAward } from '../../entries/store';
import type { Store_TeHui_Bg } from '../../specials/storeTeHuiBg';
import { reportShown, SHOP_NAME } from '../analytics';
import { showPurchaseTips } from './purchaseTips';
import { StoreTabRail } from './TabRail';
import { hiddenTabs, type Tab, tabWith } from './tabs';

/** What a caller wants of the shop. */
export interface ShopWish {
  /** A tab's key; anything else means the special offers. */
  type?: string;
  /** At a table the small gold shop opens instead. */
  gameid?: number;
  /** Where the dress page begins: "bizhi", "zhuobu" or "tips". */
  zhuangbanType?: string;
}

/** The frame around the shop's pages, which are screens of their own. */
@activeUIEmit
@component('StoreLayer')
export class StoreLayer extends fields(baseUI, {
  rail: StoreTabRail,
  pages: Node,
  barRight: Node,
  ChargeBtn_Tip: Node,
}) {
  override isFullScreen = true;
  private tab?: Tab;
  private dressWish?: string;

  override onLoad(): void {
    super.onLoad();
    Util.adpaterWechatNodePos(this.barRight);
    this.ChargeBtn_Tip.active = !isWeChatMode();
  }

  override onEnable(): void {
    super.onEnable();
    analyticsController.trackThinkGoods(SHOP_NAME);
    reportShown('1:展示商城');
    if (LoginManager.getInstance().isCutOff) tellLinkLost();
  }

  override hears() {
    return {
      updateLeftRedPoint: (): void => this.updateRedPoint(),
      showFirstZuanshi: (isOpen: boolean): void => this.showFirstOffer(isOpen),
    };
  }

  onInitData(wish: ShopWish = {}): void {
    // At a table, hands have moved the gold since the lobby last heard of it.
    playerGameDataController.reqNewGameInfo();
    if (wish.gameid) return this.handOver();
    const isInReview = HallData.isWeChatIosInview();
    this.dressWish = wish.zhuangbanType;
    this.rail.hide(hiddenTabs(isInReview, HallData.getUIInfo().exchange));
    const preview = pfbm.instance('StoreSceneBgLayer');
    if (preview) pfbm.async().closeNode(preview);
    this.select(tabWith(isInReview && wish.type !== 'zuanshi' ? 'gold' : wish.type));
    this.showFirstOffer(isFirstOfferOpen());
    this.updateRedPoint();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_GOING_SHOP, '点击进入商城');
  }

  /** Called when the player closes the shop. At a table it has to be set before `onInitData`. */
  setCloseCallBack(closed: Callback): void {
    this.whenClosed = closed;
  }

  onBtnLeftUI(touch: Touch | null, key: string): void {
    const tab = tabWith(key);
    if (touch) playClick();
    if (touch && tab.tapped) reportEvent(...tab.tapped);
    this.select(tab);
  }

  onBtnTopUI(touch: Touch | null, key: 'gold' | 'zuanshi'): void {
    if (touch && key === 'gold') reportEvent(TK_ID.ZW_TK_EVENT_BTN_TOP_GOLD, '商城顶部资源条-金币');
    else if (touch) reportEvent(TK_ID.ZW_TK_EVENT_BTN_TOP_ZUANSHI, '商城顶部资源条-钻石');
    this.onBtnLeftUI(touch, key);
  }

  onServiceBtn(): void {
    askAboutPayment();
  }

  onBtnTips(): void {
    showPurchaseTips();
  }

  override close(): void {
    if (getSceneName() === SceneName.hall) this.emit('HallTouchRotation', 'backToHall', 1);
    pfbm.asyncSp<Store_TeHui_Bg>('Store_TeHui_Bg')?.releaseRemoteNodes();
    super.close();
  }

  private handOver(): void {
    this.close();
    pfbm
      .async()
      .ui('StoreSimpleLayer')
      .show()
      .playAnimation()
      .autoTop()
      .callFun('setCloseCallBack', this.whenClosed)
      .callFun('onInitData');
  }

  private select(tab: Tab): void {
    this.tab = tab;
    this.rail.choose(tab);
    this.showOnly(undefined);
    if (tab.shown) reportShown(tab.shown);
    if (tab.selected) reportEvent(...tab.selected);
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_LEFT_BTN, '点击商城左侧按钮', { leftbtn: tab.key });
    pfbm
      .async()
      .ui(tab.page, '', '', this.pages)
      .show(() => this.onPageReady(tab));
  }

  /** A page that had to be fetched can come when another tab is chosen. */
  private onPageReady(tab: Tab): void {
    this.showOnly(this.tab?.page);
    if (tab !== this.tab) return;
    if (tab.products) pfbm.async().ui('Store_Product_Bg').callFun('showLayer', tab.products);
    if (tab.key !== 'zhuangban') return;
    pfbm
      .async()
      .ui('Store_ZhuanBan_Bg')
      .callFun('onBtnZhuanBan', undefined, this.dressWish || 'bizhi');
    this.dressWish = undefined;
  }

  private showOnly(name: string | undefined): void {
    for (const page of this.pages.children) if (page.name !== name) page.active = false;
  }

  private showFirstOffer(isOpen: boolean): void {
    this.rail.image_first.active = isOpen && !HallData.isWeChatIosInview();
  }

  private updateRedPoint(): void {
    this.rail.redPoint.active = hasShopAward();
    this.emit(['hallBottom', 'roomList'], 'updateStoreInfo');
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    storeLayer: StoreLayer;
  }
}
