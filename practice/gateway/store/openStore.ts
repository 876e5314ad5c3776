import { existsSync, mkdirSync, renameSync } from 'node:fs';
import { dirname } from 'node:path';
import { Store } from './Store';

/** Opens the store in a file. What can't be read is set aside, and the servers start afresh. */
export function openStore(file: string): Store {
  mkdirSync(dirname(file), { recursive: true });
  try {
    return new Store(file);
  } catch (error) {
    if (!/malformed|not a database/.test(String(error))) throw error;
    setAside(file);
    return new Store(file);
  }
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
