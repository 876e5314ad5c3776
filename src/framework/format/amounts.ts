// Gold and other amounts as players read them. Each form tells how 123456 looks, and where it belongs.

const WAN = 10_000;
const YI = 100_000_000;
const units = [
  [YI, '亿'],
  [WAN, '万'],
] as const;

/** Writes an amount in the largest unit that it reaches; `decimals` writes a quotient that is not whole. */
function inUnits(
  n: number,
  reaches: (amount: number, unit: number) => boolean,
  decimals: (quotient: number) => string,
): string {
  const amount = Math.abs(n);
  const found = units.find(([unit]) => reaches(amount, unit));
  if (!found) return String(n);
  const [unit, name] = found;
  return (n < 0 ? '-' : '') + (amount % unit ? decimals(amount / unit) : amount / unit) + name;
}

/** "12.3万": rewards and limits. Decimals are cut, never rounded, and 10000 itself stays in plain digits. */
export function shortAmount(n: number, digits = 1): string {
  return inUnits(
    n,
    (amount, unit) => amount > unit,
    quotient => toFixedEx(quotient, digits),
  );
}

/** "12.34万": the player's gold and diamonds in the lobby, and what they buy. */
export const purseText = (amount: unknown): string => shortAmount(Number(amount) || 0, 2);

/** "123456", but 123000 is "12.3万": rewards of which no coin may go unsaid. */
export const exactAmount = (n: number): string => (n % 1000 ? String(n) : shortAmount(n));

/** "12.3万", and 10000 is "1万": what cards and offers bring. */
export function offerAmount(n: number, digits = 1): string {
  return inUnits(
    n,
    (amount, unit) => amount >= unit,
    quotient => toFixedEx(quotient, digits),
  );
}

/** "12.3万", rounded, and plain digits below the threshold: results of mahjong, and what a loss or a draw brings. */
export function roundedAmount(n: number, threshold = 100_000): string {
  return inUnits(
    n,
    (amount, unit) => amount >= (unit === WAN ? threshold : unit),
    quotient => quotient.toFixed(1),
  );
}

/** "12万", or rounded to so many decimals: prizes of the grand match, and the help for new players. */
export function prizeAmount(n: number, digits = 0): string {
  const found = units.find(([unit]) => n > unit);
  if (!found) return String(n);
  const [unit, name] = found;
  return (digits > 0 && n % unit ? (n / unit).toFixed(digits) : Math.floor(n / unit)) + name;
}

/** "12.3万", and 20000 is "2.0万": mails, and records of games. */
export const recordAmount = (n: number): string =>
  Math.abs(n) > WAN ? `${(n / WAN).toFixed(1)}万` : String(n);

/** In 万 alone, its decimals cut. */
const inWan = (n: number, digits: number): string =>
  `${(Math.floor(n / 10 ** (4 - digits)) / 10 ** digits).toFixed(digits)}万`;

/** "12万", and plain digits below the threshold: totals. */
export const wholeWan = (n: number, threshold = WAN): string => (n >= threshold ? inWan(n, 0) : String(n));

/** "12.34万", and the larger, the fewer decimals: the players' gold at a table. */
export function seatAmount(n: number): string {
  const amount = Math.abs(n);
  const digits = amount > 1000 * WAN ? 0 : amount > 100 * WAN ? 1 : 2;
  return (n < 0 ? '-' : '') + (amount > WAN ? inWan(amount, digits) : amount);
}

/** "123,456". */
export function formatNumString(n: number): string {
  return String(n).replace(/\B(?=(\d{3})+$)/g, ',');
}

/** Cut: at most so many decimals, the rest dropped. Not cut: exactly so many, rounded. */
export function toFixedEx(value: number, digits = 2, cut = true): string {
  if (!cut) return value.toFixed(digits);
  // The plain text of a tiny value would be in exponent form.
  const text = value && Math.abs(value) < 1e-6 ? value.toFixed(20) : String(value);
  const [whole, fraction] = text.split('.');
  return fraction && digits > 0 ? `${whole}.${fraction.slice(0, digits)}` : whole;
}
