import { Bundle } from './bundle';
import { setBundleMaker } from './bundles';
import type { Entry, Listing } from './entries';

/** Where the files of a bundle come from: the build's chunks, or a test's own lists. */
export type BundleSource = (name: string, progress: (part: number) => void) => Promise<Entry[] | Listing>;

export const setBundleSource = (source: BundleSource): void =>
  setBundleMaker(async (name, progress) => {
    const found = await source(name, progress);
    return Array.isArray(found) ? new Bundle(name, found) : new Bundle(name, found.entries, found.rest);
  });
