import { FOR_EVER, NEVER } from '../props/catalogue/prop';

const HOUR = 3600;
const DAY = 86_400;

const ENDLESS = '永久';

/** What is left of a prop that lasts until a time in seconds. */
export function getPropEndTimeStr(end?: number | null): string {
  if (!end || end === NEVER) return ENDLESS;
  const left = end - Math.floor(Date.now() / 1000);
  const days = Math.floor(left / DAY);
  if (left > DAY) return days >= FOR_EVER ? ENDLESS : `${days}天`;
  return left < HOUR ? '小于1小时' : `${Math.floor(left / HOUR)}小时`;
}

export const getDays = (seconds: number): number => Math.floor(seconds / DAY);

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
