import { pfbm } from '#framework/ui/pfbm';
import { HallData } from '#lobby/base/data/hallData';
import type { Opening } from '#lobby/base/screens/screenName';
import { GRID_PLACES } from '#lobby/base/tools/lobbyToolUtil';

/** Opens the screen with all games that have no tile in the lobby. */
export function openMoreGameList(): Opening<'moreGameList'> {
  const others = HallData.getGameListConfig().slice(GRID_PLACES);
  const screen = pfbm.async().ui('moreGameList').show();
  if (others.length) screen.callFun('setItems', others);
  return screen.autoTop();
}
