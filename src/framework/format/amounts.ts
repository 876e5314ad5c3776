const units = [
  [100000000, '亿'],
  [10000, '万'],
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

/** Cuts decimals, never rounds them. 10000 and 100000000 themselves stay in the smaller unit. */
export function dealBigNum(n: number, digits = 1): string {
  return inUnits(
    n,
    (amount, unit) => amount > unit,
    quotient => toFixedEx(quotient, digits),
  );
}

/** As `dealBigNum`, but 10000 is 1万 and 100000000 is 1亿. */
export function dealBigNumEx2(n: number, digits = 1): string {
  return inUnits(
    n,
    (amount, unit) => amount >= unit,
    quotient => toFixedEx(quotient, digits),
  );
}

/** Rounds to one decimal, and leaves amounts below the threshold in plain digits. */
export function dealBigNumEx(n: number, threshold = 100000): string {
  return inUnits(
    n,
    (amount, unit) => amount >= (unit === 10000 ? threshold : unit),
    quotient => quotient.toFixed(1),
  );
}

/** Cut: at most so many decimals, the rest dropped. Not cut: exactly so many, rounded. */
export function toFixedEx(value: number, digits = 2, cut = true): string {
  if (!cut) return value.toFixed(digits);
  // The plain text of a tiny value would be in exponent form.
  const text = value && Math.abs(value) < 1e-6 ? value.toFixed(20) : String(value);
  const [whole, fraction] = text.split('.');
  return fraction && digits > 0 ? `${whole}.${fraction.slice(0, digits)}` : whole;
}

/** 1234567 as 1,234,567. */
export function formatNumString(n: number): string {
  return String(n).replace(/\B(?=(\d{3})+$)/g, ',');
}
