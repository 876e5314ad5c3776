/** A resource version such as "1.42108.220228.1" in 32 bits: build 10, year 14, month 4, day 5 bits. */
export function resVersion2Number(version?: string | null): number {
  const [, , date, build] = version?.split('.') ?? [];
  if (!date || build === undefined) return 0;
  const number = Number.parseInt(date, 10);
  const digits = number >= 20000000 ? String(number % 20000000) : date;
  const part = (text: string) => Number.parseInt(text, 10) || 0;
  const year = part(`20${digits.slice(0, 2)}`);
  const month = part(digits.slice(2, 4));
  const day = part(digits.slice(4, 6));
  return ((part(build) & 1023) << 22) | ((year & 8191) << 9) | ((month & 15) << 5) | (day & 31);
}

/** A package version such as "1.0.35" with two digits for each part: 10035. */
export function stringVersion2Number(version?: string | null): number {
  const parts = version?.split('.') ?? [];
  if (parts.length < 3) return Number(version ?? 0);
  return parts.slice(0, 3).reduce((number, part) => number * 100 + Number(part), 0);
}
