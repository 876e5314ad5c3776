import { loadBundles } from '#framework/bundles/loadBundles';
import { loadDirs } from '#framework/bundles/loadLists';
import { preloadScene } from '#framework/bundles/loadScene';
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
