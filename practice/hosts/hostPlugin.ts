import { join } from 'node:path';
import { build, type Plugin } from 'vite';

const ENTRY = join(import.meta.dirname, 'page.ts');

/** The hosts as one plain script, for a page that has to run it before all others. */
export async function hostScript(): Promise<string> {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    build: { write: false, lib: { entry: ENTRY, formats: ['iife'], name: 'practiceHosts' } },
  });
  const [{ output }] = result as Extract<typeof result, unknown[]>;
  return output[0].code;
}

/** Lets the page's address choose a host to play: `/?host=android`. */
export const hostPlugin = (): Plugin => ({
  name: 'practice-hosts',
  async transformIndexHtml(_, { server }) {
    // The development server runs module scripts in the order of the page. A build may load shared parts first.
    return server
      ? [{ tag: 'script', attrs: { type: 'module', src: '/practice/hosts/page.ts' }, injectTo: 'head' }]
      : [{ tag: 'script', children: await hostScript(), injectTo: 'head-prepend' }];
  },
});
