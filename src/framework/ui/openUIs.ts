import { type Component, isPersistent, Node, type Prefab, type PrefabAsset } from '#engine';
import { getSceneName } from '../bundles/sceneMemory';
import { SceneName } from '../config';
import { sound } from '../sound/sound';
import { setNodeZIndex } from '../util/nodes';
import type { OutsideName, UIName } from './names';
import { countOpen } from './popups';
import { PrefabStore } from './prefabStore';
import type { UIRecord } from './record';
import { canvasOfScene } from './showUI';
import { viewOf } from './viewOf';

export type Suffix = string | number;
/** What a caller can bring a UI along as. */
export type Source = Prefab | PrefabAsset | Node | null | undefined;

/** Scenes that stay in the index when they are left: their bundles stay loaded. */
const lasting: string[] = ['main', 'resources', SceneName.loading, SceneName.hall];

/** The UIs of the running scene: where they are, how high they lie and what their views are. */
export class OpenUIs extends PrefabStore {
  /** The height of the latest UI. */
  zIndexCount = 0;
  /** The lobby's popups in the order of their opening, hidden ones too. */
  readonly popPfbMap = new Map<string, Node>();
  /** The key of the UI that `asyncSp` means. */
  readonly curPfbMap = { name: '' };
  /** Where UIs without a parent go, in place of the scene's "Canvas". */
  root: Node | null = null;
  /** The scene that is being loaded. */
  nextSceneName = '';

  setRoot(node: Node | null): void {
    this.root = node;
  }

  setZIndex(node: Node, z: number): void {
    setNodeZIndex(node, z);
  }

  /**
   * Registers a UI of the caller's own, a new hidden one from a prefab or a node as it is: (source, name, suffix,
   * parent) or (source, name, parent). `asyncSp` then gives its view.
   */
  asyncAdd(source: Source, name: string, suffix: Suffix | Node = '', parent?: Node | null): this {
    if (!source) return this;
    const [end, home] = suffix instanceof Node ? ['', parent ?? suffix] : [suffix, parent];
    const node = this.register(source, `${name}${end}`);
    if (node === source) return this;
    node.tags.zIndex = this.zIndexCount;
    home?.addChild(node);
    return this;
  }

  /** The view of the latest UI, of one by its name, or of a node that is named like its view. */
  asyncSp<T = Component>(ui: string | Node = this.curPfbMap.name, suffix: Suffix = ''): T | null {
    const [name, node] = ui instanceof Node ? [ui.name, ui] : [ui, this.instance(`${ui}${suffix}`)];
    return viewOf(name, node) as T | null;
  }

  getSp<T = Component>(name: string, node?: Node | null): T | null {
    return viewOf(name, node) as T | null;
  }

  closeView(key: UIName | OutsideName): void {
    const node = this.instance(key);
    if (node) node.active = false;
  }

  getPopPfbCount(): number {
    return countOpen(this.popPfbMap, 'clickEffect');
  }

  getPopViewCountWithoutWaitingLayer(): number {
    return countOpen(this.popPfbMap, 'clickEffect', 'forbidLayer', 'waitingLayer');
  }

  clearPopPfbMap(): void {
    this.popPfbMap.clear();
  }

  /** The running scene is about to go. Its UIs stay known until the next one has been loaded, which may fail. */
  leaveScene(next: string): void {
    this.nextSceneName = next;
    const scene = getSceneName();
    if (scene !== next && !lasting.includes(scene)) delete this.prefabNams[scene];
    sound.setSoundBundleName();
  }

  /** The nodes of a scene go with it; here they are forgotten. */
  forgetScene(): void {
    const scene = getSceneName();
    for (const [key, node] of this.pfbMap) {
      const leaves = node.tags._useScene === scene && !isPersistent(node);
      if (leaves || !node.isValid) this.pfbMap.delete(key);
    }
  }

  /** Where a UI goes that was given no parent. In the lobby it is a popup, which the back key closes. */
  protected homeOf({ name, newNode, useScene }: UIRecord): Node {
    if (useScene === SceneName.hall && newNode) this.popPfbMap.set(name, newNode);
    return this.root?.isValid ? this.root : canvasOfScene();
  }

  protected register(source: NonNullable<Source>, key: string): Node {
    this.curPfbMap.name = key;
    if (source instanceof Node) {
      this.pfbMap.set(key, source);
      return source;
    }
    this.zIndexCount++;
    const node = this.make(key, source);
    node.active = false;
    return node;
  }

  protected end(key: string, node: Node | null): void {
    node?.destroy();
    // The key may have gone over to a newer instance.
    for (const map of [this.pfbMap, this.popPfbMap]) if (map.get(key) === node) map.delete(key);
  }
}
