import { GameConfig } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { clone } from '#framework/util/values';
import { visitState } from '#session/visit';
import type { Product } from './product';
import { type ProductAnswer, type ProductAnswerName, ReqProductListComp } from './reqProductListComp';

type Messages = {
  respNewProductList: [answer: ProductAnswer, shopid: number];
  respNewProduct: [answer: ProductAnswer, shopid: number];
};

/** The goods of the shops that were asked for. Every page hears of every shop and picks its own. */
export abstract class Shops extends ControllerChannel<Messages> {
  /** What is on offer, and for how much, can depend on the player. */
  private readonly known = visitState(() => ({
    lists: new Map<string, ProductAnswer>(),
    singles: new Map<string, ProductAnswer>(),
  }));
  private readonly requests = new ReqProductListComp((answer, name) => this.onProducts(answer, name));

  reqProductList(shopId: number | string, gameId: number = GameConfig.lobbyid): void {
    this.requests.reqProductList(shopId, gameId);
  }

  reqProduct(shopId: number | string, goodsId?: number | string): void {
    this.requests.reqProduct(shopId, goodsId);
  }

  getProductInfo(shopId: number | string): Product[] {
    return this.known.lists.get(String(shopId))?.data ?? [];
  }

  /** The one that was asked for by itself. */
  getProductInfoEx(shopId: number | string): Product | null {
    return this.known.singles.get(String(shopId))?.data[0] ?? null;
  }

  private onProducts(answer: ProductAnswer, name: ProductAnswerName): void {
    const copy = clone(answer);
    const isList = name === 'respNewSkProductList';
    this.known[isList ? 'lists' : 'singles'].set(String(copy.shopid), copy);
    this.HandleMsg(isList ? 'respNewProductList' : 'respNewProduct', copy, copy.shopid);
  }
}
