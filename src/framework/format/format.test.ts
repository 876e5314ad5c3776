/*
 * Checks how durations and dates fill a pattern, how texts are read back, and the calendar tests
 * and random range. Dates are made as local times because Format works with the local calendar.
 * The tests under "now" set the clock, since the functions they call read the current time
 * themselves.
 */
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Format } from './format';
import { RandUtil } from './randUtil';

const hour = 3600000;

// Without d, 25 hours stay in h; with it, one day is taken off and h shows 01.
it.each([
  [25 * hour + 61000, 'h:m:s', 2, '25:01:01'],
  [25 * hour + 61000, 'd h:m:s', 2, '01 01:01:01'],
  [hour + 123000, 'm:s', 2, '62:03'],
  [hour + 123000, '下次优惠：h:m:s', 2, '下次优惠：01:02:03'],
  [5000, 's', 1, '5'],
])('%i ms in "%s" of width %i are %s', (ms, pattern, width, text) => {
  expect(Format.time(ms, pattern, width)).toBe(text);
});

// MMM pads 3 to 003, while a single M still writes 12 whole.
it.each([
  ['YYYY-MM-DD hh:mm:ss', '2024-03-05 09:07:02', '2024-12-25 13:45:00'],
  ['YYYY-M-D h:m', '2024-3-5 9:7', '2024-12-25 13:45'],
  ['YY/MMM', '24/003', '24/012'],
  ['MM月DD日', '03月05日', '12月25日'],
])('writes dates as %s', (pattern, short, long) => {
  // Date counts months from 0, so 2 is March.
  expect(Format.date(new Date(2024, 2, 5, 9, 7, 2).getTime(), pattern)).toBe(short);
  expect(Format.date(new Date(2024, 11, 25, 13, 45).getTime(), pattern)).toBe(long);
});

it('reads local times back', () => {
  // The milliseconds lie past the 19 characters that are read, so a whole second is expected.
  expect(Format.dateStr2TimeTamp('2024-03-05 09:07:02.500')).toBe(new Date(2024, 2, 5, 9, 7, 2).getTime());
  expect(Format.dateStr2TimeTamp('')).toBeNull();
  expect(Format.dateStr2TimeTamp('soon')).toBeNaN();
});

describe('now', () => {
  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  it.each([
    ['03:59:59', true],
    ['04:00:00', false],
  ])('%s lies in the night: %s', (time, inside) => {
    vi.setSystemTime(new Date(`2024/03/05 ${time}`));
    expect(Format.isInTime('0', '03:59:59')).toBe(inside);
    // No time of day is both after 23:00 and before 05:00, so a window across midnight matches
    // nothing.
    expect(Format.isInTime('23:00:00', '05:00:00')).toBe(false);
  });

  it('counts to the start of the last day of the month and the year', () => {
    // 2024 is a leap year: the 29th begins in one hour.
    vi.setSystemTime(new Date(2024, 1, 28, 23));
    expect(Format.remainingTime(Format.DateType.MONTH)).toBe(hour);
    // The last day began an hour ago, hence the negative result.
    vi.setSystemTime(new Date(2024, 11, 31, 1));
    expect(Format.remainingTime(Format.DateType.YEAR)).toBe(-hour);
  });
});

it('tells days apart by the local calendar', () => {
  const midnight = new Date(2024, 2, 5);
  expect(Format.isSameDay(midnight.getTime(), new Date(2024, 2, 5, 23, 59))).toBe(true);
  expect(Format.isSameDay(midnight.getTime() - 1, midnight)).toBe(false);
});

it('draws every number of a range, both ends included', () => {
  // The chance that 400 draws miss one of the four numbers is below 4 × 0.75^400, practically
  // none.
  const drawn = new Set(Array.from({ length: 400 }, () => RandUtil.rand(3, 6)));
  expect([...drawn].sort()).toEqual([3, 4, 5, 6]);
});
