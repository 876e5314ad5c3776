import { pfbm } from '#framework/ui/pfbm';
import { comingSoon } from './comingSoon';

/** Opens the screen of a feature above all others. About one that is still to be built the player is told. */
export const openFeature = (name: string): typeof pfbm =>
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
