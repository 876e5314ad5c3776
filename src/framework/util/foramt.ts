import { prefixInteger } from '../format/prefixInteger';
import { getBLen } from '../format/width';

const WAN = 10000;
const YI = 100000000;

/** An amount in units of 万, its decimals cut and not rounded. */
const inWan = (n: number, digits: number): string =>
  `${(Math.floor(n / 10 ** (4 - digits)) / 10 ** digits).toFixed(digits)}万`;

/** A whole number of units, or with `digits` a rounded one. */
const quotient = (n: number, unit: number, digits: number): string =>
  digits > 0 && n % unit ? (n / unit).toFixed(digits) : String(Math.floor(n / unit));

/** In players' names ASCII and the half-width katakana are narrow. */
function columns(char: string): number {
  const code = char.codePointAt(0)!;
  return code < 0x7f || (code >= 0xff60 && code <= 0xff9f) ? 1 : 2;
}

/** Number and name forms of the tables. */
export const Foramt = {
  prefixInteger,
  getBLen,

  percentage: (share: number, digits?: number): string => `${(100 * share).toFixed(digits)}%`,

  toChineseWan: (n: number): string => (n >= WAN ? inWan(n, 0) : String(n)),

  /** Up to 10000 the number itself. */
  toChineseNum(n: number, digits = 0): string | number {
    if (n > YI) return `${quotient(n, YI, digits)}亿`;
    return n > WAN ? `${quotient(n, WAN, digits)}万` : n;
  },

  /** The larger the amount, the fewer its decimals. */
  toSpecialChineseWan(n: number): string {
    const amount = Math.abs(n);
    const digits = amount > 1000 * WAN ? 0 : amount > 100 * WAN ? 1 : 2;
    return (n < 0 ? '-' : '') + (amount > WAN ? inWan(amount, digits) : amount);
  },

  /**
   * Keeps the beginning of a text up to the width `keep` and puts the symbol in place of the rest; with `from` the
   * characters beyond that width follow it.
   */
  shortenStringWithSymbol(text: unknown, symbol = '**', keep = 0, from = Number.POSITIVE_INFINITY): string {
    if (typeof text !== 'string') return '';
    const chars = [...text];
    if (!text || chars.length < keep) return text;
    let [before, after, width] = ['', '', 0];
    for (const char of chars) {
      if (width < keep) before += char;
      if (width > from) after += char;
      width += columns(char);
    }
    return before + symbol + after;
  },
};
