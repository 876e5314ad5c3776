import { pfbm } from '#framework/ui/pfbm';
import { comingSoon } from './comingSoon';
import type { Opening, ScreenName } from './screenName';

/** Opens the screen of a feature above all others. About one that is still to be built the player is told. */
export const openFeature = <Name extends ScreenName>(name: Name): Opening<Name> =>
  pfbm
    .async()
    .ui(name)
    .cb(found => {
      if (found?.newNode) return;
      comingSoon();
      throw new Error(`the screen "${name}" is still to be built`);
    })
    .show()
    .autoTop();
