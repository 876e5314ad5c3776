import { offerAmount } from '#framework/format/amounts';
import { goldHeap, shopArt } from '#lobby/base/offer/index';
import { type CardType, CardTypeString } from './monthConfig';

export const cardArt = (name: string): string => `hall:res/texture/cards/${name}`;

/** From so many diamonds on their heap is the next larger one. */
const DIAMOND_HEAPS = [30, 150, 400];

export function awardPicture(type: CardType, count: number): string {
  if (type === 'head') return 'hall:res/texture/public/Head/caishen';
  if (type === 'gold') return goldHeap(count);
  return shopArt(`diamond-${DIAMOND_HEAPS.filter(least => count >= least).length + 1}`);
}

/** As "金币x2万". */
export const awardText = (type: CardType, count: number): string =>
  `${CardTypeString[type]}x${offerAmount(count)}${type === 'head' ? '天' : ''}`;
