/** The operations of the key-value store; a host may redirect each of them. */
export interface KeyValueStore {
  getItem(key: string): string | null;
  setItem(key: string, value: string): void;
  removeItem(key: string): void;
  clear(): void;
  key(index: number): string | null;
}

/** A store that lasts as long as the process, for hosts without one and for tests. */
export function memoryStore(): KeyValueStore {
  const items = new Map<string, string>();
  return {
    getItem: key => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, String(value)),
    removeItem: key => void items.delete(key),
    clear: () => items.clear(),
    key: index => [...items.keys()][index] ?? null,
  };
}

/** A browser's store is small. What finds no room in it lasts as long as the page. */
export function roomy(store: Storage): KeyValueStore {
  const rest = memoryStore();
  return {
    getItem: key => rest.getItem(key) ?? store.getItem(key),
    setItem(key, value) {
      rest.removeItem(key);
      try {
        store.setItem(key, value);
      } catch {
        console.warn(`the device has no room left for ${key}`);
        rest.setItem(key, value);
      }
    },
    removeItem(key) {
      rest.removeItem(key);
      store.removeItem(key);
    },
    clear() {
      rest.clear();
      store.clear();
    },
    key: index => store.key(index),
  };
}

/** A browser may refuse access to its stores, and Node has none. */
export function openStorage(kind: 'localStorage' | 'sessionStorage'): KeyValueStore {
  try {
    const store = typeof document === 'undefined' ? null : globalThis[kind];
    return store ? roomy(store) : memoryStore();
  } catch {
    return memoryStore();
  }
}

/** Lasts beyond the run. */
export const localStore: KeyValueStore = openStorage('localStorage');
/** Lasts as long as the page's tab. */
export const pageStore: KeyValueStore = openStorage('sessionStorage');
