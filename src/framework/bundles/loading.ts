import { type Asset, type AssetKind, type Bundle, getBundle } from '#engine';
import { pushSpines } from './spines';
import { pushSpriteFrames } from './spriteFrames';

/** What to load. "frame" and "skeleton" fill the caches; nothing loads every kind. */
export type LoadType = AssetKind | null | undefined;

/** "err": the bundle is not loaded, or has failed in this run. */
export type LoadError = Error | 'err' | null;

/** `estimate` is known for folders only: twice the number of their files. */
export type LoadProgress = (finished: number, total: number, item?: unknown, estimate?: number) => void;

/**
 * The third argument is the bundle's whole cache of frames or skeletal data after the load, for any other type the
 * loaded assets again, and an empty record after an error.
 */
export type LoadDone = (error: LoadError, assets: Asset[], cached: unknown) => void;

/** The last arguments of every load: (done), (type), (type, done) or (type, progress, done). */
export interface FileLoad {
  (bundleName: string, path: string, fileName: string, done?: LoadDone): void;
  (bundleName: string, path: string, fileName: string, type: LoadType, done?: LoadDone): void;
  (bundleName: string, path: string, fileName: string, type: LoadType, ...ends: Ends): void;
}

export interface FolderLoad {
  (bundleName: string, dir: string, done?: LoadDone): void;
  (bundleName: string, dir: string, type: LoadType, done?: LoadDone): void;
  (bundleName: string, dir: string, type: LoadType, ...ends: Ends): void;
}

type Ends = [progress: LoadProgress | null | undefined, done: LoadDone | null | undefined];

/** Bundles whose files were missing when they were last asked for. */
export const failBundleNames: string[] = [];

export const load: FileLoad = (bundleName: string, path: string, fileName: string, ...form: unknown[]) => {
  const { type, progress, done } = read(form);
  usable(bundleName, progress, done)?.load(
    `${path}/${fileName}`,
    type ?? null,
    progress ?? null,
    (error, asset) => end(`load ${bundleName}`, error, asset ? [asset] : [], done, keep(type, bundleName)),
  );
};

/** Loads everything of the type at or under a folder. Skeletal data come with the pictures that lie beside them. */
export const loadDir: FolderLoad = (bundleName: string, dir: string, ...form: unknown[]) => {
  const { type, progress, done } = read(form);
  const bundle = usable(bundleName, progress, done);
  if (!bundle) return;
  const estimate = 2 * bundle.entries.filter(e => e.path.includes(`${dir}/`)).length;
  bundle.loadDir(
    dir,
    type === 'skeleton' ? null : (type ?? null),
    (finished, total, item) => progress?.(finished, total, item, estimate),
    (error, assets = []) => end(`load ${bundleName}`, error, assets, done, keep(type, bundleName)),
  );
};

/** Fetches a file ahead of its use; the caches stay as they are. */
export const preload: FileLoad = (bundleName: string, path: string, fileName: string, ...form: unknown[]) => {
  const { type, progress, done } = read(form);
  const isCached = type === 'frame' || type === 'skeleton';
  usable(bundleName, progress, done)?.preload(`${path}/${fileName}`, type ?? null, (error, result) => {
    if (!error) progress?.(1, 1, result);
    end(`preload ${bundleName}`, error, result ? [result] : [], done, all => (isCached ? {} : all));
  });
};

export function preloadDir(
  bundleName: string,
  dir: string,
  type?: LoadType,
  progress?: LoadProgress,
  done?: LoadDone,
): void {
  usable(bundleName, progress, done)?.preloadDir(dir, type ?? null, progress, done as () => void);
}

interface Form {
  type?: LoadType;
  progress?: LoadProgress;
  done?: LoadDone;
}

function read([first, ...callbacks]: unknown[]): Form {
  if (typeof first === 'function') return { done: first as LoadDone };
  return { type: first, done: callbacks.pop(), progress: callbacks.pop() } as Form;
}

/** A loaded bundle whose files were not missing. The pictures of another one may have opened a failed one. */
export const usableBundle = (name: string): Bundle | null =>
  failBundleNames.includes(name) ? null : getBundle(name);

function usable(bundleName: string, progress?: LoadProgress, done?: LoadDone): Bundle | null {
  const bundle = usableBundle(bundleName);
  if (!bundle) {
    progress?.(1, 1);
    done?.('err', [], []);
  }
  return bundle;
}

type Keep = (assets: Asset[]) => unknown;

const keep =
  (type: LoadType, bundleName: string): Keep =>
  assets =>
    type === 'frame'
      ? pushSpriteFrames(assets, bundleName)
      : type === 'skeleton'
        ? pushSpines(assets, bundleName)
        : assets;

function end(what: string, error: Error | null, assets: Asset[], done: LoadDone | undefined, keep: Keep) {
  if (error) console.error(`${what} err`, error);
  const cached = error ? {} : keep(assets);
  done?.(error, assets, cached);
}
