import { Hall } from '#framework/hall';
import { pfbm } from '#framework/ui/pfbm';
import { showToast } from '../boxes/openBoxes';
import type { Opening, ScreenName } from './screenName';

/**
 * Opens the screen of a feature above all others. When it can't be had the player is told. Either way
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
      // An ad or a notice can name a screen that this client doesn't have.
      else showToast('暂时无法打开，请稍后再试~');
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
