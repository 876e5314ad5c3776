import { prefixInteger } from './prefixInteger';

const units = [
  ['d', 86400000],
  ['h', 3600000],
  ['m', 60000],
  ['s', 1000],
] as const;

const DateType = { MONTH: 1, YEAR: 2 } as const;

/** Seconds since midnight of a text h:m:s; missing parts count as 0. */
function secondsOfDay(text: string): number {
  const [h = 0, m = 0, s = 0] = text.split(':').map(Number);
  return (h * 60 + m) * 60 + s;
}

/** Durations and times by pattern, and tests of the calendar. Times are milliseconds, the calendar is local. */
export const Format = {
  DateType,
  prefixInteger,

  /**
   * Fills d, h, m and s, wherever they stand, with days, hours, minutes and seconds. A unit that the pattern lacks
   * is counted in the next smaller one: 1 h 2 min 3 s in "m:s" are 62:03.
   */
  time(ms: number, pattern: string, width = 1, cut = false): string {
    let rest = ms;
    let text = pattern;
    for (const [letter, length] of units) {
      if (!pattern.includes(letter)) continue;
      text = text.replaceAll(letter, prefixInteger(Math.floor(rest / length), width, cut));
      rest %= length;
    }
    return text;
  },

  /** Fills Y, M, D, h, m and s; as many letters as digits are wanted, a single one for no leading zeros. */
  date(ms: number, pattern: string): string {
    const at = new Date(ms);
    const values = {
      Y: at.getFullYear(),
      M: at.getMonth() + 1,
      D: at.getDate(),
      h: at.getHours(),
      m: at.getMinutes(),
      s: at.getSeconds(),
    };
    let text = pattern;
    for (const [letter, value] of Object.entries(values)) {
      const count = pattern.split(letter).length - 1;
      let digits = String(value).padStart(count, '0');
      if (letter === 'Y') digits = digits.slice(-count);
      let next = 0;
      text = text.replaceAll(letter, () => (digits.length > count ? digits : digits[next++]));
    }
    return text;
  },

  /** Reads a local time written as YYYY-MM-DD hh:mm:ss; what follows it is ignored. Null for an empty text. */
  dateStr2TimeTamp(text?: string | null): number | null {
    return text ? new Date(text.slice(0, 19).replaceAll('-', '/')).getTime() : null;
  },

  isSameDay(a: number | Date, b: number | Date): boolean {
    return new Date(a).toDateString() === new Date(b).toDateString();
  },

  /** Whether the time of day lies between two texts h:m:s, both included. No window runs past midnight. */
  isInTime(start: string, end: string): boolean {
    const now = new Date();
    const seconds = (now.getHours() * 60 + now.getMinutes()) * 60 + now.getSeconds();
    return secondsOfDay(start) <= seconds && seconds <= secondsOfDay(end);
  },

  /** Time left until the last day of the month or year begins: negative during that day. */
  remainingTime(type: number): number | undefined {
    const now = new Date();
    const year = now.getFullYear();
    if (type === DateType.MONTH) return new Date(year, now.getMonth() + 1, 0).getTime() - now.getTime();
    if (type === DateType.YEAR) return new Date(year, 11, 31).getTime() - now.getTime();
    return undefined;
  },
};
