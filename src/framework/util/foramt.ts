import { prizeAmount, seatAmount, wholeWan } from '../format/amounts';
import { prefixInteger } from '../format/prefixInteger';
import { getBLen } from '../format/width';

const WAN = 10_000;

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

  toChineseWan: (n: number): string => wholeWan(n),
  /** Up to 10000 the number itself. */
  toChineseNum: (n: number, digits = 0): string | number => (n > WAN ? prizeAmount(n, digits) : n),
  toSpecialChineseWan: seatAmount,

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
