import { prefixInteger } from './prefixInteger';

// How long something goes on, in seconds, as players read it. Each form tells how a day, an hour, a minute and a second
// look, or 3661 seconds on a clock, and where it belongs.

export const HOUR = 3600;
export const DAY = 86_400;
export const WEEK = 7 * DAY;
export const DAY_MS = 1000 * DAY;

export const getDays = (seconds: number): number => Math.floor(seconds / DAY);

/** So many seconds in whole days, and what is left of each unit in the next smaller one. */
const spanOf = (total: number) => ({
  days: getDays(total),
  hours: Math.floor((total % DAY) / HOUR),
  minutes: Math.floor((total % HOUR) / 60),
  seconds: total % 60,
});

/** Whole seconds until a time in milliseconds. */
export const secondsUntil = (time: number): number => Math.max(0, Math.ceil((time - Date.now()) / 1000));

/** "61:01": offers that soon end. */
export const minutesClock = (seconds: number): string =>
  `${prefixInteger(Math.floor(seconds / 60), 2, false)}:${prefixInteger(seconds % 60, 2)}`;

/** "01:01" for hours and minutes, in the last hour for minutes and seconds: the lobby's hourly award. */
export function shortClock(seconds: number): string {
  const { hour, hourString, minuteString, secString } = getHourAndMinute(seconds);
  return hour > 0 ? `${hourString}:${minuteString}` : `${minuteString}:${secString}`;
}

/** "01:01:01": what is free again, or on offer again, after some hours. */
export function fullClock(seconds: number): string {
  const { hourString, minuteString, secString } = getHourAndMinute(Math.floor(seconds));
  return `${hourString}:${minuteString}:${secString}`;
}

/** For clocks that show each unit by itself. */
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

/** "1天1小时1分": cards, and the mystery gift. */
export function threeUnitsText(total: number): string {
  const { days, hours, minutes } = spanOf(total);
  return `${days}天${hours}小时${minutes}分`;
}

/** "1天1小时", the two largest units: the day's offers. Exactly a day is "24小时0分钟", and an hour "60分钟0秒". */
export function twoUnitsText(total: number): string {
  const { days, hours, minutes, seconds } = spanOf(total);
  if (total > DAY) return `${days}天${hours}小时`;
  if (total > HOUR) return `${Math.floor(total / HOUR)}小时${minutes}分钟`;
  return `${Math.floor(total / 60)}分钟${seconds}秒`;
}

/** "1天", the largest unit alone: the boards of the online match. Exactly a day is "24小时", and a minute "60秒". */
export function oneUnitText(total: number): string {
  if (total > DAY) return `${getDays(total)}天`;
  if (total > HOUR) return `${Math.floor(total / HOUR)}小时`;
  return total > 60 ? `${Math.floor(total / 60)}分` : `${Math.floor(total)}秒`;
}

/** "25小时1分1秒" without the units that are 0: the start of the grand match. Exactly an hour is "60分", and so on. */
export function allUnitsText(total: number): string {
  if (total > HOUR) return `${Math.floor(total / HOUR)}小时${allUnitsText(total % HOUR)}`;
  if (total > 60) return `${Math.floor(total / 60)}分${allUnitsText(total % 60)}`;
  return total > 0 ? `${total}秒` : '';
}

/** "1天1小时": the tasks of a player who has come back. */
export function daysAndHours(total: number): string {
  const { days, hours } = spanOf(total);
  return `${days}天${hours}小时`;
}

/** "1天:01时:01分": the wallpapers that the player has for a time. */
export function daysClock(total: number): string {
  const { hourString, minuteString } = getHourAndMinute(total % DAY);
  return `${getDays(total)}天:${hourString}时:${minuteString}分`;
}

// With 时 for the hours, where there is little room.

/** "1天1时1分": sales of the prize exchange. */
export function threeShortUnits(total: number): string {
  const { days, hours, minutes } = spanOf(total);
  return `${days}天${hours}时${minutes}分`;
}

/** "25时1分": gold that never ends, and the play pass at a table. */
export const hoursAndMinutes = (total: number): string =>
  `${Math.floor(total / HOUR)}时${Math.floor(total / 60) % 60}分`;

/** "1天1时", then "1时1分", then "1分": the lobby's play pass. The running second doesn't count. */
export function twoShortUnits(total: number): string {
  const left = Math.max(0, total - 1);
  const { days, hours } = spanOf(left);
  if (left > DAY) return `${days}天${hours}时`;
  return left > HOUR ? hoursAndMinutes(left) : `${Math.floor(left / 60)}分`;
}

/** "1天1时", then "1时", then "小于1小时": what goes on for days in the lobby. The running second doesn't count. */
export function hoursAtLeast(total: number): string {
  const { days, hours } = spanOf(Math.max(0, total - 1));
  if (days) return `${days}天${hours}时`;
  return hours ? `${hours}时` : '小于1小时';
}

/** "1天1时", and without whole hours "1天1分1秒": the welfare of new players. The running second doesn't count. */
export function hoursOrMinutes(total: number): string {
  const { days, hours, minutes, seconds } = spanOf(Math.max(0, total - 1));
  return (days ? `${days}天` : '') + (hours ? `${hours}时` : `${minutes}分${seconds}秒`);
}
