import { isAndroidMode, isIOSMode } from './builds';

/** A deep copy of what JSON can hold. */
export const clone = <T>(value: T): T => (value === undefined ? value : JSON.parse(JSON.stringify(value)));

/** Keeps the first occurrence of every value, or with a `mode` other than 0 the last. */
export function uniqueArray<T>(list: T[], mode = 0): T[] {
  return mode === 0 ? [...new Set(list)] : [...new Set([...list].reverse())].reverse();
}

/** All own properties as a plain record, the hidden ones too; a desktop build gets the object itself. */
export function getPro(obj: object): object {
  if (!isIOSMode() && !isAndroidMode()) return obj;
  const names = Object.getOwnPropertyNames(obj).filter(name => name !== 'constructor');
  return Object.fromEntries(names.map(name => [name, Reflect.get(obj, name)]));
}

/** One key for a player: the area in the upper half of 64 bits, the number in the lower. 0 stands for nobody. */
export const MAKEUSERID = (areaid: number | string, numid: number | string): number =>
  Number(areaid) * 2 ** 32 + Number(numid);
