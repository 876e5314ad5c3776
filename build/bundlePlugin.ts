import { readdirSync } from 'node:fs';
import type { Plugin } from 'vite';
import { artPacks, packText } from './artPacks.ts';
import { bundleModule, filesOf, packFile, ROOT, restModule } from './bundleModules.ts';
import { isPractice } from './settingsName.ts';

const INDEX = '\0virtual:bundles';
const BUNDLE = '\0virtual:bundle/';
const REST = '\0virtual:rest/';

export const bundleId = (name: string): string => BUNDLE + name;
export const restId = (name: string): string => REST + name;

const isOurs = (id: string): boolean => id === INDEX || id.startsWith(BUNDLE) || id.startsWith(REST);

export const bundleNames = (): string[] =>
  readdirSync(ROOT, { withFileTypes: true })
    .filter(e => e.isDirectory())
    .map(e => e.name)
    .filter(name => isPractice || name !== 'demo')
    .sort();

/**
 * Makes every folder under `assets/` a bundle: a module that lists its files and the screens of its `screens.ts`, a
 * `config.json` by which the client can tell that it is there, and the packs of its art.
 */
export function bundlePlugin(): Plugin {
  return {
    name: 'asset-bundles',
    resolveId: id => (isOurs(`\0${id}`) ? `\0${id}` : null),
    load(id, options) {
      if (id === INDEX) return indexModule();
      if (id.startsWith(BUNDLE)) return bundleModule(id.slice(BUNDLE.length), !!options?.ssr);
      if (id.startsWith(REST)) return restModule(id.slice(REST.length));
    },
    generateBundle() {
      for (const [fileName, source] of bundleNames().flatMap(name => [...servedFiles(name)]))
        this.emitFile({ type: 'asset', fileName, source });
    },
    configureServer(server) {
      server.middlewares.use((request, response, next) => {
        const [, file, name] =
          /\/(assets\/([^/]+)\/(?:config|art\/[^/]+)\.json)/.exec(request.url ?? '') ?? [];
        const source = bundleNames().includes(name) && servedFiles(name).get(file);
        if (!source) return next();
        response.setHeader('content-type', 'application/json');
        response.end(source);
      });
      const renew = (file: string) => {
        if (!file.startsWith(ROOT)) return;
        for (const [id, module] of server.moduleGraph.idToModuleMap) {
          if (isOurs(id)) server.moduleGraph.invalidateModule(module);
        }
        server.ws.send({ type: 'full-reload' });
      };
      server.watcher.on('add', renew).on('unlink', renew);
      server.watcher.on('change', file => file.endsWith('.ts') || renew(file));
    },
  };
}

function indexModule(): string {
  const entries = bundleNames().map(n => `${JSON.stringify(n)}: () => import('virtual:bundle/${n}')`);
  return `export const bundles = {${entries.join(',\n')}};`;
}

/** What is served of a bundle beside its code, by address. */
function servedFiles(name: string): Map<string, string> {
  const files = new Map([[`assets/${name}/config.json`, JSON.stringify({ name })]]);
  for (const [pack, art] of artPacks(filesOf(name))) files.set(packFile(name, pack), packText(art));
  return files;
}
