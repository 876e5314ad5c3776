import { getBundle, instantiate, Node, type Prefab, type PrefabAsset } from '#engine';
import { getSceneName } from '../bundles/sceneMemory';
import { type ReleaseEntry, ResourcesConfig } from '../config';
import { bundleOf, findPrefab, loadPrefab } from './loadPrefab';
import { type IndexEntry, indexAll, indexBundle, type PrefabIndex, uiFolder } from './prefabIndex';

/** What became of an instance: there was none, it is open and stays, or it was hidden and is gone. */
export const Destroyed = { none: 0, kept: 1, done: 2 } as const;

/** Stands for a UI whose scene was left before it could open: whatever happens to it shows nothing. */
export function goneNode(): Node {
  const node = new Node();
  node.destroy();
  return node;
}

/** The UIs that exist, and the prefabs that they are made from. */
export class PrefabStore {
  prefabNams: PrefabIndex = Object.create(null);
  /** Whether the whole index has been built in this run. */
  isLaunchGame = false;
  /** The instances by UI key: the UI's name with an optional suffix, which makes one more of the same. */
  readonly pfbMap = new Map<string, Node>();

  /** The instance under a key, unless it was destroyed behind our back. */
  instance(key: string): Node | null {
    const node = this.pfbMap.get(key);
    return node?.isValid ? node : null;
  }

  /** Whether a node is a UI of its own, and no part of one. */
  isUI(node: Node): boolean {
    return [...this.pfbMap.values()].includes(node);
  }

  /** Builds the index: anew from all loaded bundles, or the part of one bundle. */
  findPrefabName(bundleName?: string): void {
    if (bundleName) indexBundle(this.prefabNams, bundleName);
    else this.prefabNams = indexAll();
  }

  findPrefabPath(name: string, indexKey: string): string {
    return this.prefabNams[indexKey]?.get(name)?.[0].path ?? '';
  }

  /** Whether a loaded bundle has the prefab of a UI. Its code and art may still have to be fetched. */
  hasPrefab(name: string, scenePath?: string): boolean {
    const place = findPrefab(this.prefabNams, name, scenePath);
    return !!place?.bundle?.has(place.path, 'prefab');
  }

  /**
   * Hands over the instance of a UI and whether it was there before, or nothing when it can't be had. `isLeft` tells
   * whether the scene that wants it has gone meanwhile.
   */
  load(
    name: string,
    suffix: string | number,
    scenePath: string,
    done: (node: Node | null, known?: boolean) => void,
    isLeft: () => boolean = () => false,
  ): void {
    const key = `${name}${suffix}`;
    const known = this.instance(key);
    if (known) return done(known, true);
    const place = findPrefab(this.prefabNams, name, scenePath);
    if (!place) return done(null);
    loadPrefab(key, place, (error, prefab) => {
      // A table that was left takes its bundle along, and the next one has another of the same name.
      if (isLeft() || (place.bundle && getBundle(place.bundle.name) !== place.bundle))
        return done(goneNode());
      // Another chain may have been faster.
      const known = this.instance(key);
      if (known) return done(known, true);
      let made: Node | null = null;
      try {
        if (!prefab) throw error;
        made = this.make(key, prefab, { _path: place.path, _bundleName: place.bundleName });
      } catch (reason) {
        console.warn(`脚本[${key}]不存在！[${place.path}]`, reason);
      }
      done(made);
    });
  }

  /** Destroys a hidden instance, so that its prefab can be released. */
  destroyPfb(key: string): { path: string; bundleName: string; type: number } {
    const node = this.instance(key);
    if (!node) return { path: '', bundleName: '', type: Destroyed.none };
    const { _path: path, _bundleName: bundleName } = node.tags;
    if (node.active) return { path, bundleName, type: Destroyed.kept };
    node.destroy();
    this.pfbMap.delete(key);
    return { path, bundleName, type: Destroyed.done };
  }

  /** Frees a loaded prefab that nobody refers to. */
  releasePfb(path: string, bundleName: string): boolean {
    const prefab = bundleOf(bundleName)?.get(path, 'prefab');
    if (!prefab || prefab.refCount > 0) return false;
    prefab.release();
    return true;
  }

  /** Notes that a UI was hidden, and frees the prefabs of those hidden for `delay` ms. Their instances stay as they are. */
  checkReleasePrefab({ newNode }: { newNode?: Node | null }, delay = 5000): void {
    if (!newNode?.isValid) return;
    newNode.tags.hideTime = Date.now();
    for (const [key, { tags }] of this.pfbMap) {
      if (!tags.hideTime || Date.now() - tags.hideTime < delay) continue;
      const bundle = bundleOf(tags._bundleName);
      if (!bundle) continue;
      bundle.release(tags._path, 'prefab');
      this.pfbMap.delete(key);
    }
  }

  /** Frees the prefab of a UI when the release list of its module names it. */
  releaseModule(entry: Pick<IndexEntry, 'path' | 'bundleName'> & { name: string }, moduleName: string): void {
    const { name } = entry;
    const list = ResourcesConfig.prefabRelease[moduleName];
    if (!list || name === 'waitingLayer' || !list.some(item => names(item, moduleName).includes(name)))
      return;
    const { path, bundleName, type } = this.destroyPfb(name);
    if (type !== Destroyed.kept) this.releasePfb(path || entry.path, bundleName || entry.bundleName);
  }

  releaseAll(): void {
    for (const node of this.pfbMap.values()) node.destroy();
    this.pfbMap.clear();
  }

  protected make(key: string, prefab: Prefab | PrefabAsset, tags: Record<string, unknown> = {}): Node {
    const node = instantiate(prefab);
    Object.assign(node.tags, tags, { _useScene: getSceneName() });
    this.pfbMap.set(key, node);
    return node;
  }
}

/** The UIs that one entry of a release list stands for. */
function names({ path, type }: ReleaseEntry, moduleName: string): string[] {
  if (type !== 'dir') return [path];
  const files = bundleOf(moduleName)?.list(`${uiFolder}/${path}`, 'prefab') ?? [];
  return files.map(file => file.path.slice(file.path.lastIndexOf('/') + 1));
}
