import { formatNumString, offerAmount, roundedAmount, shortAmount, toFixedEx } from './amounts';
import * as chineseNumbers from './chineseNumbers';
import * as dateTexts from './dateTexts';
import * as names from './names';
import * as requestText from './requestText';
import { minutesClock } from './times';

/** The texts that the player sees and the server reads, made from numbers, names, dates and records. */
export const StringUtils = {
  ...chineseNumbers,
  ...names,
  ...dateTexts,
  ...requestText,

  dealBigNum: shortAmount,
  dealBigNumEx: roundedAmount,
  dealBigNumEx2: offerAmount,
  toFixedEx,
  formatNumString,
  secToTime: minutesClock,

  /** The pattern is read as a regular expression. */
  replaceAll(text: string, pattern: string, replacement: string): string {
    return text.replace(new RegExp(pattern, 'gm'), replacement);
  },
};
