import { deployment } from '#framework/config/deployment';
import { isSkAppStore } from '#framework/util/builds';
import type { Card, PayEntry } from './cardPage';
import { canSubscribe, MonthCardData } from './monthCardController';
import { cardConfigs, TableKey } from './monthConfig';
import { firstPeriodPrice } from './prices';

/** A card that renews itself at the end of each period. */
export interface Subscription {
  caption: string;
  renewal: string;
  /** What the store wants read first. */
  terms: 'monthCardProLayer' | 'monthCardProLayerHW';
  entry?: PayEntry;
  /** In fen, where it isn't the price of the goods. */
  price?: number;
}

/** As the store of this build sells it, if it does. */
export function subscriptionOf(key: TableKey, card: Card): Subscription | undefined {
  if (isSkAppStore()) return key === TableKey.month ? atAppStore() : undefined;
  return canSubscribe() ? atHuawei(key, card) : undefined;
}

/** The week card isn't sold so. */
function atAppStore(): Subscription | undefined {
  const { unit, awardPrice } = cardConfigs[TableKey.month];
  const entry = deployment.appStoreSubscription;
  if (!entry.pid) return;
  return {
    caption: `${awardPrice.nowPrice}元连续包${unit}`,
    renewal: `到期按每${unit}${awardPrice.nowPrice}元自动续订,可随时取消`,
    terms: 'monthCardProLayer',
    entry,
  };
}

function atHuawei(key: TableKey, card: Card): Subscription {
  const { unit, awardPriceDY } = cardConfigs[key];
  const { nowPrice } = awardPriceDY;
  const firstPrice = firstPeriodPrice(card);
  return {
    caption: `${firstPrice ? firstPrice / 100 : nowPrice}元订阅`,
    renewal: firstPrice ? `下${unit}续费${nowPrice}元` : '',
    terms: 'monthCardProLayerHW',
    entry: MonthCardData.activePageData.payConfigs.huawei[nowPrice],
    price: firstPrice ?? 100 * nowPrice,
  };
}
