import { getBundle } from '#engine';
import { GAME_ID_STR } from '../../model/config/gameConfig';

/** Of the tiles, the dice and the popups, which are put together in mid-play. */
const FOLDERS = /^res\/texture\/(mah|centre|claims)\//;

/**
 * A picture is drawn when it is first shown, unless it has been loaded by its own name. A tile would then lie blank
 * for a moment, and its face would hold up a frame on its way to the graphics card.
 */
export function drawAhead(): void {
  const bundle = getBundle(GAME_ID_STR);
  for (const { path, kind } of bundle?.entries ?? [])
    if (kind === 'picture' && FOLDERS.test(path)) bundle?.load(path, 'frame', null, () => {});
}
