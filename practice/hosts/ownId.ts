import { openStorage } from '#engine/host/storage';

/** An id that this browser has made up for itself and keeps under the name. */
export function ownId(name: string): string {
  const store = openStorage('localStorage');
  const id = store.getItem(name) ?? String(crypto.getRandomValues(new BigUint64Array(1)));
  store.setItem(name, id);
  return id;
}
