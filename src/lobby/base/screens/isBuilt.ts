import { findPrefab } from '#framework/ui/loadPrefab';
import { pfbm } from '#framework/ui/pfbm';
import type { ScreenName } from './screenName';

/** Whether the screen of a feature is there yet. */
export function isBuilt(screen: ScreenName): boolean {
  const place = findPrefab(pfbm.prefabNams, screen);
  return !!place?.bundle?.has(place.path, 'prefab');
}
