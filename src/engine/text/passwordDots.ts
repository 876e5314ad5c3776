import { textWidth } from './measure';
import { plainStyle } from './style';

export const DOT = '●';

/** Dots are smaller than the letters of the same box. */
export const dotSize = (fontSize: number): number => fontSize / 2;

const widthOf = (text: string, size: number): number => textWidth(text, { ...plainStyle, size });

/** What a browser adds to each of its own dots, so that they stand as far apart as these. */
export const dotSpacing = (fontSize: number): number =>
  widthOf(DOT, dotSize(fontSize)) - widthOf('•', fontSize);
