/** Names to numbers and, for logs and look-ups, numbers back to names. */
export type Enumeration<T extends Record<string, number>> = Readonly<T> & Readonly<Record<number, string>>;

export function enumeration<const T extends Record<string, number>>(numbers: T): Enumeration<T> {
  const names = Object.entries(numbers).map(([name, number]) => [number, name]);
  return { ...Object.fromEntries(names), ...numbers };
}
