/** As much of the package as `node:sqlite` has, too. */
declare module 'better-sqlite3' {
  export interface Statement {
    run(...values: unknown[]): unknown;
    get(...values: unknown[]): unknown;
    all(...values: unknown[]): unknown[];
  }
  export default class Database {
    constructor(file: string);
    exec(sql: string): void;
    prepare(sql: string): Statement;
    close(): void;
  }
}
