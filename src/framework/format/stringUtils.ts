import * as amounts from './amounts';
import * as chineseNumbers from './chineseNumbers';
import * as dateTexts from './dateTexts';
import * as names from './names';
import * as requestText from './requestText';

/** The texts that the player sees and the server reads, made from numbers, names, dates and records. */
export const StringUtils = {
  ...amounts,
  ...chineseNumbers,
  ...names,
  ...dateTexts,
  ...requestText,

  /** The pattern is read as a regular expression. */
  replaceAll(text: string, pattern: string, replacement: string): string {
    return text.replace(new RegExp(pattern, 'gm'), replacement);
  },
};
