import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { constants, Script } from 'node:vm';

type Client = typeof import('../openPage');

const filename = join(import.meta.dirname, 'page.mjs');

/** The program as the body of a function: a module, and with it all of its page, would stay in memory for good. */
const body = readFileSync(filename, 'utf8')
  .replace(/^import (.*) from (".*");$/gm, 'const $1 = await import($2);')
  .replace(/^export (.*);$/m, 'return $1;');

/** What the last page has compiled, so that the next one need not. */
let compiled: Script | undefined;
let n = 0;
let cachedData: Buffer | undefined;
/** The client keeps its state in its modules, so each page has new ones. */
export function newClient(): Promise<Client> {
  const importModuleDynamically = constants.USE_MAIN_CONTEXT_DEFAULT_LOADER;
  if (n++ === 1) cachedData = compiled?.createCachedData();
  compiled = new Script(`(async () => {${body}})`, { filename, importModuleDynamically, cachedData });
  if (compiled.cachedDataRejected) throw new Error('rejected');
  return compiled.runInThisContext()();
}
