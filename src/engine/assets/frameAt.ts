import { building } from '../building';
import { getBundle } from './bundles';
import type { Frame } from './picture';

/**
 * The frame at an address: "bundle:path", or a path in the bundle whose screen is being built. It can be shown at
 * once; its pixels may follow.
 */
export function frameAt(address: string): Frame | null {
  const cut = address.indexOf(':');
  const bundle = getBundle(cut < 0 ? building.bundleName : address.slice(0, cut));
  return bundle?.frameNow(address.slice(cut + 1)) ?? null;
}
