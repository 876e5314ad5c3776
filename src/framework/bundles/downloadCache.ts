/** A host's own store of downloaded bundle files. A browser keeps its cache out of our sight and has none. */
export interface DownloadCache {
  hasAny(bundleName: string): boolean;
  has(bundleName: string, path: string): boolean;
}

let kept: DownloadCache | null = null;

export const getDownloadCache = (): DownloadCache | null => kept;

export const setDownloadCache = (cache: DownloadCache | null): void => {
  kept = cache;
};
