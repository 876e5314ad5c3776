import type { Asset } from '#engine';

/** Loaded assets of one kind, by bundle name and path. The cache holds one reference on each of them. */
export type AssetCache<T extends Asset> = Map<string, Map<string, T>>;

/** The bundle of operations that are given none. No bundle of this build has that name. */
export const defaultBundle = 'tpmj';

/** The path under which the caches know an asset: a frame is known by the path of its image. */
export const getAssetPath = ({ kind, path }: Asset, _bundleName?: string): string =>
  kind === 'frame' ? path.slice(0, Math.max(0, path.lastIndexOf('/'))) : path;

/** Stores assets and answers all that the bundle's cache then holds. */
export function store<T extends Asset>(
  cache: AssetCache<T>,
  bundleName: string,
  assets: T[],
): Record<string, T> {
  let known = cache.get(bundleName);
  if (!known) cache.set(bundleName, (known = new Map()));
  for (const asset of assets) {
    const path = getAssetPath(asset);
    const old = known.get(path);
    if (old === asset) continue;
    known.set(path, asset.addRef());
    old?.decRef();
  }
  return Object.fromEntries(known);
}
