import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { liesIn, TEXTURES } from '../src/engine/assets/paths.ts';
import { collectionPictures, hallPictures } from '../src/startup/login/firstPictures.ts';
import { artPacks, isPacked, packText } from './artPacks.ts';
import { type BundleFile, listBundle } from './bundleFiles.ts';
import { lobbyBundles } from './firstBundles.ts';

export const ROOT = resolve(import.meta.dirname, '../assets');

export const tableOf = (bundle: string): string => join(ROOT, bundle, 'screens.ts');
export const filesOf = (bundle: string): BundleFile[] => listBundle(join(ROOT, bundle));
export const packFile = (bundle: string, pack: string): string => `assets/${bundle}/art/${pack}.json`;

/** Changes with the art, so that no browser pairs new code with art that it has kept. Open pages still find the file. */
export const packAddress = (bundle: string, pack: string, art: BundleFile[]): string =>
  `${packFile(bundle, pack)}?${createHash('sha256').update(packText(art)).digest('hex').slice(0, 8)}`;

const text = JSON.stringify;
const HELPERS = `import { packed, tabled, withCode } from '#engine/assets/entries';`;

const firstFolders = [...new Set([...hallPictures, ...collectionPictures])].map(f => `${TEXTURES}/${f}`);

const isRest = ({ kind, path }: BundleFile): boolean =>
  kind === 'picture' && liesIn(path, TEXTURES) && !firstFolders.some(folder => liesIn(path, folder));

/** The code that lists a bundle's files and screens. `whole` leaves nothing for later. */
export function bundleModule(bundle: string, whole: boolean): string {
  const hasRest = !whole && lobbyBundles.includes(bundle);
  const { imports, entries } = listing(bundle, file => !(hasRest && isRest(file)));
  if (existsSync(tableOf(bundle))) {
    imports.push(`import * as table from ${text(tableOf(bundle))};`);
    entries.push('...tabled(table)');
  }
  const all = `[\n${entries.join(',\n')}\n]`;
  const fetch = `() => import('virtual:rest/${bundle}').then(rest => rest.entries)`;
  return [
    HELPERS,
    ...imports,
    `export const entries = ${whole ? `await withCode(${all})` : all};`,
    hasRest ? `export const rest = { without: ${text(firstFolders)}, fetch: ${fetch} };` : '',
  ].join('\n');
}

/** The code that lists the pictures which `bundleModule` has left for later. */
export function restModule(bundle: string): string {
  const { imports, entries } = listing(bundle, isRest);
  return [HELPERS, ...imports, `export const entries = [\n${entries.join(',\n')}\n];`].join('\n');
}

/** Records and texts are imported; vector art and recipes come with their packs, everything else by its address. */
function listing(bundle: string, wanted: (file: BundleFile) => boolean) {
  const files = filesOf(bundle);
  const single = files.filter(file => wanted(file) && !isPacked(file));
  const imports = single.map(({ file, kind }, i) => `import f${i} from ${text(file + queryFor(kind))};`);
  const entries = single.map(({ path, kind, picture }, i) => {
    const held = picture ? `picture: { ...${text(picture)}, source: { url: f${i} } }` : `content: f${i}`;
    return `{ path: ${text(path)}, kind: ${text(kind)}, ${held} }`;
  });
  for (const [pack, art] of artPacks(files)) {
    const rows = art.filter(wanted).map(rowOf);
    if (rows.length) entries.push(`...packed(${text(packAddress(bundle, pack, art))}, ${text(rows)})`);
  }
  return { imports, entries };
}

const rowOf = ({ path, picture }: BundleFile) =>
  [path, picture?.width, picture?.height, picture?.slice].filter(value => value !== undefined);

const queryFor = (kind: BundleFile['kind']): string =>
  kind === 'text' ? '?raw' : kind === 'sound' || kind === 'picture' ? '?url' : '';
