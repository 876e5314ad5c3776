import { readFileSync } from 'node:fs';
import { join } from 'node:path';
import { compileFunction, constants } from 'node:vm';

type Client = typeof import('../openPage');

const filename = join(import.meta.dirname, 'page.mjs');

/** The program as the body of a function: a module, and with it all of its page, would stay in memory for good. */
const body = readFileSync(filename, 'utf8')
  .replace(/^import (.*) from (".*");$/gm, 'const $1 = await import($2);')
  .replace(/^export (.*);$/m, 'return $1;');

/** The client keeps its state in its modules, so each page has new ones. */
export function newClient(): Promise<Client> {
  const importModuleDynamically = constants.USE_MAIN_CONTEXT_DEFAULT_LOADER;
  return compileFunction(`return (async () => {${body}})();`, [], { filename, importModuleDynamically })();
}
