import { closeSync, existsSync, mkdirSync, openSync, readSync, renameSync } from 'node:fs';
import { dirname } from 'node:path';
import { Store } from './Store';
import { takeOver } from './takeOver';

/** Opens the store in a file. What can't be read is set aside, and the servers start afresh. */
export function openStore(file: string): Store {
  mkdirSync(dirname(file), { recursive: true });
  const text = textFor(file);
  if (text && !takeOver(text, file)) setAside(text);
  try {
    return new Store(file);
  } catch (error) {
    if (!/malformed|not a database/.test(String(error))) throw error;
    setAside(file);
    return new Store(file);
  }
}

/** The JSON text of older servers: in the file itself, or as "world.json" beside a "world.db" that is still missing. */
function textFor(file: string): string | undefined {
  if (existsSync(file)) return isStore(file) ? undefined : file;
  const beside = file.replace(/(\.\w+)?$/, '.json');
  return existsSync(beside) ? beside : undefined;
}

const HEADER = 'SQLite format 3';

function isStore(file: string): boolean {
  const start = Buffer.alloc(HEADER.length);
  const opened = openSync(file, 'r');
  const length = readSync(opened, start);
  closeSync(opened);
  return !length || start.toString() === HEADER;
}

function setAside(file: string): void {
  let number = 1;
  while (existsSync(`${file}.damaged-${number}`)) number++;
  const aside = `${file}.damaged-${number}`;
  renameSync(file, aside);
  // What was written last may still stand beside it.
  if (existsSync(`${file}-wal`)) renameSync(`${file}-wal`, `${aside}-wal`);
  console.error(`The saved players can't be read, so the servers start afresh. Their file is now ${aside}.`);
}
