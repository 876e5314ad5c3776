import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { constants, Script } from 'node:vm';

type Client = typeof import('../openPage');

const filename = join(import.meta.dirname, 'page.mjs');

/** The program as the body of a function: a module, and with it all of its page, would stay in memory for good. */
const source = readFileSync(filename, 'utf8')
  .replace(/^import (.*) from (".*");$/gm, 'const $1 = await import($2);')
  .replace(/^export (.*);$/m, 'return $1;');

/** A client listens at the process's console, and would go on to do so on later pages. */
let ownConsole: Console | undefined;
/** How the second page is spared most of the compiler's work. */
let compiled: Buffer | undefined;
let first: Script | undefined;

/** The client keeps its state in its modules, so each page has new ones. */
export function newClient(): Promise<Client> {
  ownConsole ??= { ...console };
  Object.assign(console, ownConsole);
  compiled ??= first?.createCachedData();
  const importModuleDynamically = constants.USE_MAIN_CONTEXT_DEFAULT_LOADER;
  const options = { filename, importModuleDynamically, cachedData: compiled };
  const program = new Script(`(async () => {${source}})`, options);
  first ??= program;
  return program.runInThisContext()();
}
