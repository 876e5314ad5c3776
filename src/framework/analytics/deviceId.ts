import { localStore } from '#engine';
import { guidText } from '../util/session';

const KEY = 'LOCAL_UUID_RANDOM_KESTREL';

/** The id of this device. It is all that a guest has to log in with, so it must not be guessable. */
export function storedDeviceId(): string {
  const known = localStore.getItem(KEY);
  if (known) return known;
  const made = randomUUID();
  localStore.setItem(KEY, made);
  return made;
}

/** A version 4 UUID in capitals. The browser's own function works on secure pages only. */
function randomUUID(): string {
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6] & 0x0f) | 0x40;
  bytes[8] = (bytes[8] & 0x3f) | 0x80;
  return guidText(bytes);
}
