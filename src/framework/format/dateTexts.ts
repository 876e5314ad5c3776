/*
 * Writes times as fixed patterns in local time by way of Format.date, where the unary plus turns a
 * Date or a number alike into milliseconds.
 */
import { Format } from './format';

type Time = Date | number;

/** The day of a time in seconds, as 2024/03/05. */
export function formatDateTime(seconds: number): string {
  // The other functions here take milliseconds, so seconds are scaled first.
  return formatDateString(seconds * 1000);
}

export function formatDateString(date: Time = new Date()): string {
  return Format.date(+date, 'YYYY/MM/DD');
}

export function formatTimeString(date: Time = new Date()): string {
  return Format.date(+date, 'hh:mm');
}

export function formatDateTimeString(date: Time = new Date()): string {
  return Format.date(+date, 'YYYY/MM/DD hh:mm');
}
