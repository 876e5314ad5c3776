import { pfbm } from '#framework/ui/pfbm';
import { HallData } from '#lobby/base/data/hallData';
import type { Opening } from '#lobby/base/screens/screenName';

/** How many games have a tile in the collection edition's lobby. */
export const GRID_PLACES = 5;

/** Opens the screen with all games that have no tile in the lobby. */
export function openMoreGameList(): Opening<'moreGameList'> {
  const others = HallData.getGameListConfig().slice(GRID_PLACES);
  const screen = pfbm.async().ui('moreGameList').show();
  if (others.length) screen.callFun('setItems', others);
  return screen.autoTop();
}
