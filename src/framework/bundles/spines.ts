import { type Asset, getBundle, later } from '#engine';
import type { SkeletonData } from '#engine/animation/puppetPlayer';
import { type AssetCache, defaultBundle, store } from './assetCache';

/** Skeletal data: what a `Skeleton` plays. */
export type Spine = SkeletonData;

export type SpineDone = (error: Error | null, data?: Spine, cached?: Record<string, Spine>) => void;

/** Stands for skeletal data that are still loading: whoever wants them puts a function of its own here. */
export interface SpineHolder {
  asyncCb: SpineDone;
}

export const spineMaps: AssetCache<Spine> = new Map();

export const isSpine = (value: unknown): value is Spine => (value as Asset | null)?.kind === 'skeleton';

export const pushSpines = (assets: Asset[], bundleName = defaultBundle): Record<string, Spine> =>
  store(spineMaps, bundleName, assets.filter(isSpine));

/** The cached data, or a holder whose function is called when the load that this starts has ended. */
export function getSpine(path: string, bundleName = defaultBundle): Spine | SpineHolder {
  const known = spineMaps.get(bundleName)?.get(path);
  if (known) return known;
  if (!spineMaps.has(bundleName)) spineMaps.set(bundleName, new Map());
  const holder: SpineHolder = { asyncCb() {} };
  getSpineAsync(path, bundleName, holder);
  return holder;
}

/** Calls back at once with cached data, else after loading them. Does nothing for a bundle without a cache of skeletal data. */
export function getSpineAsync(
  path: string,
  bundleName: string | undefined,
  back: SpineDone | SpineHolder,
): void {
  const name = bundleName ?? defaultBundle;
  const cached = spineMaps.get(name);
  if (!cached || !path) return;
  const done: SpineDone = (...result) =>
    typeof back === 'function' ? back(...result) : back.asyncCb(...result);
  const failed = (error: Error) => {
    console.error(`load ${name} err`, error);
    done(error);
  };
  const known = cached.get(path);
  const bundle = getBundle(name);
  if (known) done(null, known);
  else if (!bundle) later(() => failed(new Error(`the bundle "${name}" is not loaded`)));
  else
    bundle.load(path, 'skeleton', null, (error, data) =>
      error ? failed(error) : done(null, data, pushSpines([data], name)),
    );
}
