import { type Bundle, getBundle } from '#engine';
import type { SoundClip } from '#engine/audio/sounds';

/** The name "loading" stands for the built-in resources. */
const bundleOf = (name: string): Bundle | null => getBundle(name === 'loading' ? 'resources' : name);

/** The clip at a path. Where it can't be had the log says so, and the clip never comes. */
export function loadByPath(path: string, bundleName = 'tpmj'): Promise<SoundClip> {
  return new Promise((resolve, reject) => {
    const bundle = bundleOf(bundleName);
    if (!bundle || !path) return console.log('声音所在分包不存在或已经被销毁');
    bundle.load(path, 'sound', null, (error, clip) => (error ? reject(error) : resolve(clip)));
  });
}

/** Finds clips by short names in some folders, whose lists are read at the first look-up. */
export class ClipNames {
  private paths?: string[];

  /** Each folder is a bundle's name, "/" and a path in it. */
  constructor(public folders: string[]) {}

  find(name: string): string | undefined {
    this.paths ??= this.folders.flatMap(pathsUnder);
    return this.paths.find(path => path === name || path.endsWith(`/${name}`));
  }
}

function pathsUnder(folder: string): string[] {
  const cut = folder.indexOf('/');
  const listed = bundleOf(folder.slice(0, cut))?.list(folder.slice(cut + 1), 'sound') ?? [];
  return listed.map(({ path }) => path);
}
