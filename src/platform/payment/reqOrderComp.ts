import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { isUnanswered, Net } from '#framework/http/net';
import { isObject } from '#framework/util/jsonRecord';
import { UserData } from '#session/userData';
import { type Purchase, payModeText, yuanOf } from './product';
import type { ZhiFuType } from './zhiFuType';

export const ORDER_FAILED = '下单失败，请稍后再试！';
/** In the place of an order's number: the service may have taken the order, and diamonds for it. */
export const UNANSWERED = 'unanswered';

/** What the order service tells of an order. */
interface OrderData {
  orderno?: string;
  /** Anything but 1: the service has settled the order itself. */
  paymode?: number | string;
  batchno?: number | string;
}

export const readPlacedOrder = read.partial({ orderno: read.text, paymode: read.id, batchno: read.id });

/** `describe` comes with a failure of the request itself. */
const readAnswer = read.record({
  code: read.code,
  data: readPlacedOrder,
  message: read.text,
  describe: read.text,
});

/** `text` is the order number on success, where there is one, and a message for the player on failure. */
export type OrderCallback = (
  ok: boolean,
  orderNo: string | number | undefined,
  text: string,
  data: OrderData,
) => void;

/** Places orders. */
export class ReqOrderComp {
  reqOrder(purchase: Purchase, cb: OrderCallback, payType: ZhiFuType, extraInfo?: object | null): void {
    const paychannelid = String(payType);
    const body = signed({
      areaid: GameConfig.areaid,
      channelid: GameConfig.channelid,
      paychannelid,
      paymode: payModeText(purchase),
      numid: UserData.numId,
      appid: GameConfig.appid,
      productid: purchase.id,
      version: String(GameConfig.osver),
      ext: {
        ...extraInfo,
        price: yuanOf(purchase),
        paychannelid,
        isplover: 1,
        usercouponid: purchase.usercouponid || undefined,
      },
      hardware: analyticsController.deviceID,
      devicetype: analyticsController.clientType,
      batchno: purchase.batchno,
    });
    Net.ajax.postByJson(`${deployment.orders}/order/mobile`, body, (_, answer) => cb(...outcomeOf(answer)));
  }
}

function outcomeOf(answer: unknown): Parameters<OrderCallback> {
  if (!isObject(answer)) return [false, 0, ORDER_FAILED, {}];
  const { code, data, message, describe } = readAnswer(answer);
  const ok = code === 0;
  const text = (ok && data.orderno) || message || describe || (ok ? '' : ORDER_FAILED);
  return [ok, isUnanswered({ code, message }) ? UNANSWERED : data.orderno, text, data];
}

/** The service checks the signature over the very characters of the data. */
function signed(data: object): string {
  const text = JSON.stringify(data);
  const signature = bytesToHex(md5(utf8ToBytes(text + deployment.keys.orderSign)));
  return `{"data":${text},"signature":"${signature}"}`;
}
