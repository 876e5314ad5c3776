import { isSkAppStore, isWeChatMode } from '#framework/util/builds';
import type { Card } from './cardPage';
import type { CardConfig } from './monthConfig';

/** What a card costs in this build, in yuan. That is also the key of its goods in the page. */
export function priceOf({ awardPrice, awardPriceIOS }: CardConfig): number {
  const { nowPrice, wxNowPrice } = (isSkAppStore() && awardPriceIOS) || awardPrice;
  return (isWeChatMode() && wxNowPrice) || nowPrice;
}

/** In fen, where the first period of a subscription has a price of its own. */
export const firstPeriodPrice = ({ channel: { flag, price } }: Card): number | undefined =>
  flag === 0 && price > 0 ? price : undefined;
