/** Zero-fills a whole number. A longer one keeps its last `width` digits, or stays as it is when `cut` is false. */
export function prefixInteger(n: number, width: number, cut = true): string {
  const digits = String(Math.trunc(n));
  if (digits.length <= width) return digits.padStart(width, '0');
  return cut ? digits.slice(-width) : String(n);
}
