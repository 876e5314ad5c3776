import { W2AStringWithUrl } from '#framework/text/gbk';
import { isObject } from '#framework/util/jsonRecord';
import type { Product } from '#platform/payment/product';

/** Web games speak by addresses of this scheme. */
const SCHEME = 'mobileapp:';

/** What the order service needs from the game besides the goods. */
const orderFields = ['account_id', 'sid', 'money', 'role_id', 'product_id', 'sign'] as const;

export interface PayRequest {
  product: Product;
  order: Record<(typeof orderFields)[number], unknown>;
}

/** The goods that stand for all that is sold inside the game. */
const PRODUCT = 2623;

/** What a message of the page asks to pay, or null when it asks for nothing of the kind. */
export function payRequestIn(message: unknown): PayRequest | null {
  const fields = fieldsOf(message);
  if (fields?.type !== 'pay') return null;
  const { money } = fields;
  const parprice = Math.round(Number(money) * 100);
  if (!Number.isFinite(parprice) || parprice < 1) return null;
  const order = Object.fromEntries(orderFields.map(name => [name, fields[name]])) as PayRequest['order'];
  const name = `新Varnak_${money}元商品`;
  return { order, product: { id: PRODUCT, name, parprice, paymode: 1, desc: '', ext: {} } };
}

function fieldsOf(message: unknown): Record<string, unknown> | null {
  if (typeof message !== 'string' || !message.startsWith(SCHEME)) return null;
  try {
    const fields = JSON.parse(W2AStringWithUrl(message.slice(SCHEME.length)) || '{}');
    return isObject(fields) ? fields : null;
  } catch {
    return null;
  }
}
