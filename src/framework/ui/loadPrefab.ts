import { type Bundle, getBundle, type PrefabAsset } from '#engine';
import { loadDirs } from '../bundles/loadLists';
import { getSceneName } from '../bundles/sceneMemory';
import { ResourcesConfig, SceneName } from '../config';
import { findEntry, findEntryIn, type PrefabIndex, uiFolder } from './prefabIndex';

export interface PrefabPlace {
  path: string;
  /** Empty for a prefab from the bundle of the scene that the caller named. */
  bundleName: string;
  bundle: Bundle | null;
}

/** The loaded bundle that a scene's or a bundle's name stands for; no name means the running scene. */
export function bundleOf(name: string): Bundle | null {
  const wanted = name || getSceneName();
  return getBundle(wanted === SceneName.loading ? 'loadingUI' : wanted);
}

export function findPrefab(index: PrefabIndex, name: string, scenePath?: string): PrefabPlace | null {
  if (!scenePath) {
    const scene = getSceneName();
    const { path, bundleName } = findEntry(index, name, scene) ?? {
      path: `${uiFolder}/${name}`,
      bundleName: scene,
    };
    return { path, bundleName, bundle: bundleOf(bundleName) };
  }
  const entry = findEntryIn(index, name, scenePath);
  if (!entry) return null;
  const { path, bundleName } = entry;
  const named = bundleOf(scenePath.split('/')[0]);
  if (named?.has(path, 'prefab')) return { path, bundleName: '', bundle: named };
  return { path, bundleName, bundle: bundleOf(bundleName) };
}

/** Loads a prefab, and before it the folders that the UI shows from its first frame on. */
export function loadPrefab(
  key: string,
  { path, bundle }: PrefabPlace,
  done: (error: Error | null, prefab?: PrefabAsset) => void,
): void {
  if (!bundle) return done(new Error('its bundle is not loaded'));
  const load = () => bundle.load(path, 'prefab', null, done);
  const folders = ResourcesConfig.prefabPreRes[key];
  if (folders?.[0] && getBundle(folders[0].bundleName)) loadDirs(folders, load);
  else load();
}
