import { bundles } from 'virtual:bundles';
import {
  type Bundle,
  getBundles,
  getScene,
  inspector,
  instantiate,
  openBundle,
  Prefab,
  PrefabAsset,
  runScene,
  SceneAsset,
} from '#engine';
import { startRenderer } from '#engine/render/boot';
import { openBuiltBundles } from '../src/builtBundles';
import { samples } from './samples';

/*
 * Shows any screen with sample data: `/gallery/?screen=hall/setting`. With `?sheet` it draws all of them, one after
 * the other, on one page.
 */

/** Until a screen has unfolded, in ms; one that is filled shows its things one after another. */
const UNFOLDED = { empty: 400, filled: 1500 };

const wait = (ms: number) => new Promise(done => setTimeout(done, ms));
const words = new URLSearchParams(location.search);
const game = document.querySelector('#game') as HTMLCanvasElement;

function screensOf(bundle: Bundle): string[] {
  return bundle.list('res/ui', 'prefab').map(({ path }) => `${bundle.name}/${path}`);
}

/** Puts one screen on an empty scene, filled as it would be in play. */
async function show(address: string): Promise<void> {
  const cut = address.indexOf('/');
  const bundle = await openBundle(address.slice(0, cut));
  const path = address.slice(cut + 1);
  const asset = await new Promise<PrefabAsset>((done, fail) =>
    bundle.load(path, 'prefab', null, (error, found) => (error ? fail(error) : done(found))),
  );
  runScene(new SceneAsset('gallery', 'gallery', 'main', new Prefab('node', { name: 'Canvas' }, [])));
  const node = instantiate(asset);
  getScene()?.getChildByName('Canvas')?.addChild(node);
  await samples[node.name]?.(node);
}

async function drawSheet(addresses: string[]): Promise<void> {
  const sheet = document.querySelector('#sheet') as HTMLElement;
  for (const address of addresses) {
    try {
      await show(address);
    } catch (error) {
      console.error(address, error);
    }
    await wait(address.slice(address.lastIndexOf('/') + 1) in samples ? UNFOLDED.filled : UNFOLDED.empty);
    const picture = document.createElement('canvas');
    picture.width = 667;
    picture.height = 375;
    picture.getContext('2d')?.drawImage(game, 0, 0, 667, 375);
    const figure = document.createElement('figure');
    figure.append(picture, address);
    sheet.append(figure);
  }
  game.remove();
}

Object.assign(window, { inspector });
await startRenderer(game);
await openBuiltBundles();
for (const name of Object.keys(bundles)) await openBundle(name);
const all = getBundles().flatMap(screensOf);

if (words.has('sheet')) {
  await drawSheet(all);
  Object.assign(window, { isDrawn: true });
} else {
  const list = document.createElement('select');
  list.append(...all.map(name => new Option(name)));
  list.value = words.get('screen') ?? all[0];
  list.onchange = () => show(list.value);
  const nav = document.createElement('nav');
  nav.append(list);
  document.body.append(nav);
  await show(list.value);
}
