import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { constants, Script } from 'node:vm';

type Client = typeof import('../openPage');

const filename = join(import.meta.dirname, 'page.mjs');

/** The program as the body of a function: a module, and with it all of its page, would stay in memory for good. */
const source = readFileSync(filename, 'utf8')
  .replace(/^import (.*) from (".*");$/gm, 'const $1 = await import($2);')
  .replace(/^export (.*);$/m, 'return $1;');

/** What the process had before its first page. */
let own: { names: Set<PropertyKey>; console: Console } | undefined;
/** How the second page is spared most of the compiler's work. */
let compiled: Buffer | undefined;
let first: Script | undefined;

/** The client keeps its state in its modules, so each page has new ones. */
export function newClient(): Promise<Client> {
  own ??= { names: new Set(Reflect.ownKeys(globalThis)), console: { ...console } };
  // Else the page before would go on in this one: its host, its managers, its ear at the console.
  for (const name of Reflect.ownKeys(globalThis))
    if (!own.names.has(name)) Reflect.deleteProperty(globalThis, name);
  Object.assign(console, own.console);
  compiled ??= first?.createCachedData();
  const importModuleDynamically = constants.USE_MAIN_CONTEXT_DEFAULT_LOADER;
  const options = { filename, importModuleDynamically, cachedData: compiled };
  const program = new Script(`(async () => {${source}})`, options);
  first ??= program;
  return program.runInThisContext()();
}
