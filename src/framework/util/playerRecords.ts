import { isObject, type JsonRecord, storedRecord, storeRecord } from './jsonRecord';

/** One record holds what the features keep: per player under the player number, and beside that for all players. */
const KEY = '_localData_';

type PlayerNumber = number | string;

/** The fields of an object go into the stored object; any other value takes the place of the old one. */
function put(records: JsonRecord, key: string, value: unknown): void {
  if (isObject(value) && isObject(records[key])) Object.assign(records[key], value);
  else records[key] = value;
}

/** What the stored value lacks comes from the default. */
function take(records: JsonRecord | null, key: string, byDefault: any): any {
  const stored = records?.[key];
  if (isObject(stored) && isObject(byDefault))
    for (const field in byDefault) stored[field] ??= byDefault[field];
  return stored ?? byDefault;
}

export function saveLocalDataByNumid(numid: PlayerNumber, key: string, value: unknown): void {
  const records = storedRecord(KEY) ?? {};
  if (!isObject(records[numid])) records[numid] = {};
  put(records[numid], key, value);
  storeRecord(KEY, records);
}

export function readLocalDataByNumid<T = any>(numid: PlayerNumber, key: string, byDefault?: T): T {
  return take(storedRecord(KEY)?.[numid], key, byDefault);
}

export function saveLocalData(key: string, value: unknown): void {
  const records = storedRecord(KEY) ?? {};
  put(records, key, value);
  storeRecord(KEY, records);
}

export function readLocalData<T = any>(key: string, byDefault?: T): T {
  return take(storedRecord(KEY), key, byDefault);
}
