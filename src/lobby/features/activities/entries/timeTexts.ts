import { DAY, getHourAndMinute, HOUR, spanOf } from '#lobby/base/tools/timeTexts';

export const OVER = '已结束';

/** Days and hours. */
export function getTimeStr(seconds: number): string {
  const { days, hours } = spanOf(Math.max(0, seconds - 1));
  if (days) return `${days}天${hours}时`;
  return hours ? `${hours}时` : '小于1小时';
}

/** The two largest units of days, hours and minutes. */
export function secToTime(seconds: number): string {
  const left = Math.max(0, seconds - 1);
  const { days, hours } = spanOf(left);
  if (left > DAY) return `${days}天${hours}时`;
  return left > HOUR ? hoursAndMinutes(left) : `${Math.floor(left / 60)}分`;
}

export const hoursAndMinutes = (seconds: number): string =>
  `${Math.floor(seconds / HOUR)}时${Math.floor(seconds / 60) % 60}分`;

/** 01:01 stands for hours and minutes, in the last hour for minutes and seconds. */
export function clockText(seconds: number): string {
  const { hour, hourString, minuteString, secString } = getHourAndMinute(seconds);
  return hour > 0 ? `${hourString}:${minuteString}` : `${minuteString}:${secString}`;
}
