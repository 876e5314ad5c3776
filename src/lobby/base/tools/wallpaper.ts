import { type Node, visible } from '#engine';
import { dressOffers } from '../props/dressOffers';
import { PropConfig } from '../props/propConfig';
import { getBgIndexByPropType } from './dressIndex';

/**
 * Makes room for the wallpaper at a place in the shop's list, at first the player's own: one of two nodes shows it,
 * depending on whether it moves. Answers the picture for the still one. A screen keeps what it has where there is
 * nothing to show.
 */
export function showWallpaper(still: Node, moving: Node, place = getBgIndexByPropType()): string | undefined {
  const { pic, spine } = PropConfig.lobbyFashionBgProp[dressOffers.lobbyFashionBgList[place]?.propid] ?? {};
  if (!pic && !spine) return undefined;
  still.active = !spine;
  moving.active = !!spine;
  if (!spine) return pic;
  moving.scale = Math.max(1, visible.height / moving.height);
  return undefined;
}
