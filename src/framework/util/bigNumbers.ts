const fromBase2 = (digits: string | number): bigint => BigInt(`0b${digits || 0}`);

/** The base-2 digits of a number's magnitude; the number 0 for what has no digit. */
export function toBin(value: number | string): string | 0 {
  const digits = /\d+/.exec(String(value));
  return digits ? BigInt(digits[0]).toString(2) : 0;
}

export const addZero = (n: number): string => '0'.repeat(n);

export const bigIntAnd = (a: number | string, b: number | string): number =>
  Number(fromBase2(toBin(a)) & fromBase2(toBin(b)));

export const bigIntOr = (a: number | string, b: number | string): number =>
  Number(fromBase2(toBin(a)) | fromBase2(toBin(b)));

/** Takes base-2 digits and gives decimal ones. */
export const bigIntStringOr = (a: string, b: string): string => String(fromBase2(a) | fromBase2(b));

export const bigIntAdd = (a: string, b: string): string => String(BigInt(a) + BigInt(b));

/** Empty when one of the texts is no number. */
export const bigIntmultiply = (a: string, b: string): string =>
  [a, b].every(text => /^\d+$/.test(text)) ? String(BigInt(a) * BigInt(b)) : '';
