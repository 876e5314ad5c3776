import type { Product } from '#session/exchange/products';
import { currencyNames, isPhoneCredit, priceOf, stockOf, termsOf } from './product';

/** The limit of which the player is told: the day's, else that for all time. */
export function limitOf(product: Product): { caption: string; left: number; most: number } | undefined {
  const { daylimit, dayexccnt, total, exccnt } = termsOf(product);
  if (daylimit > 0) return { caption: '今日可领:', left: Math.max(0, daylimit - dayexccnt), most: daylimit };
  if (total > 0) return { caption: '商品可领:', left: Math.max(0, total - exccnt), most: total };
  return undefined;
}

function overDayLimit(product: Product, count: number): string | undefined {
  const { daylimit, dayexccnt } = termsOf(product);
  return daylimit > 0 && dayexccnt + count > daylimit ? `该商品今日最多可购买${daylimit}件` : undefined;
}

function overTotal(product: Product, count: number): string | undefined {
  const { total, exccnt } = termsOf(product);
  return total > 0 && exccnt + count > total ? `该商品最多可购买${total}件` : undefined;
}

/** What the add button leads to: a quantity, which may be the same, or a refusal. */
export function oneMore(product: Product, count: number): number | string {
  const { nMaxCnt } = product;
  if (nMaxCnt && count >= nMaxCnt) return `该商品一次只允许购买${nMaxCnt}件`;
  const stock = stockOf(product);
  const wanted = count < (limitOf(product)?.most ?? stock) ? count + 1 : count;
  if (wanted > stock) return count;
  return overDayLimit(product, wanted) ?? overTotal(product, wanted) ?? wanted;
}

/** The limit for all time is left to the service. */
export function refusalOf(product: Product, count: number, balance: number): string | undefined {
  if (!stockOf(product)) return '该商品没有库存了';
  const tooPoor = `您的${currencyNames[product.nUsePid] ?? ''}不够了`;
  return overDayLimit(product, count) ?? (balance < priceOf(product, count) ? tooPoor : undefined);
}

const BY_MOBILE_NUMBER = ['爱奇艺', '优酷', '腾讯'];

/** Why a membership can't go to this account. */
export function faultInAccount(account: string, platform: string): string | undefined {
  if (platform.includes('QQ')) return account ? undefined : '本商品只支持对QQ账号充值，请正确填写哦。';
  if (BY_MOBILE_NUMBER.some(name => platform.includes(name)) && !/^1.{10}$/.test(account))
    return '本商品只支持对手机号注册的账号充值，请正确填写哦。';
  return undefined;
}

export function questionFor(product: Product, count: number, mobile: string): string {
  const times = count > 1 ? `*${count}` : '';
  const suffix = isPhoneCredit(product) ? `\n充值到手机号：${mobile}` : times;
  return `是否使用${priceOf(product, count)}${currencyNames[product.nUsePid] ?? ''}购买[${product.szName}${suffix}]?`;
}
