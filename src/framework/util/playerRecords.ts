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
function take<T>(records: unknown, key: string, byDefault?: T): T {
  const stored = isObject(records) ? records[key] : undefined;
  if (isObject(stored) && isObject(byDefault))
    for (const field in byDefault) stored[field] ??= byDefault[field];
  return (stored ?? byDefault) as T;
}

export function saveLocalDataByNumid(numid: PlayerNumber, key: string, value: unknown): void {
  const records = storedRecord(KEY) ?? {};
  const own = isObject(records[numid]) ? records[numid] : {};
  put(own, key, value);
  storeRecord(KEY, { ...records, [numid]: own });
}

export function readLocalDataByNumid<T = unknown>(numid: PlayerNumber, key: string, byDefault?: T): T {
  return take(storedRecord(KEY)?.[numid], key, byDefault);
}

export function saveLocalData(key: string, value: unknown): void {
  const records = storedRecord(KEY) ?? {};
  put(records, key, value);
  storeRecord(KEY, records);
}

export function readLocalData<T = unknown>(key: string, byDefault?: T): T {
  return take(storedRecord(KEY), key, byDefault);
}
