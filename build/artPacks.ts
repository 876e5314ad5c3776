import { readFileSync } from 'node:fs';
import { extname } from 'node:path';
import type { PictureSource } from '../src/engine/assets/picture.ts';
import type { BundleFile } from './bundleFiles.ts';

/** Folders with less art than this, in bytes, are not worth a request each. */
const SMALL = 4000;

export const isPacked = ({ picture, file }: BundleFile): boolean =>
  !!picture?.recipe || extname(file) === '.svg';

/** A bundle's vector art and recipes by the name of their pack: one for each folder right under "res/texture/". */
export function artPacks(files: BundleFile[]): Map<string, BundleFile[]> {
  const folders = groupBy(files.filter(isPacked), ({ path }) => path.split('/').slice(2, -1)[0] ?? '_small');
  const named = [...folders].flatMap(([folder, art]) => {
    const pack = packText(art).length < SMALL ? '_small' : folder;
    return art.map(file => ({ pack, file }));
  });
  return new Map([...groupBy(named, one => one.pack)].map(([pack, all]) => [pack, all.map(one => one.file)]));
}

export const packText = (art: BundleFile[]): string =>
  JSON.stringify(Object.fromEntries(art.map(file => [file.path, sourceOf(file)])));

const sourceOf = ({ picture, file }: BundleFile): PictureSource =>
  picture?.recipe ? { recipe: picture.recipe } : { svg: readFileSync(file, 'utf8') };

function groupBy<T>(items: T[], keyOf: (item: T) => string): Map<string, T[]> {
  const groups = new Map<string, T[]>();
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item]);
  return groups;
}
