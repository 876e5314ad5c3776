import { localStore } from '#engine';

/** Lists that outlast the run: the search paths that were installed last, and the folders that they belong to. */
export const SEARCH_PATHS = 'UpdateSearchPaths';
export const SEARCH_PATH_NAMES = 'UpdateSearchPathsName';

/** A list that can't be read counts as empty. */
export function storedPaths(key: string): string[] {
  try {
    const list = JSON.parse(localStore.getItem(key) ?? '[]');
    return Array.isArray(list) ? list.filter(path => typeof path === 'string') : [];
  } catch {
    return [];
  }
}

export const storePaths = (key: string, list: string[]): void =>
  localStore.setItem(key, JSON.stringify(list));
