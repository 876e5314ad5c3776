import type { HtmlTagDescriptor, Plugin } from 'vite';

/** The chunk or file of a finished build, as far as it matters here. */
interface Output {
  fileName: string;
  type: 'chunk' | 'asset';
  moduleIds?: string[];
  /** The chunks that are loaded with this one. */
  imports?: string[];
  source?: string | Uint8Array;
}

type Link = Record<string, string | boolean>;

/**
 * Has the browser fetch the files of the first bundles while the client is still starting. The page names them in the
 * order of their use: `<meta name="first-bundles">` for those that the first scene loads, `<meta name="lobby-bundles">`
 * for those that follow, of which the client asks for the list of files first.
 */
export const fetchAhead = (): Plugin => ({
  name: 'fetch-ahead',
  transformIndexHtml: {
    order: 'post',
    handler(html, { bundle, chunk }) {
      if (!bundle || !chunk) return;
      const files = new Map(Object.values(bundle as unknown as Record<string, Output>).map(f => [f.fileName, f]));
      const known = new Set<string>();
      withImports(chunk.fileName, files, known);
      const first = namesIn(html, 'first-bundles').flatMap(name => linksOf(name, files, known));
      const later = namesIn(html, 'lobby-bundles').flatMap(name => [
        fetched(`assets/${name}/config.json`),
        ...linksOf(name, files, known),
      ]);
      return [...first, ...later.map(link => ({ ...link, fetchpriority: 'low' }))].map(
        (attrs): HtmlTagDescriptor => ({ tag: 'link', attrs, injectTo: 'head' }),
      );
    },
  },
});

function namesIn(html: string, meta: string): string[] {
  const [, names] = new RegExp(`<meta name="${meta}" content="([^"]*)"`).exec(html) ?? [];
  return names?.split(' ') ?? [];
}

function linksOf(name: string, files: Map<string, Output>, known: Set<string>): Link[] {
  const chunk = [...files.values()].find(f => f.moduleIds?.includes(`\0virtual:bundle/${name}`));
  if (!chunk) throw new Error(`the page names the bundle "${name}", which is not there`);
  const code = withImports(chunk.fileName, files, known).map(
    (file): Link => ({ rel: 'modulepreload', crossorigin: true, href: `./${file}` }),
  );
  const art = `assets/${name}/art.json`;
  return files.has(art) ? [...code, fetched(art)] : code;
}

const fetched = (file: string): Link => ({ rel: 'preload', as: 'fetch', crossorigin: true, href: `./${file}` });

/** A chunk and all that it imports, without those that are known already. */
function withImports(file: string, files: Map<string, Output>, known: Set<string>): string[] {
  if (known.has(file)) return [];
  known.add(file);
  return [file, ...(files.get(file)?.imports ?? []).flatMap(next => withImports(next, files, known))];
}
