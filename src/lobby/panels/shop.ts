import { enter, entries } from './entries';

/** A page of the shop; without one it opens with its special offers. */
export type ShopPage = 'gold' | 'zuanshi';

const ways = { gold: entries.gold, zuanshi: entries.diamonds };

export function enterShop(type?: ShopPage): void {
  enter(type ? ways[type] : entries.shop)?.callFun('onInitData', { type });
}
