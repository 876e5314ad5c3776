import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { comingSoon } from './comingSoon';
import type { Opening, ScreenName } from './screenName';

/**
 * Opens the screen of a feature above all others. About one that is still to be built the player is told. Either way
 * `waited` is called when there is nothing more to wait for. With a `bundle` its screen opens, not the skin's.
 */
export const openFeature = <Name extends ScreenName>(
  name: Name,
  waited?: () => void,
  bundle = '',
): Opening<Name> =>
  pfbm
    .async()
    .ui(name, '', bundle)
    .cb(found => {
      waited?.();
      if (found?.newNode) return;
      if (found?.isLost) pfbm.tellOfLoss?.(name);
      else comingSoon();
      throw new Error(`the screen "${name}" can't be opened`);
    })
    .show()
    .autoTop();

Hall.add('openFeature', openFeature);

declare module '#framework/hall' {
  interface HallServices {
    openFeature: typeof openFeature;
  }
}
