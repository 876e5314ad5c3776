/** The entries of a record by number, such as a player's or a prop's. */
export const numericEntries = <T>(record: Record<number, T>): [number, T][] =>
  Object.entries(record).map(([key, value]) => [Number(key), value]);
