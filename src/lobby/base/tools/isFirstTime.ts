import { localStore } from '#engine';

/** True once on this device for each key, under which the mark is then stored. */
export function isFirstTime(key: string, mark = '1'): boolean {
  if (localStore.getItem(key)) return false;
  localStore.setItem(key, mark);
  return true;
}
