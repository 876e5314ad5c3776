/** An address, "bundle:path", or its end from a "/" on; or an expression that is tried on the whole address. */
type AddressPattern = string | RegExp;

/** What stands at the addresses of a pattern; a function gets what the expression's groups have caught. */
export type AddressRow<T> = [pattern: AddressPattern, value: T | ((...groups: string[]) => T | undefined)];

/** A table that many add to. Within one addition the first row that fits holds; a later addition wins over earlier ones. */
export class ByAddress<T extends string | object> {
  private rows: AddressRow<T>[] = [];

  add(rows: AddressRow<T>[]): void {
    this.rows.unshift(...rows);
  }

  find(bundle: string, path: string): T | undefined {
    for (const [pattern, value] of this.rows) {
      const groups = match(pattern, bundle, path);
      const found = groups && (typeof value === 'function' ? value(...groups) : value);
      if (found) return found;
    }
  }
}

function match(pattern: AddressPattern, bundle: string, path: string): string[] | undefined {
  const address = `${bundle}:${path}`;
  if (typeof pattern !== 'string') return pattern.exec(address)?.slice(1);
  return address === pattern || `/${path}`.endsWith(`/${pattern}`) ? [] : undefined;
}
