import { ENDLESS, FOR_EVER, NEVER } from '../props/catalogue/prop';

export const HOUR = 3600;
export const DAY = 86_400;
export const WEEK = 7 * DAY;
export const DAY_MS = 1000 * DAY;

/** What is left of a prop that lasts until a time in seconds. */
export function getPropEndTimeStr(end?: number | null): string {
  if (!end || end === NEVER) return ENDLESS;
  const left = end - Math.floor(Date.now() / 1000);
  const days = Math.floor(left / DAY);
  if (left > DAY) return days >= FOR_EVER ? ENDLESS : `${days}天`;
  return left < HOUR ? '小于1小时' : `${Math.floor(left / HOUR)}小时`;
}

export const getDays = (seconds: number): number => Math.floor(seconds / DAY);

/** So many seconds in whole days, and what is left of each unit in the next smaller one. */
export const spanOf = (total: number) => ({
  days: getDays(total),
  hours: Math.floor((total % DAY) / HOUR),
  minutes: Math.floor((total % HOUR) / 60),
  seconds: total % 60,
});

/** As "2天3小时0分". */
export function threeUnitsText(total: number): string {
  const { days, hours, minutes } = spanOf(total);
  return `${days}天${hours}小时${minutes}分`;
}

/** The two largest units. Exactly a day is "24小时0分钟", and exactly an hour "60分钟0秒". */
export function twoUnitsText(total: number): string {
  const { days, hours, minutes, seconds } = spanOf(total);
  if (total > DAY) return `${days}天${hours}小时`;
  if (total > HOUR) return `${Math.floor(total / HOUR)}小时${minutes}分钟`;
  return `${Math.floor(total / 60)}分钟${seconds}秒`;
}

/** For clocks that count down. */
export function getHourAndMinute(seconds: number) {
  const hour = Math.floor(seconds / HOUR);
  const minute = Math.floor((seconds % HOUR) / 60);
  const sec = seconds % 60;
  return {
    hour,
    minute,
    sec,
    hourString: twoDigits(hour),
    minuteString: twoDigits(minute),
    secString: twoDigits(sec),
  };
}

const twoDigits = (value: number): string => String(value).padStart(2, '0');
