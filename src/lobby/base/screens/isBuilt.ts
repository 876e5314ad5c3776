import { pfbm } from '#framework/ui/pfbm';
import type { ScreenName } from './screenName';

/** Whether the screen of a feature is there yet. */
export const isBuilt = (screen: ScreenName): boolean => pfbm.hasPrefab(screen);
