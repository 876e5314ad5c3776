import { localStore } from '#engine/host/storage';

export type JsonRecord = Record<string, unknown>;

export const isObject = (value: unknown): value is JsonRecord => typeof value === 'object' && value !== null;

/** The record that a text holds as JSON; null for any other text. */
export function recordIn(text: string): JsonRecord | null {
  try {
    const record: unknown = JSON.parse(text);
    return isObject(record) && !Array.isArray(record) ? record : null;
  } catch {
    return null;
  }
}

/** The record that local storage holds under a key. */
export const storedRecord = (key: string): JsonRecord | null => recordIn(localStore.getItem(key) ?? '');

export function storeRecord(key: string, record: object): void {
  localStore.setItem(key, JSON.stringify(record));
}

/** Sets some fields of a stored record and leaves the others. */
export function changeRecord(key: string, fields: object): void {
  storeRecord(key, { ...storedRecord(key), ...fields });
}
