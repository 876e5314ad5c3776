import { DAY, HOUR } from '#framework/format/times';
import { ENDLESS, FOR_EVER, NEVER } from './catalogue/prop';

/** For how many days a prop is had: "30天". */
export const daysText = (days: number, forEver = FOR_EVER): string =>
  days >= forEver ? ENDLESS : `${days}天`;

/** What is left of a prop that lasts until a time in seconds. */
export function getPropEndTimeStr(end?: number | null): string {
  if (!end || end === NEVER) return ENDLESS;
  const left = end - Math.floor(Date.now() / 1000);
  if (left > DAY) return daysText(Math.floor(left / DAY));
  return left < HOUR ? '小于1小时' : `${Math.floor(left / HOUR)}小时`;
}
