import { readdirSync, readFileSync, statSync } from 'node:fs';
import { basename, dirname, extname, join, relative } from 'node:path';
import type { Recipe, Slice } from '../src/engine/assets/picture.ts';

/** One file or drawn picture of a bundle, as found in its folder. */
export interface BundleFile {
  path: string;
  kind: 'picture' | 'sound' | 'json' | 'text';
  file: string;
  picture?: { width: number; height: number; slice?: Slice; recipe?: Recipe };
}

type Row = Record<string, unknown>;
type Layer = Recipe['layers'][number];

/**
 * What a `pictures.json` holds. With `each` it is one recipe for many pictures: "{word}" in the name and in the recipe
 * stands for what each of the rows has under that word, and for nothing where it has none. A list in place of a layer
 * stands for its layers. Art is an address, a path in the same bundle or the name of one of the kit's.
 */
type Recipes = Record<string, Recipe & { each?: Row[] }>;

const PICTURES = ['.svg', '.png', '.jpg', '.webp'];
const SOUNDS = ['.mp3', '.ogg', '.wav'];

/** `slices.json` tells how the parts of its folder stretch, `pictures.json` how to draw what has no file yet. */
export function listBundle(root: string): BundleFile[] {
  const files = walk(root);
  const real = new Set(files.filter(f => PICTURES.includes(extname(f))).map(f => pathOf(root, f)));
  return files.flatMap(file => {
    const name = basename(file);
    if (name === 'slices.json') return [];
    if (name === 'pictures.json') return drawnPictures(root, file).filter(({ path }) => !real.has(path));
    const kind = kindOf(file);
    const path = pathOf(root, file);
    return kind ? [{ path, kind, file, ...(kind === 'picture' ? { picture: pictureOf(file) } : {}) }] : [];
  });
}

const pathOf = (root: string, file: string): string => relative(root, file).slice(0, -extname(file).length);

function walk(folder: string): string[] {
  return readdirSync(folder)
    .sort()
    .flatMap(name => {
      const path = join(folder, name);
      return statSync(path).isDirectory() ? walk(path) : [path];
    });
}

function kindOf(file: string): BundleFile['kind'] | null {
  const end = extname(file);
  if (PICTURES.includes(end)) return 'picture';
  if (SOUNDS.includes(end)) return 'sound';
  return end === '.json' ? 'json' : end === '.txt' ? 'text' : null;
}

function drawnPictures(root: string, file: string): BundleFile[] {
  const recipes = JSON.parse(readFileSync(file, 'utf8')) as Recipes;
  return Object.entries(recipes).flatMap(([name, { each = [{}], ...series }]) =>
    each.map(row => {
      const recipe = recipeOf(series, row, basename(root));
      return {
        path: join(relative(root, dirname(file)), String(withWords(name, row))),
        kind: 'picture' as const,
        file,
        picture: { width: recipe.size[0], height: recipe.size[1], recipe },
      };
    }),
  );
}

function recipeOf(series: Recipe, row: Row, bundle: string): Recipe {
  const recipe = withWords(series, row) as Recipe;
  const layers = recipe.layers.flat().filter(layer => layer);
  return { ...recipe, layers: layers.map(layer => whole(layer, bundle)) };
}

function whole(layer: Layer, bundle: string): Layer {
  if ('art' in layer) return { ...layer, art: addressOf(layer.art, bundle) };
  return 'text' in layer ? { ...layer, text: String(layer.text) } : layer;
}

function addressOf(art: string, bundle: string): string {
  if (art.includes(':')) return art;
  return art.includes('/') ? `${bundle}:${art}` : `resources:res/texture/kit/${art}`;
}

function withWords(value: unknown, row: Row): unknown {
  if (typeof value === 'string') {
    const [, only] = /^\{(\w+)\}$/.exec(value) ?? [];
    return only ? row[only] : value.replace(/\{(\w+)\}/g, (_, word) => String(row[word] ?? ''));
  }
  if (Array.isArray(value)) return value.map(item => withWords(item, row));
  if (typeof value !== 'object' || !value) return value;
  return Object.fromEntries(Object.entries(value).map(([key, item]) => [key, withWords(item, row)]));
}

function pictureOf(file: string): BundleFile['picture'] {
  const slices = readJson<Record<string, Slice>>(join(dirname(file), 'slices.json')) ?? {};
  const slice = slices[basename(file, extname(file))];
  return { ...sizeOf(file), ...(slice ? { slice } : {}) };
}

function readJson<T>(file: string): T | null {
  try {
    return JSON.parse(readFileSync(file, 'utf8')) as T;
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code === 'ENOENT') return null;
    throw error;
  }
}

function sizeOf(file: string): { width: number; height: number } {
  const data = readFileSync(file);
  switch (extname(file)) {
    case '.svg': {
      const box = /viewBox="[\d.-]+ [\d.-]+ ([\d.]+) ([\d.]+)"/.exec(data.toString('utf8'));
      if (!box) throw new Error(`${file} has no viewBox`);
      return { width: Number(box[1]), height: Number(box[2]) };
    }
    case '.png':
      return { width: data.readUInt32BE(16), height: data.readUInt32BE(20) };
    case '.jpg':
      return jpegSize(data, file);
    default:
      return webpSize(data);
  }
}

/** A file of this kind is lossy, lossless, or one of the two with more to it. */
function webpSize(data: Buffer): { width: number; height: number } {
  switch (data.toString('latin1', 12, 16)) {
    case 'VP8 ':
      return { width: data.readUInt16LE(26) & 0x3fff, height: data.readUInt16LE(28) & 0x3fff };
    case 'VP8L': {
      const bits = data.readUInt32LE(21);
      return { width: (bits & 0x3fff) + 1, height: ((bits >>> 14) & 0x3fff) + 1 };
    }
    default:
      return { width: data.readUIntLE(24, 3) + 1, height: data.readUIntLE(27, 3) + 1 };
  }
}

function jpegSize(data: Buffer, file: string): { width: number; height: number } {
  for (let at = 2; at < data.length; at += 2 + data.readUInt16BE(at + 2)) {
    const marker = data[at + 1];
    if (marker >= 0xc0 && marker <= 0xcf && ![0xc4, 0xc8, 0xcc].includes(marker)) {
      return { height: data.readUInt16BE(at + 5), width: data.readUInt16BE(at + 7) };
    }
  }
  throw new Error(`${file} is no picture`);
}
