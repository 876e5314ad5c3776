import { getHourAndMinute } from '#lobby/base/tools/timeTexts';

const HOUR = 3600;
const DAY = 24 * HOUR;

export const OVER = '已结束';

/** Days and hours. */
export function getTimeStr(seconds: number): string {
  const left = Math.max(0, seconds - 1);
  if (left < HOUR) return '小于1小时';
  const days = left >= DAY ? `${Math.floor(left / DAY)}天` : '';
  return `${days}${Math.floor((left % DAY) / HOUR)}时`;
}

/** The two largest units of days, hours and minutes. */
export function secToTime(seconds: number): string {
  const left = Math.max(0, seconds - 1);
  const minutes = `${Math.floor((left % HOUR) / 60)}分`;
  if (left > DAY) return `${Math.floor(left / DAY)}天${Math.floor((left % DAY) / HOUR)}时`;
  return left > HOUR ? `${Math.floor(left / HOUR)}时${minutes}` : `${Math.floor(left / 60)}分`;
}

export const hoursAndMinutes = (seconds: number): string =>
  `${Math.floor(seconds / HOUR)}时${Math.floor(seconds / 60) % 60}分`;

/** 01:01 stands for hours and minutes, in the last hour for minutes and seconds. */
export function clockText(seconds: number): string {
  const { hour, hourString, minuteString, secString } = getHourAndMinute(seconds);
  return hour > 0 ? `${hourString}:${minuteString}` : `${minuteString}:${secString}`;
}
