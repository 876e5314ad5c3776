import type { Asset } from '#engine';
import {
  type FileLoad,
  type FolderLoad,
  type LoadDone,
  type LoadError,
  type LoadProgress,
  type LoadType,
  load,
  loadDir,
  preload,
  preloadDir,
} from './loading';

/** A folder of a bundle to load, or with `fileName` a single file in it. */
export interface LoadItem {
  bundleName: string;
  path: string;
  fileName?: string;
  type?: LoadType;
}

type ItemProgress = (
  finished: number,
  total: number,
  item?: unknown,
  estimate?: number,
  index?: number,
  count?: number,
) => void;
type ItemDone = (error: LoadError, assets: Asset[], cached: unknown, index?: number, count?: number) => void;
type AllDone = (error?: LoadError, assets?: Asset[], cached?: unknown, count?: number) => void;

interface ListLoad {
  (items: LoadItem | LoadItem[], allDone?: AllDone): void;
  (items: LoadItem | LoadItem[], eachDone: ItemDone | null | undefined, allDone?: AllDone): void;
  (
    items: LoadItem | LoadItem[],
    progress: ItemProgress | null | undefined,
    eachDone: ItemDone | null | undefined,
    allDone?: AllDone,
  ): void;
}

/**
 * Loads items one after another. A failed item does not stop the list; the last one is reported to `allDone` only.
 * An item given without a list is loaded as a folder.
 */
export const loadDirs: ListLoad = (items: LoadItem | LoadItem[], ...callbacks: unknown[]) =>
  run(items, callbacks, load, loadDir);

/** The same for fetching ahead: the folders of a list are loaded all the same, and so cached. */
export const preloadDirs: ListLoad = (items: LoadItem | LoadItem[], ...callbacks: unknown[]) =>
  run(items, callbacks, preload, preloadDir);

function run(
  items: LoadItem | LoadItem[],
  callbacks: unknown[],
  loadFile: FileLoad,
  loadSingle: FolderLoad | typeof preloadDir,
): void {
  const [allDone, eachDone, progress] = callbacks.reverse() as [AllDone?, ItemDone?, ItemProgress?];
  if (!Array.isArray(items)) {
    const report: LoadProgress = (finished, total, item) => progress?.(finished, total, item);
    loadSingle(items.bundleName, items.path, items.type, report, (...result) => {
      eachDone?.(...result);
      allDone?.(...result);
    });
    return;
  }
  const list = [...items];
  const count = list.length;
  const step = (index: number) => {
    const { bundleName, path, fileName, type } = list[index - 1];
    const report: LoadProgress = (finished, total, item, estimate) =>
      progress?.(finished, total, item, estimate, index, count);
    const done: LoadDone = (...result) => {
      if (index < count) {
        eachDone?.(...result, index, count);
        step(index + 1);
      } else if (fileName) allDone?.(...result, count);
      else allDone?.(...result);
    };
    if (fileName) loadFile(bundleName, path, fileName, type, report, done);
    else loadDir(bundleName, path, type, report, done);
  };
  if (count) step(1);
  else allDone?.();
}
