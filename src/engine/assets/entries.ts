import type { Prefab } from '../prefab';
import type { AssetKind } from './asset';
import { onceEach } from './onceEach';
import { liesIn, TEXTURES } from './paths';
import type { PictureSource, Slice } from './picture';

/** One file of a bundle, as the build lists it. `path` has no file ending. */
export interface Entry {
  path: string;
  kind: Exclude<AssetKind, 'frame'>;
  /** The screen, scene, text or record itself, or the address of a sound. */
  content?: unknown;
  /** Stands for `content` where that is code which comes when it is wanted. */
  fetch?: () => Promise<Prefab>;
  picture?: { width: number; height: number; slice?: Slice; source: PictureSource };
}

/** A bundle that is loaded before the login buttons lists at first only the pictures that are asked for by then. */
export interface Rest {
  /** The folders of pictures that do not belong to the rest. */
  without: string[];
  fetch(): Promise<Entry[]>;
}

export interface Listing {
  entries: Entry[];
  rest?: Rest;
}

/** Whether some of the rest may lie at or under a path. */
export const reachesInto = ({ without }: Rest, path: string): boolean =>
  (liesIn(path, TEXTURES) || liesIn(TEXTURES, path)) && !without.some(folder => liesIn(path, folder));

type Layouts = Record<string, () => Promise<Prefab | { default: Prefab }>>;

/** The entries for a bundle's `screens.ts`. The name of a scene outside "scene/" is its whole path. */
export function tabled({ screens = {}, scenes = {} }: { screens?: Layouts; scenes?: Layouts }): Entry[] {
  const entries = (kind: Entry['kind'], layouts: Layouts, pathOf: (name: string) => string) =>
    Object.entries(layouts).map(([name, open]) => ({
      path: pathOf(name),
      kind,
      fetch: () => open().then(found => ('default' in found ? found.default : found)),
    }));
  return [
    ...entries('prefab', screens, name => `res/ui/${name}`),
    ...entries('scene', scenes, name => (name.includes('/') ? name : `scene/${name}`)),
  ];
}

/** The same entries with all code in place, for tests: no fake clock can wait for an import. */
export const withCode = (entries: Entry[]): Promise<Entry[]> =>
  Promise.all(
    entries.map(async ({ fetch, ...entry }) => (fetch ? { ...entry, content: await fetch() } : entry)),
  );

export type PackedPicture = [path: string, width: number, height: number, slice?: Slice];

/** The entries for pictures whose art comes in one request, as soon as one of them is wanted. */
export function packed(address: string, pictures: PackedPicture[]): Entry[] {
  // Without a page nothing is drawn.
  const sourceOf = async (path: string): Promise<PictureSource> =>
    typeof document === 'undefined' ? { svg: '' } : (await packAt(address))[path];
  return pictures.map(([path, width, height, slice]) => ({
    path,
    kind: 'picture',
    picture: { width, height, slice, source: { later: () => sourceOf(path) } },
  }));
}

const packAt = onceEach(async (address): Promise<Record<string, PictureSource>> => {
  const answer = await fetch(address);
  if (!answer.ok) throw new Error(`no art at ${address}`);
  return answer.json();
});
