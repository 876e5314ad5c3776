import { component, fields, type Touch } from '#engine';
import { TK_ID } from '#framework/analytics/ids';
import { pfbm } from '#framework/ui/pfbm';
import { activeUIEmit } from '#framework/uibus/activeUIEmit';
import { isVeltrano } from '#framework/util/builds';
import { baseUI } from '#framework/views/baseUI';
import { showMessage } from '#lobby/base/boxes/openBoxes';
import { HallData } from '#lobby/base/data/hallData';
import { playClick } from '#lobby/base/data/soundConfig';
import { StoreShelves } from '#lobby/base/offer/index';
import { lobbyPropController, type Prop } from '#lobby/base/props/index';
import {
  askForShop,
  buy,
  diamondShop,
  isFirstOfferOpen,
  onArrival,
  PayMode,
  refusesToSell,
  StoreConfig,
} from '#lobby/base/purchase/index';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { showVideos } from '#lobby/base/screens/showVideos';
import { reportEvent } from '#lobby/base/tools/reportEvent';
import type { Product } from '#platform/payment/product';
import { SHOP_NAME } from '../analytics';
import { carrierTiles, openCarrierPage } from './carrier';
import { diamondTile, orderDiamonds, videoTile } from './diamondGoods';
import { showTiles } from './GoodsTile';
import { goldTile, offerGold, orderGold } from './goldGoods';
import { ProductPage } from './productPage';
import { propTile, purseFor, soldProps } from './propGoods';
import type { TileFace } from './tileFace';

/** The shop's page of gold, diamonds and props. */
@activeUIEmit
@component('Store_Product_Bg')
export class Store_Product_Bg extends fields(baseUI, { shelves: StoreShelves }) {
  private page?: ProductPage;
  /** By shop, as they came. */
  private readonly lists = new Map<number, Product[]>();
  /** The gold or diamonds on the shelves, in their order. */
  private shown: Product[] = [];

  override start(): void {
    // A voucher may have come or gone.
    lobbyPropController.follow(this, { UserYbInfo: () => this.draw() });
    // The first offer may be over.
    lobbyAwardController.follow(this, { finishLoginConfig: () => this.reload() });
    onArrival(this, () => this.reload());
  }

  private reload(): void {
    if (this.page) this.showLayer(this.page);
  }

  showLayer(page: ProductPage): void {
    this.page = page;
    this.emit('StoreLayer', 'showFirstZuanshi', isFirstOfferOpen());
    this.draw();
    const shop = page === ProductPage.gold ? StoreConfig.lobbyDouShop : diamondShop();
    if (page === ProductPage.props || this.lists.get(shop)?.length) return;
    askForShop(this, shop, list => this.onList(shop, list));
  }

  onList(shop: number, list: Product[]): void {
    if (!list.length) return;
    this.lists.set(shop, list);
    this.draw();
  }

  /** `tile` is the kind of goods and their place: "gold_2". */
  onBtnBuyProduct(_touch: Touch | null, tile: string): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_BTN_BUY, '点击商城购买', { buy: tile });
    const [kind, place] = tile.split('_');
    if (kind === 'prop') return this.offerProp(soldProps()[Number(place)]);
    const goods = this.shown[Number(place)];
    if (kind === 'zuanshi') return this.buyDiamonds(goods);
    offerGold(goods, {
      money: () => this.pay(goods, PayMode.money),
      diamonds: () => this.pay(goods, PayMode.diamonds),
    });
  }

  onBtnVideoDiamond(): void {
    playClick();
    reportEvent(TK_ID.ZW_TK_EVENT_AD_BTN_GET_NOW, '商城看广告点击立即领取钻石按钮');
    showVideos('diamond');
  }

  onBtnCarrier(): void {
    openCarrierPage();
  }

  private draw(): void {
    if (this.page === ProductPage.gold) showTiles(this.shelves, this.goldTiles());
    if (this.page === ProductPage.diamonds) showTiles(this.shelves, this.diamondTiles());
    if (this.page === ProductPage.props) showTiles(this.shelves, soldProps().map(propTile));
  }

  private goldTiles(): TileFace[] {
    this.shown = orderGold(this.lists.get(StoreConfig.lobbyDouShop) ?? []);
    const tiles = this.shown.map(goldTile);
    const hasCarrier = isVeltrano() && Number.parseInt(HallData.getTreeExtInfo('chinaMobile'), 10) === 1;
    return hasCarrier && tiles.length ? [...tiles, ...carrierTiles()] : tiles;
  }

  private diamondTiles(): TileFace[] {
    this.shown = orderDiamonds(this.lists.get(diamondShop()) ?? []);
    return HallData.isWeChatIosInview() ? [videoTile] : this.shown.map(diamondTile);
  }

  private offerProp(prop: Prop): void {
    const { unit, balance } = purseFor(prop);
    if (balance < (prop.price ?? 0)) showMessage(`您的${unit}不足，先去补充点${unit}吧`);
    else pfbm.async().ui('StoreItemLayer').show().callFun('initData', prop).autoTop();
  }

  private buyDiamonds(goods: Product): void {
    // Whichever comes first ends the first offer.
    if (isFirstOfferOpen() && refusesToSell(...this.shown)) return;
    this.pay(goods, PayMode.money, () => {
      if (isFirstOfferOpen()) HallData.getLobbyUserAwardInfo().nFiveSale = 1;
    });
  }

  private pay(goods: Product, paymode: number, arrived?: () => void): void {
    buy(goods, { name: SHOP_NAME, paymode, arrived });
  }
}

declare module '#framework/uibus/views' {
  interface Views {
    store_Product_Bg: Store_Product_Bg;
  }
}
