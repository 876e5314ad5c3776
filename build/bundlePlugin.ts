import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { extname, join, resolve } from 'node:path';
import type { Plugin } from 'vite';
import { type BundleFile, listBundle } from './bundleFiles.ts';

const ROOT = resolve(import.meta.dirname, '../assets');

/**
 * Makes every folder under `assets/` a bundle: a chunk of its own with its screens and the list of its files, a
 * `config.json` that the client can ask for first, and an `art.json` that holds its vector art, if any, in one request.
 */
export function bundlePlugin(): Plugin {
  return {
    name: 'asset-bundles',
    resolveId: id => (id.startsWith('virtual:bundle') ? `\0${id}` : null),
    load(id) {
      if (id === '\0virtual:bundles') return indexModule();
      if (id.startsWith('\0virtual:bundle/')) return bundleModule(id.slice('\0virtual:bundle/'.length));
    },
    generateBundle() {
      for (const name of bundleNames())
        this.emitFile({ type: 'asset', fileName: `assets/${name}/config.json`, source: configOf(name) });
      for (const name of bundleNames().filter(hasArt))
        this.emitFile({ type: 'asset', fileName: `assets/${name}/art.json`, source: artOf(name) });
    },
    configureServer(server) {
      server.middlewares.use((request, response, next) => {
        const [, name, file] = /^\/assets\/([^/]+)\/(config|art)\.json/.exec(request.url ?? '') ?? [];
        if (!name || !existsSync(join(ROOT, name))) return next();
        response.setHeader('content-type', 'application/json');
        response.end(file === 'art' ? artOf(name) : configOf(name));
      });
      const renew = (file: string) => {
        if (!file.startsWith(ROOT)) return;
        for (const [id, module] of server.moduleGraph.idToModuleMap) {
          if (id.startsWith('\0virtual:bundle')) server.moduleGraph.invalidateModule(module);
        }
        server.ws.send({ type: 'full-reload' });
      };
      server.watcher.on('add', renew).on('unlink', renew);
    },
  };
}

const bundleNames = (): string[] =>
  readdirSync(ROOT, { withFileTypes: true })
    .filter(e => e.isDirectory())
    .map(e => e.name)
    .sort();

const isVector = (f: BundleFile): boolean => extname(f.file) === '.svg';

function indexModule(): string {
  const entries = bundleNames().map(n => `${JSON.stringify(n)}: () => import('virtual:bundle/${n}')`);
  return `export const bundles = {${entries.join(',\n')}};
export const withArt = ${JSON.stringify(bundleNames().filter(hasArt))};`;
}

/** Screens and records are imported; vector art arrives with `art.json`, everything else by its address. */
function bundleModule(name: string): string {
  const imports: string[] = [];
  const take = (file: string, query = '') => {
    imports.push(`import f${imports.length} from ${JSON.stringify(file + query)};`);
    return `f${imports.length - 1}`;
  };
  const entries = listBundle(join(ROOT, name)).map(f => {
    const head = `path: ${JSON.stringify(f.path)}, kind: ${JSON.stringify(f.kind)}`;
    if (!f.picture) return `{ ${head}, content: ${take(f.file, contentQuery(f.kind))} }`;
    const { recipe, ...size } = f.picture;
    const source = recipe
      ? `{ recipe: ${JSON.stringify(recipe)} }`
      : isVector(f)
        ? `{ svg: '' }`
        : `{ url: ${take(f.file, '?url')} }`;
    return `{ ${head}, picture: { ...${JSON.stringify(size)}, source: ${source} } }`;
  });
  return `${imports.join('\n')}\nexport const entries = [\n${entries.join(',\n')}\n];`;
}

const contentQuery = (kind: BundleFile['kind']): string =>
  kind === 'text' ? '?raw' : kind === 'sound' ? '?url' : '';

const configOf = (name: string): string =>
  JSON.stringify({ name, files: listBundle(join(ROOT, name)).map(f => [f.path, f.kind]) });

const artFiles = (name: string): BundleFile[] =>
  listBundle(join(ROOT, name)).filter(f => f.kind === 'picture' && isVector(f));

const hasArt = (name: string): boolean => artFiles(name).length > 0;

const artOf = (name: string): string =>
  JSON.stringify(Object.fromEntries(artFiles(name).map(f => [f.path, readFileSync(f.file, 'utf8')])));
