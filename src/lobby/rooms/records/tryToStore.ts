import { localStore } from '#engine';

/** Keeps a text on the device, unless there is no room left for it: recorded games need a lot. */
export function tryToStore(key: string, text: string): boolean {
  try {
    localStore.setItem(key, text);
    return true;
  } catch (error) {
    console.warn(`the device can't keep ${key}`, error);
    return false;
  }
}
