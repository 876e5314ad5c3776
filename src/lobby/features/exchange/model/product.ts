import * as read from '#framework/format/read';
import { PropConfig } from '#lobby/base/props/propConfig';
import type { Product } from '#session/exchange/products';

export const COUPON = PropConfig.propDebrisId;
export const FUKA = PropConfig.propGoldId;

/** Only these two can pay. */
export const currencyNames: Readonly<Partial<Record<number, string>>> = {
  [COUPON]: '福利券',
  [FUKA]: '福卡',
};

export const priceOf = ({ nUseCnt, nDiscount }: Pick<Product, 'nUseCnt' | 'nDiscount'>, count = 1): number =>
  (nUseCnt * nDiscount * count) / 100;

export const stockOf = ({ nTotalCnt, nGrabCnt }: Product): number => Math.max(0, nTotalCnt - nGrabCnt);

/** "a=1;b=2". A piece that is no pair is left out. */
export const RespStringToTable = (text: string): Partial<Record<string, string>> =>
  Object.fromEntries(
    text
      .split(';')
      .map(piece => piece.split('='))
      .filter(parts => parts.length === 2),
  );

const readTerms = read.record({
  /** How many the player may take in a day, and has taken today; 0 is no limit. */
  daylimit: read.number,
  dayexccnt: read.number,
  /** The same for all time. */
  total: read.number,
  exccnt: read.number,
  /** The platform whose account is topped up, in quotes. */
  isMembershipcard: read.text,
  isMobileCardSecret: read.text,
});

export const termsOf = ({ szData }: Product) => readTerms(RespStringToTable(szData));

/** Of a membership. */
export function platformOf(product: Product): string | undefined {
  const { isMembershipcard } = termsOf(product);
  return isMembershipcard ? isMembershipcard.replaceAll("'", '') : undefined;
}

export const isPhoneCredit = ({ szName }: Product): boolean => szName.includes('话费');
