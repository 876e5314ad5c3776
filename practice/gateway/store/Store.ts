import { existsSync, writeFileSync } from 'node:fs';
import { setImmediate, setTimeout } from 'node:timers';
import { Database } from './sqlite';

/** In milliseconds, from when the first state is asked for. */
const SAVE_AFTER = 250;

/** The disk is full, most likely. */
export class NotSaved extends Error {}

/**
 * Keeps states as texts, by owner and name. They are changed in place, and nobody tells of it: what was asked for is
 * saved a little later, and then forgotten. So it has to be asked for again after each `await` and in each timer. A store
 * without a file saves and forgets at every turn, so that tests find out who holds on to a state.
 */
export class Store {
  private readonly database: Database;
  private readonly read;
  private readonly find;
  private readonly write;
  private readonly inUse = new Map<string, Map<string, object>>();
  private readonly later: (action: () => void) => unknown;
  private isDue = false;
  private isFailing = false;

  constructor(file?: string) {
    this.later = file ? action => setTimeout(action, SAVE_AFTER).unref() : setImmediate;
    this.database = open(file);
    this.read = this.database.prepare('SELECT state FROM states WHERE owner = ? AND name = ?');
    this.find = this.database.prepare('SELECT 1 FROM states WHERE owner = ?');
    this.write = this.database.prepare(`
      INSERT INTO states VALUES (?, ?, ?)
      ON CONFLICT (owner, name) DO UPDATE SET state = excluded.state WHERE state <> excluded.state
    `);
  }

  /** The state that is in use, or else what `begin` makes of the one that was kept. */
  use<State extends object>(owner: string, name: string, begin: (kept?: object) => State): State {
    const known = this.inUse.get(owner)?.get(name);
    if (known) return known as State;
    const state = begin(this.kept(owner, name));
    if (!this.inUse.has(owner)) this.inUse.set(owner, new Map());
    this.inUse.get(owner)!.set(name, state);
    this.saveLater();
    return state;
  }

  /** Whether anything is kept of somebody. */
  knows(owner: string): boolean {
    return this.inUse.has(owner) || !!this.find.get(owner);
  }

  /** Writes all that has changed, or nothing of it. */
  save(): void {
    if (!this.inUse.size) return;
    try {
      this.database.exec('BEGIN');
      for (const [owner, states] of this.inUse)
        for (const [name, state] of states) this.write.run(owner, name, JSON.stringify(state));
      this.database.exec('COMMIT');
      this.isFailing = false;
    } catch (error) {
      if (!this.isFailing) console.error(`The players can't be saved for now: ${error}`);
      this.isFailing = true;
      try {
        this.database.exec('ROLLBACK');
      } catch {
        // A full disk has ended the transaction already.
      }
      throw new NotSaved();
    }
  }

  /** The states are as they were when they were saved last. */
  forget(): void {
    this.inUse.clear();
  }

  /** The texts of an owner's states, as they are now. */
  statesOf(owner: string) {
    this.save();
    const rows = this.database.prepare('SELECT name, state FROM states WHERE owner = ?').all(owner);
    return rows as { name: string; state: string }[];
  }

  /** Takes an owner's states away, into a store of their own. */
  release(owner: string): Store {
    const own = new Store();
    for (const { name, state } of this.statesOf(owner)) own.write.run(owner, name, state);
    this.database.prepare('DELETE FROM states WHERE owner = ?').run(owner);
    this.inUse.delete(owner);
    return own;
  }

  close(): void {
    this.settle();
    this.database.close();
  }

  /** A text that can't be read stays beside the state, which begins anew. Else its player could never come back. */
  private kept(owner: string, name: string): object | undefined {
    const row = this.read.get(owner, name) as { state: string } | undefined;
    try {
      return row && JSON.parse(row.state);
    } catch {
      const aside = `damaged ${name}`;
      this.write.run(owner, aside, row!.state);
      console.error(
        `The state "${name}" of ${owner} can't be read, and begins anew. Its text is now "${aside}".`,
      );
    }
  }

  private saveLater(): void {
    if (this.isDue) return;
    this.isDue = true;
    this.later(() => {
      this.isDue = false;
      this.settle();
    });
  }

  private settle(): void {
    try {
      this.save();
      this.forget();
    } catch {
      this.saveLater();
    }
  }
}

/** The file is this process's alone until it ends, however that happens. A damaged one throws. */
function open(file?: string): Database {
  // What players tell of themselves is nothing for others on the machine.
  if (file && !existsSync(file)) writeFileSync(file, '', { mode: 0o600 });
  const database = new Database(file ?? ':memory:');
  try {
    database.exec(`
      PRAGMA busy_timeout = 1000;
      PRAGMA locking_mode = EXCLUSIVE;
      PRAGMA journal_mode = WAL;
      PRAGMA synchronous = FULL;
      CREATE TABLE IF NOT EXISTS states
        (owner TEXT, name TEXT, state TEXT, PRIMARY KEY (owner, name)) WITHOUT ROWID;
    `);
    const { quick_check: fault } = database.prepare('PRAGMA quick_check(1)').get() as { quick_check: string };
    if (fault !== 'ok') throw new Error(`malformed: ${fault}`);
    return database;
  } catch (error) {
    database.close();
    throw error;
  }
}
