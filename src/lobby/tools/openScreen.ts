import { pfbm } from '#framework/ui/pfbm';

/** Opens a screen of the lobby above all others; the shop on a page of its own. */
export function openScreen(name: string, page = 'gold'): void {
  const screen = pfbm.async().ui(name).show();
  if (name === 'StoreLayer') screen.callFun('onInitData', { type: page });
  else screen.callFun('onRestData');
  screen.autoTop();
}
