import { localStore } from '#engine';

export interface CachedActInfo<T = unknown> {
  info: T;
  /** When the reply was stored. Whether it still holds is up to the feature. */
  date: number;
}

const keyOf = (numid: number | string, owner: string, op: string): string =>
  `ZW_ACTINFO_${owner}_${op}_${numid}`;

/** Keeps the reply of an activity server, named after who asked and what for. */
export function saveActInfoToCache(info: unknown, numid: number | string, owner: string, op: string): void {
  localStore.setItem(keyOf(numid, owner, op), JSON.stringify({ info, date: Date.now() }));
}

export function readActInfoFromCache<T = unknown>(
  numid: number | string,
  owner: string,
  op: string,
): CachedActInfo<T> | null {
  const key = keyOf(numid, owner, op);
  try {
    return JSON.parse(localStore.getItem(key) || 'null');
  } catch {
    console.error(`${key} loadActInfoFromCache err`);
    return null;
  }
}
