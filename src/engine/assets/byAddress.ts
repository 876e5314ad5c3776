/** An address, "bundle:path", or its end from a "/" on; or an expression that is tried on the whole address. */
type AddressPattern = string | RegExp;

/** What stands at the addresses of a pattern; a function gets what the expression's groups have caught, and the address. */
export type AddressRow<T> = [pattern: AddressPattern, value: T | ((...found: string[]) => T | undefined)];

/** A table that many add to. Within one addition the first row that fits holds; a later addition wins over earlier ones. */
export class ByAddress<T extends string | object> {
  private rows: AddressRow<T>[] = [];

  add(rows: AddressRow<T>[]): void {
    this.rows.unshift(...rows);
  }

  find(bundle: string, path: string): T | undefined {
    const address = `${bundle}:${path}`;
    for (const [pattern, value] of this.rows) {
      const groups = match(pattern, address, path);
      const found = groups && (typeof value === 'function' ? value(...groups, address) : value);
      if (found) return found;
    }
  }
}

function match(pattern: AddressPattern, address: string, path: string): string[] | undefined {
  if (typeof pattern !== 'string') return pattern.exec(address)?.slice(1);
  return address === pattern || `/${path}`.endsWith(`/${pattern}`) ? [] : undefined;
}
