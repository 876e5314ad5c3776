import { openFeature } from '../later/openFeature';

/** Opens a screen of the lobby above all others; the shop on a page of its own, "gold" or "zuanshi". */
export function openScreen(name: string, page = 'gold'): void {
  const screen = openFeature(name);
  if (name === 'StoreLayer') screen.callFun('onInitData', { type: page });
  else screen.callFun('onRestData');
}
