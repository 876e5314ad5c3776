import { roundedAmount } from '#framework/format/amounts';

export const scoreText = (score: number): string => `${score > 0 ? '+' : ''}${roundedAmount(score)}`;
