import { md5 } from '@noble/hashes/legacy.js';
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js';
import { analyticsController } from '#framework/analytics/analyticsController';
import { deployment } from '#framework/config/deployment';
import { GameConfig } from '#framework/config/gameConfig';
import * as read from '#framework/format/read';
import { Net } from '#framework/http/net';
import { claim } from '#session/claims';
import { UserData } from '#session/userData';
import { type Purchase, payModeText, yuanOf } from './product';
import type { ZhiFuType } from './zhiFuType';

export const ORDER_FAILED = '下单失败，请稍后再试！';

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
type Answer = read.Read<typeof readAnswer>;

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
    const order = {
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
    };
    const send = (reqid: string, heard: (answer: Answer) => void) =>
      Net.ajax.postByJson(`${deployment.orders}/order/mobile`, signed({ ...order, reqid }), (_, answer) =>
        heard(readAnswer(answer)),
      );
    claim(`order ${purchase.batchno} of ${Date.now()}`, send, answer => cb(...outcomeOf(answer)));
  }
}

function outcomeOf({ code, data, message, describe }: Answer): Parameters<OrderCallback> {
  const ok = code === 0;
  const text = (ok && data.orderno) || message || describe || (ok ? '' : ORDER_FAILED);
  return [ok, data.orderno, text, data];
}

/** The service checks the signature over the very characters of the data. */
function signed(data: object): string {
  const text = JSON.stringify(data);
  const signature = bytesToHex(md5(utf8ToBytes(text + deployment.keys.orderSign)));
  return `{"data":${text},"signature":"${signature}"}`;
}
