import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite';
import { artPacks } from './artPacks.ts';
import { filesOf, packAddress } from './bundleModules.ts';
import { bundleId } from './bundlePlugin.ts';
import { namesIn } from './firstBundles.ts';

type Files = Rolldown.OutputBundle;
type Link = Record<string, string | boolean>;

/**
 * Has the browser fetch the files of the first bundles while the client is still starting. The page names them in the
 * order of their use: `<meta name="first-bundles">` for those that the first scene loads, `<meta name="lobby-bundles">`
 * for those that follow, of which the client asks for `config.json` first, and whose art comes after the login.
 */
export const fetchAhead = (): Plugin => ({
  name: 'fetch-ahead',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle: files, chunk }) {
      if (!files || !chunk) return;
      const known = new Set<string>();
      withImports(chunk.fileName, files, known);
      const first = namesIn(html, 'first-bundles').flatMap(name => [
        ...codeOf(name, files, known),
        ...artOf(name),
      ]);
      const later = namesIn(html, 'lobby-bundles')
        .flatMap(name => [fetched(`assets/${name}/config.json`), ...codeOf(name, files, known)])
        .map(link => ({ ...link, fetchpriority: 'low' }));
      return [...first, ...later].map(
        (attrs): HtmlTagDescriptor => ({ tag: 'link', attrs, injectTo: 'head' }),
      );
    },
  },
});

function codeOf(name: string, files: Files, known: Set<string>): Link[] {
  const id = bundleId(name);
  const chunk = Object.values(files).find(file => file.type === 'chunk' && file.moduleIds.includes(id));
  if (!chunk) throw new Error(`the page names the bundle "${name}", which is not there`);
  return withImports(chunk.fileName, files, known).map(file => link(file, { rel: 'modulepreload' }));
}

const artOf = (name: string): Link[] =>
  [...artPacks(filesOf(name))].map(([pack, art]) => fetched(packAddress(name, pack, art)));

const fetched = (file: string): Link => link(file, { rel: 'preload', as: 'fetch' });
const link = (file: string, kind: Link): Link => ({ ...kind, crossorigin: true, href: `./${file}` });

/** A chunk and all that it imports, without what is known already. */
function withImports(name: string, files: Files, known: Set<string>): string[] {
  if (known.has(name)) return [];
  known.add(name);
  const file = files[name];
  const imports = file?.type === 'chunk' ? file.imports : [];
  return [name, ...imports.flatMap(next => withImports(next, files, known))];
}
