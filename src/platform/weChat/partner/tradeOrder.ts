import { VkrConfig } from './vkrConfig';

/** What a purchase tells the store or, here, the partner platform. */
export interface PayRequest {
  order_id?: string;
  product_id?: string | number;
  product_name?: string;
  /** In yuan. */
  product_price?: number;
  product_count?: number;
  role_id?: string | number;
  role_name?: string;
  server_id?: string;
  is_test?: number;
  source?: string;
  /** Comes back to our own servers with the goods. */
  ext?: string;
  tradeParameters?: { openid?: string; pf?: string };
}

/** What the platform answers to an order. */
export interface Trade {
  order_no: string;
  /** Where to confirm the payment, and with what. */
  notify_url: string;
  token: string;
  /** In fen. */
  total_fee?: number;
  /** Values for the payment that differ from the usual ones. */
  thirdNeed?: Partial<Record<'mode' | 'currencyType' | 'offerId' | 'platform' | 'zoneId', string>> & {
    env?: number;
  };
}

export const tradeOrder = (request: PayRequest, channel: number) => ({
  app_id: VkrConfig.appId,
  package_id: VkrConfig.packageId,
  channel_id: channel,
  nickname: request.role_name || '',
  uid: request.role_id || '',
  client_info: { client_ip: '', device_id: '' },
  cp_order_id: request.order_id || '',
  extend: { market_id: 0, trace: '', trade_sdk_version: 1 },
  is_test: request.is_test || 0,
  product_id: request.product_id || '',
  product_name: request.product_name || '',
  // In whole fen: 100 times 19.9 is not quite 1990.
  product_price: Math.round(100 * (request.product_price || 0)),
  product_qty: request.product_count ? Number(request.product_count) : '1',
  server_id: request.server_id || '',
  source: request.source || 'VKR',
  trade_attach: request.ext || '',
  trade_parameters: request.tradeParameters || {},
});
