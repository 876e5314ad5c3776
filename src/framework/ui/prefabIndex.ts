import { type Bundle, getBundle, getBundles } from '#engine';
import { getSceneName } from '../bundles/sceneMemory';
import { GameConfig, SceneName, SkinCommonBundleName } from '../config';

export interface IndexEntry {
  /** The whole path in the bundle. */
  path: string;
  scene: string;
  bundleName: string;
}

/**
 * Where the UI prefabs are: by key, as a rule a bundle's name, and file name. The order of the keys matters, and a
 * record's is the one that counts: whole numbers first, the others as they were added.
 */
export type PrefabIndex = Record<string, Map<string, IndexEntry[]>>;

export const uiFolder = 'res/ui';

/** The login scene's UIs lie in the built-in resources, and are found under the scene's name. */
const asScene = (bundleName: string): string => bundleName.replace('resources', SceneName.loading);

export function indexAll(): PrefabIndex {
  const index: PrefabIndex = Object.create(null);
  for (const bundle of getBundles()) {
    const { name } = bundle;
    if (name === 'resources' || name === `resources${GameConfig.skinName}`)
      index[asScene(name)] = indexFolder(bundle, `loading/${uiFolder}`, getSceneName());
    else index[name] = indexFolder(bundle, uiFolder, name);
  }
  return index;
}

/** Renews the key of one bundle; that of a bundle which is not loaded goes. */
export function indexBundle(index: PrefabIndex, name: string): void {
  const bundle = getBundle(name);
  if (bundle) index[name] = indexFolder(bundle, uiFolder, name);
  else delete index[name];
}

function indexFolder(bundle: Bundle, folder: string, scene: string): Map<string, IndexEntry[]> {
  const found = new Map<string, IndexEntry[]>();
  for (const { path } of bundle.list(folder, 'prefab')) {
    const name = path.slice(path.lastIndexOf('/') + 1);
    const entry = { path, scene, bundleName: bundle.name };
    const same = found.get(name);
    if (same) same.push(entry);
    else found.set(name, [entry]);
  }
  return found;
}

/** The entry that a name means in a scene: the skin's own, the one that all skins share, the scene's, any other. */
export function findEntry(index: PrefabIndex, name: string, scene: string): IndexEntry | undefined {
  const { skinName } = GameConfig;
  for (const key of [scene + skinName, SkinCommonBundleName, scene]) {
    const entry = index[key]?.get(name)?.[0];
    if (entry) return entry;
  }
  let last: IndexEntry | undefined;
  for (const key in index) {
    const entry = index[key].get(name)?.[0];
    if (!entry) continue;
    last = entry;
    // Ends at the first entry without a skin, and with one at an entry of the skin's login scene.
    if (asScene(entry.bundleName) === entry.scene + skinName) break;
  }
  return last;
}

/** The entry for a caller who names the scene, and perhaps a folder in it, as in "hall/res/ui/mail". */
export function findEntryIn(index: PrefabIndex, name: string, scenePath: string): IndexEntry | undefined {
  const [scene, ...rest] = scenePath.split('/');
  const folder = `${rest.join('/') || uiFolder}/`;
  const keys = index[scene]?.has(name) ? [scene] : Object.keys(index).filter(key => index[key].has(name));
  const entry = keys
    .flatMap(key => index[key].get(name) ?? [])
    .find(({ path }) => path.startsWith(folder) && path.length > folder.length);
  if (!entry) {
    const hint = keys.length ? `,请在${JSON.stringify(keys)}场景中尝试寻找` : '';
    console.warn(`场景"${scene}"中没用对应预制体${hint}`);
  }
  return entry;
}
