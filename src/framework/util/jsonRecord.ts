import { localStore } from '#engine';

export type JsonRecord = Record<string, any>;

export const isObject = (value: unknown): value is JsonRecord => typeof value === 'object' && value !== null;

/** The record that local storage holds under a key. A text that is no record counts as none. */
export function storedRecord(key: string): JsonRecord | null {
  try {
    const stored = JSON.parse(localStore.getItem(key) ?? '');
    return isObject(stored) && !Array.isArray(stored) ? stored : null;
  } catch {
    return null;
  }
}

export function storeRecord(key: string, record: JsonRecord): void {
  localStore.setItem(key, JSON.stringify(record));
}

/** Sets some fields of a stored record and leaves the others. */
export function changeRecord(key: string, fields: JsonRecord): void {
  storeRecord(key, { ...storedRecord(key), ...fields });
}
