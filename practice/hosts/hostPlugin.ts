import { join } from 'node:path';
import { build, type Plugin } from 'vite';
import { oldestEngines } from '../../build/oldestEngines.ts';

const here = (file: string) => join(import.meta.dirname, file);

const ENTRY = here('page.ts');

/** What the page can change of the client. */
const alias = {
  '#settings': here('settings.ts'),
  [here('../../assets/resources/config/package.json')]: here('package.ts'),
};

/** The hosts as one plain script, for a page that has to run it before all others. */
export async function hostScript(): Promise<string> {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    build: {
      write: false,
      target: oldestEngines,
      lib: { entry: ENTRY, formats: ['iife'], name: 'practiceHosts' },
    },
  });
  const [{ output }] = result as Extract<typeof result, unknown[]>;
  return output[0].code;
}

/** Makes a practice build: the page's address chooses a host to play, `/?host=android`, and the type of build. */
export const hostPlugin = (): Plugin => ({
  name: 'practice-hosts',
  // Unit tests have no page.
  config: (_, { mode }) => (mode === 'test' ? null : { resolve: { alias } }),
  async transformIndexHtml(_, { server }) {
    // The development server runs module scripts in the order of the page. A build may load shared parts first.
    return server
      ? [{ tag: 'script', attrs: { type: 'module', src: '/practice/hosts/page.ts' }, injectTo: 'head' }]
      : [{ tag: 'script', children: await hostScript(), injectTo: 'head-prepend' }];
  },
});
