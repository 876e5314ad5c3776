import { type KeyValueStore, memoryStore } from '#engine/host/storage';

/** What outlasts a page. */
export interface Device {
  store: KeyValueStore;
  /** Passwords and sessions. */
  credentials: Map<string, string>;
  /** What the desktop shell keeps in the page's place. */
  shellData: string;
}

export const newDevice = (): Device => ({
  store: memoryStore(),
  credentials: new Map(),
  shellData: '{}',
});
