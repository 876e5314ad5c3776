import { isAndroidMode } from '#framework/util/builds';
import { VkrPayType } from '../weChat/vkrSdkType';
import type { Product } from './product';

/** What became of a payment. Every code from `paid` to `last` is such a result. */
export const PayCode = {
  ...VkrPayType,
  /** The store asks for an order: for goods that the player has chosen there, or has paid for without one. */
  ordered: 208,
  orderedAgain: 209,
  last: 220,
} as const;

/** A login reports its failure with a payment's code and this message. */
export const FROM_LOGIN = 'FROM_LOGIN';

export function failureText(code: number, message: string): string {
  switch (code) {
    case PayCode.failed:
      if (isAndroidMode()) return '支付失败，请重新支付！(返回码201)';
      return message + (/sdk/i.test(message) ? '请查看网络连接～' : '请更换网络后再进行尝试～');
    case PayCode.cancelled:
      return '您已取消本次购买～';
    case PayCode.unreachable:
      return '请检查您的网络并重试！(返回码203)';
    default:
      return `支付失败！(${code})`;
  }
}

/** The goods that the store asks an order for; nothing when its message names none. */
export function orderedProduct(message: string): Product | null {
  try {
    const { product_name, product_price, product_id } = JSON.parse(message);
    // The store counts in yuan, and its whole yuan alone make the price.
    const parprice = 100 * Math.trunc(product_price);
    return parprice >= 0 ? { is_auto_order: '1', name: product_name, parprice, id: product_id } : null;
  } catch {
    return null;
  }
}
