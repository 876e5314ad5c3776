import { type Bundle, loadBundle } from '#engine';

/** How much of a bundle has arrived: a share of a total, or the record of a host that counts in percent. */
type Report = number | { progress: number; totalBytesWritten: number; totalBytesExpectedToWrite: number };

type FileProgress = (
  /** Percent of the bundle, then of all. */
  download: number,
  overall: number,
  done: number,
  expected: number,
  index: number,
  count: number,
  name: string,
) => void;
type BundleDone = (error: Error | null, overall: number, bundle: Bundle | undefined, name: string) => void;
type Results = Record<string, { err: Error | null; data?: Bundle }>;
type AllDone = (errors: Error[], overall: number, results: Results) => void;

/** The part of a bundle's progress that its download takes; the rest is for what follows it. */
const DOWNLOAD = 0.1;

export const BundleUtil = {
  /** Loads bundles one after another. One that fails does not stop the others. */
  loadBundles(
    names: string[],
    onFileProgress?: FileProgress | null,
    onBundleDone?: BundleDone | null,
    onAllDone?: AllDone,
  ): void {
    const errors: Error[] = [];
    const results: Results = {};
    const each = 100 / names.length;
    const next = (index: number) => {
      if (index === names.length) {
        onAllDone?.(errors, 100, results);
        return;
      }
      const name = names[index];
      let booked = index * each;
      let weight = DOWNLOAD;
      const report = (part: Report, total: number) => {
        const [download, done, expected] = read(part, total);
        const overall = booked + (download * weight) / names.length;
        onFileProgress?.(download, overall, done, expected, index + 1, names.length, name);
        if (download !== 100 || weight !== DOWNLOAD) return;
        booked += each * DOWNLOAD;
        weight = 1 - DOWNLOAD;
      };
      loadBundle(name, report as (part: number, total: number) => void, (err, data) => {
        if (err) errors.push(err);
        results[name] = { err, data };
        onBundleDone?.(err, (index + 1) * each, data, name);
        next(index + 1);
      });
    };
    next(0);
  },
};

function read(part: Report, total: number): [download: number, done: number, expected: number] {
  if (typeof part === 'number') return [total ? (part / total) * 100 : 0, part, total];
  return [part.progress, part.totalBytesWritten, part.totalBytesExpectedToWrite];
}
