import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { StringUtils } from '#framework/format/stringUtils';
import { isObject, recordIn } from '#framework/util/jsonRecord';
import { ToolProtocol } from '#net/services/ToolProtocol';
import { askServer } from '#session/links/keepAsking';
import { UserData } from '#session/userData';
import { type Product, readProduct } from './product';

/** The script that knows the shops. */
const PRODUCT_SCRIPT = 2001;

/** The number of a request is this and its shop's id, so that the answer tells the shop. */
const FIRST_ASKID = 100000;

export type ProductAnswerName = 'respNewSkProductList' | 'respNewSkProduct';

export interface ProductAnswer {
  askid: number;
  shopid: number;
  data: Product[];
}

/** Asks for the goods of a shop. A request that fails stays unanswered. */
export class ReqProductListComp {
  constructor(private readonly answered: (answer: ProductAnswer, name: ProductAnswerName) => void) {}

  reqProductList(shopId: number | string, gameId: number): void {
    const shop = Number(shopId);
    this.onReqLobbyAward({
      askid: FIRST_ASKID + shop,
      sdkid: shop,
      gameid: gameId,
      shopid: shop,
      apptype: 3,
      reqNewSkProductList: 1,
    });
  }

  reqProduct(shopId: number | string, goodsId?: number | string): void {
    const shop = Number(shopId);
    this.onReqLobbyAward({
      askid: FIRST_ASKID + shop,
      sdkid: shop,
      goodsid: goodsId,
      apptype: 3,
      reqNewSkProduct: 1,
    });
  }

  private onReqLobbyAward(request: object): void {
    this.reqAwardInfo(StringUtils.objToStr(request), msg => {
      const answer = productAnswer(msg);
      if (answer) this.answered(...answer);
    });
  }

  private reqAwardInfo(data: string, cb: (msg: string) => void): void {
    const request = new ToolProtocol.ReqAwardInfo({
      areaid: GameConfig.areaid,
      gameid: GameConfig.lobby_old_id,
      numid: Number(UserData.numId),
      data,
      type: PRODUCT_SCRIPT,
    });
    const take = ({ error_code, msg }: ToolProtocol.RespAwardInfo) => {
      if (error_code) console.warn('no products, error', error_code);
      else cb(msg);
    };
    askServer(request, take);
  }
}

/** Reads "name|payload". The payload is JSON and may hold more bars; anything else is no answer. */
function productAnswer(msg: string): [ProductAnswer, ProductAnswerName] | null {
  const bar = msg.indexOf('|');
  const name = msg.slice(0, bar);
  if (name !== 'respNewSkProductList' && name !== 'respNewSkProduct') return null;
  const answer = recordIn(msg.slice(bar + 1));
  if (!answer) {
    console.warn('unreadable products:', name);
    return null;
  }
  const data = read.list(read.later)(answer.data).filter(isObject).map(readProduct);
  const askid = read.number(answer.askid);
  return [{ ...answer, askid, shopid: askid - FIRST_ASKID, data }, name];
}
