import { type Bundle, getBundle, loadBundle } from '#engine';
import { uniqueArray } from '../util/values';
import { getDownloadCache } from './downloadCache';
import { type LoadError, loadDir } from './loading';

export { uniqueArray };

/** True as well for a host without a download cache: there every bundle is as near as any other. */
export const hasRemoteBundleCache = (bundleName: string): boolean =>
  getDownloadCache()?.hasAny(bundleName) ?? true;

/** Loads a bundle that needs no download and answers 0 with the result; answers 1 for any other. */
export function isNeedDownBundle(
  bundleName: string,
  cb: (state: 0 | 1, error?: Error | null, bundle?: Bundle) => void,
): void {
  if (hasRemoteBundleCache(bundleName)) {
    console.log('[远程包资源包 sound]：在缓存中');
    loadBundle(bundleName, null, (error, bundle) => cb(0, error, bundle));
  } else {
    console.log('[远程包资源包 sound]：不在缓存中');
    cb(1);
  }
}

/** The paths of a loaded bundle whose files have not been downloaded yet. */
export function checkCatch(bundleName: string): string[] {
  const cache = getDownloadCache();
  const paths = uniqueArray(getBundle(bundleName)?.entries.map(e => e.path) ?? []);
  return cache ? paths.filter(path => !cache.has(bundleName, path)) : [];
}

type ResDone = (error: LoadError, result?: unknown) => void;

/** Calls back once, when the last path has ended, with an error if any path failed. Without paths it never does. */
export const preloadBundleRes = (bundleName: string, paths: string[], cb?: ResDone): void =>
  each(bundleName, paths, (bundle, path, done) => bundle.preload(path, null, done), cb);

export const loadBundleRes = (bundleName: string, paths: string[], cb?: ResDone): void =>
  each(bundleName, paths, (bundle, path, done) => bundle.load(path, null, null, done), cb);

function each(
  bundleName: string,
  paths: string[],
  start: (bundle: Bundle, path: string, done: (error: Error | null, result?: unknown) => void) => void,
  cb?: ResDone,
): void {
  const bundle = getBundle(bundleName);
  let open = paths.length;
  let failed: Error | null = null;
  if (!bundle && open) cb?.('err');
  if (!bundle) return;
  for (const path of paths) {
    start(bundle, path, (error, result) => {
      failed ??= error;
      if (--open === 0) cb?.(failed, result);
    });
  }
}

/** Brings a remote bundle up to date in the download cache and loads all of it. */
export function checkPackList(bundleName: string): void {
  const fill = (isNew: boolean) => {
    const missing = checkCatch(bundleName);
    if (missing.length)
      preloadBundleRes(bundleName, missing, error =>
        console.log(`preload ${bundleName}, ${missing.length} missing`, error),
      );
    if (missing.length || isNew)
      loadDir(bundleName, '/', error => console.log(`load all of ${bundleName}`, error));
  };
  if (getBundle(bundleName)) fill(false);
  else
    loadBundle(bundleName, null, error => {
      if (error) console.error(`load ${bundleName} err`, error);
      else fill(true);
    });
}
