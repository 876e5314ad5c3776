import { randomUUID } from 'node:crypto';
import * as read from '#framework/format/read';
import type { readTrade } from '#platform/weChat/partner/vkrSDK';
import type { readSession } from '#platform/weChat/partner/vkrWXLogin';
import { WXAuthType } from '#session/login/codes';
import { makeCode } from '#session/login/weChatCode';
import type { readSign } from '#session/login/weChatWebComp';
import { accepted } from '../gateway/web/forPlayer';
import { keepNewest } from '../keepNewest';
import type { Question } from './partnerPlatform';

/** Tells the order server that the order of this number is paid. */
export type Settle = (orderno: string) => { code: number; message: string };

const readSigning = read.record({
  app_id: read.id,
  package_id: read.id,
  platform_id: read.id,
  channel_id: read.id,
  code: read.text,
});

const MOST_TRADES = 1000;

/** What the platform answers, by method and path. */
export function partnerServices(
  url: string,
  settle?: Settle,
): Record<string, (question: Question) => object> {
  /** The newest, by the platform's own number: what it is confirmed with, and what the client has attached. */
  const trades = new Map<string, { token: string; attached: string }>();

  return {
    'POST /login': ({ fields }) => {
      const { session: code } = JSON.parse(read.text(fields.third_data));
      // The gateway knows the player by his session, so one and the same code has to lead to the same.
      return accepted<typeof readSession>({
        sid: JSON.stringify({ uid: `wx-${code}`, session: `session of ${code}` }),
      });
    },

    'POST /order': ({ fields }) => {
      const total_fee = read.number(fields.product_price) * read.number(fields.product_qty);
      if (!total_fee)
        return accepted<typeof readTrade>({
          trade_request_type: 'NONE',
          trade_request_content: { error_msg: '商品没有价格' },
        });
      const order_no = randomUUID();
      const token = randomUUID();
      trades.set(order_no, { token, attached: read.text(fields.trade_attach) });
      keepNewest(trades, MOST_TRADES);
      const notify_url = `${url}/notify`;
      const forPlugin = { total_fee, notify_url, token, thirdNeed: {} };
      return accepted<typeof readTrade>({ ...forPlugin, trade_request_type: 'CUSTOM', order_no });
    },

    'POST /notify': ({ fields, authorization }) => {
      const trade = trades.get(read.text(fields.order_no));
      if (!trade || trade.token !== authorization) return { code: 403, message: '订单不存在' };
      const settled = settle?.(JSON.parse(trade.attached).private_order_no);
      return settled?.code ? settled : accepted<typeof read.text>('充值成功');
    },

    // For pages inside WeChat, which can't sign for themselves.
    'GET /exinfo/getlittlegamesign': ({ fields }) => {
      const { app_id: appid, package_id, platform_id, channel_id: channel, code } = readSigning(fields);
      const partner = { appid, package_id, platform_id, channel };
      return accepted<typeof readSign>({ sign: makeCode(WXAuthType.no_auth, partner, code) });
    },

    'POST /sync/login_data': () => ({ code: 0 }),
  };
}
