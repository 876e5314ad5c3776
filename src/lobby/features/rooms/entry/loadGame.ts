import { getBundle, scenesOf } from '#engine';
import { loadBundles } from '#framework/bundles/loadBundles';
import { loadDirs } from '#framework/bundles/loadLists';
import { isVeltrano } from '#framework/util/builds';
import { GameBundleConfig } from '#startup/login/gameBundleConfig';

type End = (error?: unknown) => void;

/** Waits for a load that tells its end by a callback. */
const ended = (load: (end: End) => void): Promise<void> =>
  new Promise((done, fail) => load(error => (error ? fail(error) : done())));

/** Loads what a table needs, so that nobody takes a seat that can't be drawn: the game's bundle, its scene, its folders. */
export async function loadGame(name: string): Promise<void> {
  await ended(end => loadBundles(name, null, end));
  await ended(end => preloadScene(name, end));
  const { dirNames } = isVeltrano() ? GameBundleConfig.TROV : GameBundleConfig.DVSK;
  await ended(end => loadDirs(dirNames[name] ?? [], end));
}

function preloadScene(name: string, end: End): void {
  const bundle = getBundle(name);
  const scene = bundle && scenesOf(bundle).find(one => one.name === name);
  if (scene) bundle.preload(scene.path, 'scene', end);
  else end(new Error(`no scene "${name}"`));
}
