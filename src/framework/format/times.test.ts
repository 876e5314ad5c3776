/*
 * Holds the forms of a duration to tables of seconds and expected texts, many of them at the
 * borders where the wording changes, such as exactly an hour and one second more.
 */
import { expect, it } from 'vitest';
import {
  allUnitsText,
  daysAndHours,
  daysClock,
  fullClock,
  hoursAndMinutes,
  hoursAtLeast,
  hoursOrMinutes,
  minutesClock,
  oneUnitText,
  shortClock,
  threeShortUnits,
  threeUnitsText,
  twoShortUnits,
  twoUnitsText,
} from './times';

// Forms that leave out the running second change one second later: hoursAtLeast takes 90000 as
// 89999, still 1天0时, while twoUnitsText already says 1天1小时.
it.each<[tell: (seconds: number) => string, texts: Record<number, string>]>([
  [minutesClock, { 65: '01:05', 3661: '61:01' }],
  [shortClock, { 59: '00:59', 3599: '59:59', 3661: '01:01' }],
  [fullClock, { 3661: '01:01:01', 90061: '25:01:01' }],
  [daysClock, { 3661: '0天:01时:01分', 90061: '1天:01时:01分' }],
  [threeUnitsText, { 59: '0天0小时0分', 90061: '1天1小时1分' }],
  [
    twoUnitsText,
    { 124: '2分钟4秒', 3600: '60分钟0秒', 3601: '1小时0分钟', 86400: '24小时0分钟', 90000: '1天1小时' },
  ],
  [oneUnitText, { 60: '60秒', 61: '1分', 3600: '60分', 86400: '24小时', 86401: '1天' }],
  [allUnitsText, { 0: '', 60: '60秒', 3600: '60分', 3661: '1小时1分1秒', 7200: '2小时' }],
  [daysAndHours, { 90061: '1天1小时' }],
  [threeShortUnits, { 90061: '1天1时1分' }],
  [hoursAndMinutes, { 59: '0时0分', 90061: '25时1分' }],
  [twoShortUnits, { 0: '0分', 7260: '2时0分', 180000: '2天1时' }],
  [hoursAtLeast, { 3000: '小于1小时', 5000: '1时', 86401: '1天0时', 90000: '1天0时' }],
  [hoursOrMinutes, { 0: '0分0秒', 62: '1分1秒', 3601: '1时', 86401: '1天0分0秒', 90001: '1天1时' }],
])('%o', (tell, texts) => {
  // Object keys are texts, so they become numbers again before the call. Comparing whole tables
  // shows all wrong texts of a form in one failure.
  const read = Object.keys(texts).map(seconds => [seconds, tell(Number(seconds))]);
  expect(Object.fromEntries(read)).toEqual(texts);
});
