/*
 * Puts one exhibit on the stage and hands back the function that clears it away. Stored state is
 * wiped first, then the sample prepares its models, the scene runs, and the sample fills the
 * screen. The scene is shared by the whole module, so the helpers look for views and buttons in
 * whichever scene is running.
 */
import {
  Button,
  type Component,
  engineEvents,
  getScene,
  instantiate,
  localStore,
  missingPictures,
  type Node,
  openBundle,
  Prefab,
  type PrefabAsset,
  removePersistentRoot,
  runScene,
  SceneAsset,
  TextView,
  Toggle,
} from '#engine';
import { SceneName } from '#framework/config/sceneName';
import { pfbm } from '#framework/ui/pfbm';
import { endVisit } from '#session/visit';
import type { Exhibit, Screen } from './catalogue';
import type { Stage } from './sample';

export const USUAL_WAIT = 1500;

/** Puts a screen up as its sample says. What it answers takes the screen down again. */
export async function putUp({ screen, sample }: Exhibit, pass: Stage['pass']): Promise<() => void> {
  missingPictures.clear();
  localStore.clear();
  endVisit();
  const asset = await load(screen);
  // Runs after the store is cleared, so what it saves there stays, and before the scene, so the
  // models are ready when the screen is built.
  const undo = await sample.before?.();
  runScene(asset instanceof SceneAsset ? asset : emptyScene(sceneOf(screen.bundle)));
  pfbm.findPrefabName();
  let node = getScene()?.getChildByName('Canvas') as Node;
  // A scene brings its own Canvas. A prefab is hung below the Canvas of an empty scene, and then
  // stands in its place as the sample's node.
  if (!(asset instanceof SceneAsset)) {
    const canvas = node;
    node = instantiate(asset);
    canvas.addChild(node);
  }
  const tap = async (name: string) => {
    click(name);
    await pass(100);
  };
  const takeDown = () => {
    clearStage();
    // A sample's `before` may return anything, so only a function is called, and only after its
    // screen has gone.
    if (typeof undo === 'function') undo();
  };
  try {
    await sample.show?.({ node, view, pass, tap });
  } catch (error) {
    // The caller gets no takeDown when this fails, so the screen has to be cleared here.
    takeDown();
    throw error;
  }
  return takeDown;
}

function clearStage(): void {
  engineEvents.emit('before-scene-loading', 'gallery');
  for (const node of getScene()?.children ?? []) removePersistentRoot(node);
  pfbm.releaseAll();
  runScene(emptyScene('gallery'));
}

export async function load({ bundle, path, kind }: Screen): Promise<PrefabAsset | SceneAsset> {
  const from = await openBundle(bundle);
  return new Promise((done, fail) =>
    from.load(path, kind, null, (error, asset) => (error ? fail(error) : done(asset))),
  );
}

/** The scene in which a bundle's screens open, so that the names of further ones mean what they do in play. */
function sceneOf(bundle: string): string {
  // "42205" opens in a scene of that same name, while a bundle with a letter in its name opens in
  // the hall, unless it starts with "loadingUI".
  if (bundle.startsWith('loadingUI')) return SceneName.loading;
  return /^\d+$/.test(bundle) ? bundle : SceneName.hall;
}

/**
 * The node must be called "Canvas", as putUp finds it by that name.
 */
const emptyScene = (name: string): SceneAsset =>
  new SceneAsset(`${name}/${name}`, name, name, new Prefab('node', { name: 'Canvas' }, []));

function view<C extends Component>(type: abstract new () => C): C {
  const found = getScene()?.getComponentInChildren(type as new () => C);
  if (!found) throw new Error(`the scene has no ${type.name}`);
  return found;
}

function click(name: string): void {
  let found: Button | Toggle | undefined;
  // The walk does not stop at a match, so of several active ones the last wins. Names and captions
  // must match exactly.
  getScene()?.walk(node => {
    const widget = node.getComponent(Button) ?? node.getComponent(Toggle);
    if (!widget || !node.activeInHierarchy) return;
    if (node.name === name || node.getComponentsInChildren(TextView).some(({ text }) => text === name))
      found = widget;
  });
  if (!found) throw new Error(`nothing to tap is called "${name}"`);
  if (found instanceof Button) found.click();
  else found.isChecked = true;
}
