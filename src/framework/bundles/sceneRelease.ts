import { type Asset, type Bundle, getBundle } from '#engine';
import { type ReleaseEntry, ResourcesConfig } from '../config/resourcesConfig';
import { pfbm } from '../ui/pfbm';
import { Destroyed } from '../ui/prefabStore';
import { getPreSceneName } from './sceneMemory';
import { removeDirSpriteFrame, removeSpriteFrame } from './spriteFrames';

const UI = 'res/ui/';
const TEXTURES = 'res/texture/';

interface Released {
  prefabs: { name: string; path: string }[];
  /** Texture folders, with the prefabs that show them. */
  asyncTex: Map<string, string[]>;
  /** Those of which only what is in use stays. */
  unusedTex: Map<string, string[]>;
}

/** Before a scene is left: its large dialogs go with their pictures, all but those that are on the screen. */
export function _releaseScenePrefab(): void {
  const scene = getPreSceneName();
  const list = ResourcesConfig.sceneReleaseUI[scene];
  if (!list) return;
  const { prefabs, asyncTex, unusedTex } = _getResourcesList(list, scene);
  const destroyed: string[] = [];
  const released: string[] = [];
  for (const { name, path } of prefabs) {
    const { type } = pfbm.destroyPfb(name);
    if (type === Destroyed.done) destroyed.push(name);
    if (type !== Destroyed.kept && pfbm.releasePfb(path, scene)) released.push(name);
  }
  _checkAsyncTex(asyncTex, scene);
  _checkUnusedTex(unusedTex, scene);
  console.log(`destory prefab ${destroyed}`);
  console.log(`release prefab ${released}`);
}

/** Folders become the prefabs in them, those that are needed least first. */
export function _getResourcesList(list: ReleaseEntry[], scene: string): Released {
  const found: Released = { prefabs: [], asyncTex: new Map(), unusedTex: new Map() };
  const bundle = getBundle(scene);
  for (const { path, type = 'prefab', asyncTex, unusedTex } of list) {
    if (type === 'prefab') found.prefabs.push({ name: path, path: UI + path });
    if (type !== 'dir' || !bundle) continue;
    const users = (at: string) => bundle.get(at, 'prefab')?.refCount ?? 0;
    const paths = bundle.list(UI + path, 'prefab').map(p => p.path);
    paths.sort((a, b) => users(a) - users(b));
    found.prefabs.push(...paths.map(at => ({ name: at.slice(at.lastIndexOf('/') + 1), path: at })));
    if (asyncTex) found.asyncTex.set(asyncTex, paths);
    if (unusedTex) found.unusedTex.set(unusedTex, paths);
  }
  return found;
}

/** The folders whose prefabs have all gone. Sprites hold no references, so this is how an open dialog keeps its art. */
const deserted = (folders: Map<string, string[]>, bundle: Bundle): string[] =>
  [...folders]
    .filter(([, prefabs]) => !prefabs.some(path => bundle.get(path, 'prefab')))
    .map(([folder]) => folder);

/** Gives back the cached frames. */
export function _checkAsyncTex(folders: Map<string, string[]>, scene: string): void {
  const bundle = getBundle(scene);
  if (!bundle) return;
  for (const folder of deserted(folders, bundle)) removeDirSpriteFrame(`${TEXTURES}${folder}/`, scene);
}

/** Frees what nobody holds a reference on. */
export function _checkUnusedTex(folders: Map<string, string[]>, scene: string): void {
  const bundle = getBundle(scene);
  if (!bundle) return;
  for (const folder of deserted(folders, bundle)) {
    const listed = bundle.list(TEXTURES + folder);
    const loaded = listed
      .map(({ path, kind }) => bundle.get(path, kind))
      .filter((asset): asset is Asset => !!asset);
    const unused = loaded.filter(asset => asset.refCount <= 0);
    for (const asset of unused) asset.addRef().decRef();
    console.log(
      `name = ${folder} allLen = ${listed.length} hasLen = ${loaded.length} index = ${unused.length}`,
    );
  }
}

/** After a scene has been left: its exit list of frames is given back. */
export function _releaseSceneRes(): void {
  const scene = getPreSceneName();
  for (const { path } of ResourcesConfig.sceneExitRelease[scene] ?? [])
    releaseAsyncDirSpriteFrame(path, scene);
}

/** Gives back every cached frame of a folder. */
export function releaseAsyncDirSpriteFrame(folder: string, bundleName: string): void {
  for (const { path } of getBundle(bundleName)?.list(folder, 'frame') ?? [])
    removeSpriteFrame(path.slice(0, path.lastIndexOf('/')), bundleName);
}
