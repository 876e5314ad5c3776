import { changeRecord, storedRecord } from '../util/jsonRecord';

/** The current values of a settings record in local storage. What the record lacks is written with its default. */
export class StoredFields<T extends object> {
  readonly now: T;

  constructor(
    private key: string,
    byDefault: T,
  ) {
    this.now = { ...byDefault, ...storedRecord(key) };
    changeRecord(key, this.now);
  }

  write<K extends keyof T>(name: K, value: T[K]): void {
    this.now[name] = value;
    changeRecord(this.key, { [name]: value });
  }

  /** Writes a value that differs from the current one. */
  set<K extends keyof T>(name: K, value: T[K]): void {
    if (value !== this.now[name]) this.write(name, value);
  }

  /** Reads the stored value again. */
  get<K extends keyof T>(name: K): T[K] {
    const stored = storedRecord(this.key) as T | null;
    return (this.now[name] = stored?.[name] ?? this.now[name]);
  }
}
