import { type KeyValueStore, memoryStore } from '#engine/host/storage';

/** What outlasts a page. */
export interface Device {
  store: KeyValueStore;
  /** Passwords and sessions. */
  credentials: KeyValueStore;
  /** What the desktop shell keeps in the page's place. */
  shellData: string;
}

export const newDevice = (): Device => ({
  store: memoryStore(),
  credentials: memoryStore(),
  shellData: '{}',
});
