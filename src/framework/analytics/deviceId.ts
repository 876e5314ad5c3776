import { localStore } from '#engine';
import { randomId } from '../util/randomId';

const KEY = 'LOCAL_UUID_RANDOM_KESTREL';

/** The id of this device. It is all that a guest has to log in with, so it must not be guessable. */
export function storedDeviceId(): string {
  const known = localStore.getItem(KEY);
  if (known) return known;
  const made = randomId();
  localStore.setItem(KEY, made);
  return made;
}
