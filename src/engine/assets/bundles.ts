import { later } from '../later';
import type { Bundle, Done, LoadProgress } from './bundle';

/** It is handed in, because a bundle's pictures and screens look into the list of bundles in their turn. */
type BundleMaker = (name: string, progress: (part: number) => void) => Promise<Bundle>;

let make: BundleMaker = async name => {
  throw new Error(`no bundle "${name}"`);
};

const loaded = new Map<string, Bundle>();
const loading = new Map<string, Promise<Bundle>>();

export const setBundleMaker = (maker: BundleMaker): void => {
  make = maker;
};

/** The loaded bundles in the order in which they were loaded. */
export const getBundles = (): Bundle[] => [...loaded.values()];
export const getBundle = (name: string): Bundle | null => loaded.get(name) ?? null;

/** Puts a bundle among the loaded ones without loading it. */
export function addBundle(bundle: Bundle): Bundle {
  loaded.set(bundle.name, bundle);
  return bundle;
}

/** The bundle and its assets go; a later load fetches it again. */
export function removeBundle(bundle: Bundle): void {
  if (loaded.get(bundle.name) === bundle) loaded.delete(bundle.name);
  bundle.releaseAll();
}

export function openBundle(name: string, progress?: (part: number) => void): Promise<Bundle> {
  const known = loaded.get(name);
  if (known) return Promise.resolve(known);
  let pending = loading.get(name);
  if (!pending) {
    pending = make(name, progress ?? (() => {}))
      .then(addBundle)
      .finally(() => loading.delete(name));
    loading.set(name, pending);
  }
  return pending;
}

export function loadBundle(name: string, progress: LoadProgress | null, done: Done<Bundle>): void {
  openBundle(name, part => progress?.(part, 1)).then(
    bundle => later(() => done(null, bundle)),
    (error: Error) => later(() => done(error)),
  );
}
