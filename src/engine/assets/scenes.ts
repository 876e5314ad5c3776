import type { Bundle } from './bundle';
import { getBundles } from './bundles';

export interface FoundScene {
  bundle: Bundle;
  path: string;
  name: string;
  /** The full address, which names a scene beyond doubt. */
  address: string;
}

const baseName = (path: string): string => path.slice(path.lastIndexOf('/') + 1);

/** The bundle "main" holds the project's own folder, every other bundle a folder of its name. */
const addressOf = (bundle: Bundle, path: string): string =>
  `db://assets/${bundle.name === 'main' ? '' : `${bundle.name}/`}${path}.scene`;

export function scenesOf(bundle: Bundle): FoundScene[] {
  return bundle.list('', 'scene').map(({ path }) => ({
    bundle,
    path,
    name: baseName(path),
    address: addressOf(bundle, path),
  }));
}

/** A scene by its name, its full address, or its address without scheme and ending. */
export function findScene(target: string): FoundScene | null {
  const plain = target.replace(/^db:\/\//, '').replace(/\.scene$/, '');
  const all = getBundles().flatMap(scenesOf);
  return all.find(s => s.address === `db://${plain}.scene`) ?? all.find(s => s.name === target) ?? null;
}
