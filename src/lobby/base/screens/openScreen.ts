import { outsideName } from '#framework/ui/names';
import { openFeature } from './openFeature';

/** Opens the shop above all other screens, on the page "gold" or "zuanshi". */
export function openShop(page = 'gold'): void {
  openFeature('StoreLayer').callFun('onInitData', { type: page });
}

/** Opens the screen that an ad or a notice names. `page` is the shop's. */
export function openScreen(name: string, page?: string): void {
  if (name === 'StoreLayer') openShop(page);
  else openFeature(outsideName(name)).callFun('onRestData');
}
