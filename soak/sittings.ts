import { fork } from 'node:child_process';
import { join } from 'node:path';
import { pathToFileURL } from 'node:url';
import { build, type Plugin } from 'vite';
import { bundlePlugin } from '../build/bundlePlugin';
import type { Order } from './plan';
import type { Report } from './report';

/** The client has a program of its own, which each page runs anew. */
const PROGRAMS = { 'sitting.mjs': 'soak/main.ts', 'page.mjs': 'soak/openPage.ts' };
/** Real milliseconds: thirty times what a long sitting takes. */
const HANGS_AFTER = 15 * 60_000;

/** The servers read files that lie beside their sources. */
const ownAddresses: Plugin = {
  name: 'own-addresses',
  transform: {
    filter: { id: /\/practice\//, code: 'import.meta.url' },
    handler: (code, id) => code.replaceAll('import.meta.url', JSON.stringify(pathToFileURL(id))),
  },
};

const root = join(import.meta.dirname, '..');
/** Like any practice build, it chooses its channel by the page's address. */
const alias = {
  [join(root, 'assets/resources/config/package.json')]: join(root, 'practice/hosts/package.ts'),
};

/** Builds all into two files: no import has to wait for the disk, so none can come late. */
export async function buildSitting(folder: string): Promise<void> {
  for (const [entryFileNames, ssr] of Object.entries(PROGRAMS))
    await build({
      configFile: false,
      root,
      resolve: { alias },
      logLevel: 'error',
      plugins: [bundlePlugin(), ownAddresses],
      ssr: { noExternal: true },
      build: {
        ssr,
        outDir: folder,
        emptyOutDir: false,
        target: 'es2022',
        copyPublicDir: false,
        rolldownOptions: { output: { entryFileNames, codeSplitting: false, keepNames: true } },
      },
    });
}

/** A sitting takes the process's clock for its own. */
export function sit(folder: string, order: Order): Promise<Report> {
  const env = { ...process.env, TZ: 'Asia/Shanghai' };
  const sitting = fork(join(folder, 'sitting.mjs'), [JSON.stringify(order)], {
    env,
    timeout: HANGS_AFTER,
  });
  return new Promise((resolve, reject) => {
    sitting.on('message', resolve);
    sitting.on('close', code =>
      reject(new Error(`The sitting of seed ${order.seed} has ended with ${code}.`)),
    );
  });
}
