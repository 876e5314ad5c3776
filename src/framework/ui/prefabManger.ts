import { addPersistentRoot, getScene, isPersistent, type Node } from '#engine';
import { getSceneName } from '../bundles/sceneMemory';
import { SceneName } from '../config/sceneName';
import type { AnyGame, ArgumentsOf, MethodOf, ViewName, ViewNamed } from '../uibus/views';
import { fixedZ } from '../util/nodes';
import { aniNodeOf, playClip, playOut } from './clips';
import type { OutsideName, UIName } from './names';
import type { Source, Suffix } from './openUIs';
import { leave, topPopup } from './popups';
import { goneNode } from './prefabStore';
import type { UIRecord } from './record';
import { afterStart, showUI } from './showUI';
import { UISteps } from './uiSteps';
import { viewOf } from './viewOf';

/** What the player is told holds in the next scene, too, unless it is about his login; one layer is there for all. */
const outlivesScene = (ui: string, scenePath: string): boolean =>
  ui.startsWith('message') ? scenePath !== SceneName.loading : ui === 'PersistRootNodeLayer';

/**
 * Opens and handles every UI of the client by its name, as in `pfbm.async().ui('Mail').show().autoTop()`.
 * `View` is the view of the UI that the chain is about; `Scene` says whose view a name means that several games use.
 */
export class PrefabManger<View = never, Scene extends string = AnyGame> extends UISteps {
  curPrefabName = '';
  /** Names of the UIs that are about to be shown. */
  readonly waitShowMap = new Set<string>();
  /** Called when a UI that exists is to be shown and could not be loaded. */
  tellOfLoss?: (name: string) => void;

  /** Takes the instance of a UI, or makes it from its prefab. `scenePath` says where to look, as in "hall". */
  ui<Name extends UIName | OutsideName>(
    name: Name,
    suffix: Suffix = '',
    scenePath = '',
    parent: Node | null = null,
    options: { zIndex?: number } = {},
  ): PrefabManger<ViewNamed<Name, Scene>, Scene> {
    this.curPrefabName = name;
    const scene = getScene();
    const isLeft = () => getScene() !== scene && !outlivesScene(name, scenePath);
    this.step(() => {
      const key = `${name}${suffix}`;
      this.curPfbMap.name = key;
      const zIndex = options.zIndex ?? ++this.zIndexCount;
      const about = (newNode: Node | null): UIRecord => ({
        name: key,
        newNode,
        useScene: getSceneName(),
        parent,
        zIndex: newNode?.tags.zIndex || zIndex,
        isLost: !newNode && this.hasPrefab(name, scenePath),
      });
      if (isLeft()) return about(goneNode());
      const known = this.instance(key);
      if (known) return about(known);
      return new Promise<UIRecord>(done =>
        this.load(name, suffix, scenePath, node => done(about(node)), isLeft),
      );
    });
    return this as PrefabManger<never, Scene>;
  }

  /** `started` is called after the view's own start, which a view has only once. */
  show(shown?: (node: Node) => void, started?: () => void): this {
    const name = this.curPrefabName;
    const done = () => void this.waitShowMap.delete(name);
    this.waitShowMap.add(name);
    return this.step(record => {
      done();
      if (record?.isLost) this.tellOfLoss?.(record.name);
      const node = record && showUI(record, () => this.homeOf(record));
      if (!node) return;
      try {
        shown?.(node);
      } catch (error) {
        console.error('show cb error!!!', error);
      }
      if (started) afterStart(viewOf(record.name, node), started);
    }, done);
  }

  hide(): this {
    return this.withNode(node => {
      node.active = false;
    });
  }

  /** Destroys the UI and forgets it. Its prefab stays loaded. */
  close(): this {
    return this.withNode((node, key) => this.end(key, node));
  }

  destroy(): this {
    return this.withNode((_, key) => this.end(key, this.instance(key)));
  }

  /** Closes the UI that lives on this very node, whatever its key. */
  closeNode(node: Node): this {
    return this.step(() => {
      for (const [key, one] of this.pfbMap) if (one === node) this.end(key, node);
      node.destroy();
    });
  }

