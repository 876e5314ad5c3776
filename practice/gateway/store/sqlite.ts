import { createRequire } from 'node:module';

/** As much of `node:sqlite` as the package `better-sqlite3` has, too. */
interface Sqlite {
  new (
    file: string,
  ): {
    exec(sql: string): void;
    prepare(sql: string): Statement;
    close(): void;
  };
}

interface Statement {
  run(...values: unknown[]): unknown;
  get(...values: unknown[]): unknown;
  all(...values: unknown[]): unknown[];
}

/** Whoever starts the game need not read that it is new. */
function ownSqlite(): Sqlite | undefined {
  const { emitWarning } = process;
  process.emitWarning = () => {};
  const found = process.getBuiltinModule('node:sqlite') as { DatabaseSync: Sqlite } | undefined;
  process.emitWarning = emitWarning;
  return found?.DatabaseSync;
}

/** That of Node.js, which has one since 22.13. */
export const Database: Sqlite = ownSqlite() ?? createRequire(import.meta.url)('better-sqlite3');
export type Database = InstanceType<Sqlite>;
