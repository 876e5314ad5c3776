/*
 * Maps the host's file interface onto synchronous node:fs calls, with a storage and a package
 * folder below one root. Writing and renaming go through a wrapper that logs a thrown error and
 * returns false, while errors in the other methods reach the caller. Data is handed over before
 * write returns, so saved has nothing to wait for.
 */
import {
  existsSync,
  mkdirSync,
  mkdtempSync,
  readdirSync,
  readFileSync,
  renameSync,
  rmSync,
  statSync,
  writeFileSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { dirname, join } from 'node:path';
import type { HostFiles } from '../host/host';

/** The files of a phone app in a real folder, for clients that run in Node. */
export class NodeFiles implements HostFiles {
  readonly writablePath: string;
  readonly packagePath: string;

  /**
   * Without an argument every instance gets a new temporary folder. The two folders below it
   * appear only once something is written or moved there.
   */
  constructor(readonly root = mkdtempSync(join(tmpdir(), 'client-'))) {
    this.writablePath = `${root}/storage/`;
    this.packagePath = `${root}/package/`;
  }

  exists(path: string): boolean {
    return existsSync(path);
  }

  read(path: string): Uint8Array | null {
    // A folder passes existsSync too, but reading it would throw, so it gives null as in memory.
    return existsSync(path) && statSync(path).isFile() ? new Uint8Array(readFileSync(path)) : null;
  }

  write(path: string, data: Uint8Array): boolean {
    return succeeds(() => {
      mkdirSync(dirname(path), { recursive: true });
      writeFileSync(path, data);
    });
  }

  rename(from: string, to: string): boolean {
    if (!existsSync(from)) return false;
    return succeeds(() => {
      // renameSync can't replace a folder that has files in it, and needs the target's parent to
      // exist.
      this.remove(to);
      mkdirSync(dirname(to), { recursive: true });
      renameSync(from, to);
    });
  }

  remove(path: string): void {
    rmSync(path, { recursive: true, force: true });
  }

  list(path: string): string[] {
    const folder = path.replace(/\/*$/, '/');
    if (!existsSync(folder)) return [];
    return readdirSync(folder, { withFileTypes: true }).flatMap(entry => {
      const found = folder + entry.name;
      return entry.isDirectory() ? [`${found}/`, ...this.list(found)] : [found];
    });
  }

  saved(): Promise<void> {
    return Promise.resolve();
  }
}

function succeeds(operation: () => void): boolean {
  try {
    operation();
    return true;
  } catch (error) {
    console.error(error);
    return false;
  }
}