  /** With a name: whether that UI is open or about to be. Otherwise a step that tells it of the chain's UI. */
  isShow(name: UIName | OutsideName): boolean;
  isShow(tell?: (isShown: boolean) => void): this;
  isShow(what?: string | ((isShown: boolean) => void)): this | boolean {
    // A UI that was only loaded is active, too, but hangs nowhere.
    if (typeof what !== 'string') return this.withNode(node => void what?.(!!node.parent && node.active));
    const node = this.instance(what);
    return node?.parent ? node.active : this.waitShowMap.has(what);
  }

  /** Keeps the UI across scene changes. */
  setPersistRootNode(): this {
    return this.step(record => {
      if (!record) throw new Error('no UI to keep');
      const { newNode } = record;
      if (newNode?.isValid && !isPersistent(newNode)) addPersistentRoot(newNode);
    });
  }

  /** What the back key does in the lobby: it leaves the top popup. */
  hideTopPfb(): this {
    return this.step(() => {
      const popup = topPopup(this.popPfbMap);
      if (popup) leave(popup);
    });
  }

  /** Takes a UI that the caller brings along. A node as it is belongs to no scene, so that `show` leaves it alone. */
  add(source: Source, key: string, parent: Node | null = null): this {
    return this.step(() => {
      if (!source) return null;
      const newNode = this.register(source, key);
      return { name: key, newNode, useScene: getSceneName(), parent, zIndex: this.zIndexCount };
    });
  }

  /** Plays a clip of the UI's "AniNode", or of another node, without waiting for its end. */
  playAnimation(clip?: string | null, aniNode?: Node | null, finished?: () => void): this {
    return this.withNode(node => playClip(aniNode ?? aniNodeOf(node), clip, finished));
  }

  /** Plays the UI out and closes it then. */
  aniHide(clip = 'fadeOut'): this {
    return this.withNode(async (node, key) => {
      await playOut(node, clip);
      this.end(key, node);
    });
  }

  /** Calls a method of the UI's view, or of another component on the node: `callFun(['Other'], 'method')`. */
  callFun<Method extends MethodOf<View>>(method: Method, ...args: ArgumentsOf<View, Method>): this;
  callFun<Name extends ViewName<Scene>, Method extends MethodOf<ViewNamed<Name, Scene>>>(
    component: [Name],
    method: Method,
    ...args: ArgumentsOf<ViewNamed<Name, Scene>, Method>
  ): this;
  callFun(target: string | [component: string], ...args: unknown[]): this {
    return this.withNode((node, key) => {
      const [component, method, ...rest] = Array.isArray(target)
        ? [...target, ...args]
        : [key, target, ...args];
      const view = viewOf(component, node);
      const call = view && Reflect.get(view, String(method));
      if (typeof call === 'function') call.apply(view, rest);
    });
  }

  /** Hands out the UI's view, or another component on the node by its name; nothing when there is none. */
  sp(use: (view: View | null) => void): this;
  sp<Name extends ViewName<Scene>>(component: Name, use: (view: ViewNamed<Name, Scene> | null) => void): this;
  sp(...args: [use: (view: never) => void] | [component: string, use: (view: never) => void]): this {
    return this.withNode((node, key) => {
      const [component, use] = args.length === 1 ? [key, args[0]] : args;
      use(viewOf(component, node) as never);
    });
  }

  /** A fixed height, above everything that opens in the usual way. */
  top(z = 1000): this {
    return this.place(() => fixedZ(z));
  }

  /** Above everything opened so far. */
  autoTop(offset = 0): this {
    return this.place(key => {
      console.log('autoTop:', ++this.zIndexCount, offset, key);
      return this.zIndexCount + offset;
    });
  }

  topUI(other: UIName): this {
    return this.place(() => {
      this.zIndexCount++;
      return (this.instance(other)?.tags.zIndex ?? 0) + 1;
    });
  }

  bottomUI(other: UIName): this {
    return this.place(() => {
      this.zIndexCount++;
      const node = this.instance(other);
      return node ? (node.tags.zIndex ?? 0) - 1 : this.zIndexCount;
    });
  }

  private place(height: (key: string) => number): this {
    return this.step(record => {
      if (!record?.newNode) throw new Error(`no UI to place: ${record?.name}`);
      this.setZIndex(record.newNode, height(record.name));
    });
  }
}
