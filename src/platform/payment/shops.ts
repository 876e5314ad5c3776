import { GameConfig } from '#framework/config/gameConfig';
import { ControllerChannel } from '#framework/events/controllerChannel';
import { clone } from '#framework/util/values';
import type { Product } from './product';
import { type ProductAnswer, type ProductCallback, ReqProductListComp } from './reqProductListComp';

type Messages = {
  respNewProductList: [answer: ProductAnswer, shopid: number];
  respNewProduct: [answer: ProductAnswer, shopid: number];
};

type FailureCallback = ((ok: false, answer: ProductAnswer) => void) | null;

/** The goods of the shops that were asked for. Every page hears of every shop and picks its own. */
export abstract class Shops extends ControllerChannel<Messages> {
  private readonly lists = new Map<string, ProductAnswer>();
  private readonly singles = new Map<string, ProductAnswer>();
  private readonly requests = new ReqProductListComp();
  private failed?: FailureCallback;

  reqProductList(
    shopId: number | string,
    gameId: number = GameConfig.lobbyid,
    failed?: FailureCallback,
  ): void {
    this.failed = failed;
    this.requests.reqProductList(shopId, gameId, this.onProducts);
  }

  reqProduct(shopId: number | string, goodsId?: number | string, failed?: FailureCallback): void {
    this.failed = failed;
    this.requests.reqProduct(shopId, goodsId, this.onProducts);
  }

  getProductInfo(shopId: number | string): Product[] {
    return this.lists.get(String(shopId))?.data ?? [];
  }

  /** The one that was asked for by itself. */
  getProductInfoEx(shopId: number | string): Product | null {
    return this.singles.get(String(shopId))?.data[0] ?? null;
  }

  private readonly onProducts: ProductCallback = (ok, answer, name) => {
    const copy = clone(answer);
    if (!ok) {
      this.failed?.(false, copy);
      return;
    }
    const isList = name === 'respNewSkProductList';
    (isList ? this.lists : this.singles).set(String(copy.shopid), copy);
    this.HandleMsg(isList ? 'respNewProductList' : 'respNewProduct', copy, copy.shopid);
  };
}
