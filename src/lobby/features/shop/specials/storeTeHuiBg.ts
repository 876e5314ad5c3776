import { Button, component, fields, Label, Node, Sprite, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { loadRemoteImage } from '#framework/bundles/loadImages';
import { releaseRemoteSpriteFrame } from '#framework/bundles/remoteFrames';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { baseUI } from '#framework/views/baseUI';
import { hideWaiting, showWaiting } from '#lobby/base/boxes/waits';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { onArrival, refreshPurse } from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { openFeature } from '#lobby/base/screens/openFeature';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import { onNewDay } from '#session/newDay';
import { reportShown } from '../store/analytics';
import { runAd } from './adCommands';
import { type Ad, AdCommand, isBoughtUp } from './ads';
import { BannerCarousel } from './Carousel';
import { DayCardView } from './DayCard';
import { SmallCell, showCells } from './GiftCells';
import { giftItems, priceText } from './giftItems';
import { shopTeHuiController } from './shopTeHuiController';
import { askWelfare, readWelfare, showWelfare, type Welfare } from './welfare';

const { getTheme, getDeal1, getDeal2 } = shopTeHuiController;
const adAt = { Theme: getTheme, Deal1: getDeal1, Deal2: getDeal2 };
type Position = keyof typeof adAt;

const priceOf = ({ goodsinfo }: Ad): string => (goodsinfo ? priceText(goodsinfo) : '');

/** The shop's page of special offers, with the day's free gift among them. */
@activeUIEmit
@component('Store_TeHui_Bg')
export class Store_TeHui_Bg extends fields(baseUI, {
  ZW_TeHui_loading: Node,
  ZW_TeHui_adLayout: Node,
  carousel: BannerCarousel,
  ZW_BigProductBg: Button,
  themeBtn: Button,
  cells: Node,
  ZW_DayTeHui_Award1: DayCardView,
  ZW_DayTeHui_Award2: DayCardView,
  ZW_DayFuLi_Award: DayCardView,
}) {
  private isClaiming = false;

  override onLoad(): void {
    super.onLoad();
    shopTeHuiController.follow(this, { getShopTeHuiInfo: () => this.fill() });
    lobbyAwardController.follow(this, {
      respShopAwardInfo: reply => this.onWelfare(readWelfare(reply)),
      respShopAwardData(reply) {
        showWelfare(readWelfare(reply));
        refreshPurse();
      },
    });
  }

  override onEnable(): void {
    super.onEnable();
    this.ZW_TeHui_loading.active = true;
    this.ZW_TeHui_adLayout.active = false;
    if (shopTeHuiController.known.groups) this.fill();
    else shopTeHuiController.getShopTeHuiInfo();
    askWelfare('getInfo');
    onNewDay(this, () => {
      shopTeHuiController.getShopTeHuiInfo();
      askWelfare('getInfo');
    });
    onArrival(this, () => this.fill());
  }

  releaseRemoteNodes(): void {
    for (const sprite of this.node.getComponentsInChildren(Sprite)) releaseRemoteSpriteFrame(sprite, true);
  }

  onBtnBanner(_: Touch | null, index: number): void {
    tapAd(`Banner${index}`, this.carousel.ads[index]);
  }

  onBtnTeHuiGift(_: Touch | null, position: Position): void {
    tapAd(position, adAt[position]());
  }

  onBtnPay(_: Touch | null, position: Position): void {
    tapAd(`Pay${position}`, adAt[position](), AdCommand.pay);
  }

  onBtnOpenShopDayFuLi(): void {
    playClick();
    openFeature('TeHui_EveryDay_Gift_Bg').callFun('setTrueCall', () => this.claim());
  }

  onBtnShopDayFuLi(): void {
    playClick();
    this.claim();
  }

  private claim(): void {
    this.isClaiming = true;
    showWaiting('正在为您领取奖励...');
    reportShown('2:点击每日福利领取');
    askWelfare('getAward');
  }

  /** Comes for a claim as well, granted or not. */
  private onWelfare({ awardCnt, totalCnt }: Welfare): void {
    if (this.isClaiming) hideWaiting();
    this.isClaiming = false;
    const card = this.ZW_DayFuLi_Award;
    card.show({ verb: '已领', used: totalCnt - awardCnt, total: totalCnt, caption: '免费领取' });
    card.point.active = awardCnt >= 1;
    this.emit('StoreLayer', 'updateLeftRedPoint');
  }

  private fill(): void {
    if (!this.node.activeInHierarchy) return;
    this.ZW_TeHui_loading.active = false;
    this.ZW_TeHui_adLayout.active = true;
    this.carousel.show(shopTeHuiController.getBanner() ?? []);
    this.showTheme(getTheme());
    showDeal(this.ZW_DayTeHui_Award1, getDeal1());
    showDeal(this.ZW_DayTeHui_Award2, getDeal2());
  }

  private showTheme(ad: Ad | null): void {
    const { ZW_BigProductBg: card, themeBtn } = this;
    card.node.active = !!ad;
    if (!ad) return;
    loadRemoteImage(card.node.getComponent(Sprite), ad.imgurl, 'hall');
    showCells(this.cells, ad.goodsinfo ? giftItems(ad.goodsinfo, HallData.getLobbyVipLv()) : [], SmallCell);
    card.interactable = themeBtn.interactable = !isBoughtUp(ad);
    themeBtn.node.getComponentInChildren(Label)!.text = isBoughtUp(ad) ? '明日再来' : priceOf(ad);
  }
}

function showDeal(card: DayCardView, ad: Ad | null): void {
  card.node.active = !!ad;
  if (!ad) return;
  card.title.text = ad.name;
  loadRemoteImage(card.urlImg, ad.imgurl, 'hall');
  card.show({ verb: '已购', used: ad.daybuycount, total: ad.daybuylimit, caption: priceOf(ad) });
}

function tapAd(place: string, ad: Ad | null, command?: number): void {
  playClick();
  if (!ad || runAd(ad, command)) reportEvent(TK_ID.ZW_TK_EVENT_BTN_AD_CLICK, '点击商城广告位', { ad: place });
}

declare module '#framework/uibus/views' {
  interface Views {
    store_TeHui_Bg: Store_TeHui_Bg;
  }
}
