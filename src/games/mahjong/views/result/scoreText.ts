import { dealBigNumEx } from '#framework/format/amounts';

export const scoreText = (score: number): string => `${score > 0 ? '+' : ''}${dealBigNumEx(score)}`;
