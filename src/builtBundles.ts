import { bundles } from 'virtual:bundles';
import { type BundleSource, host, openBundle, setBundleSource } from '#engine';

/** The mini-game host asks for two packages of every game. Here a table is one bundle, and several games share it. */
const GAME_PACKAGE = /^\d+(Sp)?$/;

const built: BundleSource = async (name, progress) => {
  const open = bundles[name];
  if (!open && host.isMiniGame && GAME_PACKAGE.test(name)) return [];
  if (!open) throw new Error(`this build has no bundle "${name}"`);
  const listing = await open();
  progress(1);
  return listing;
};

/** Makes this build's bundles available and loads the two that are always there. */
export async function openBuiltBundles(): Promise<void> {
  setBundleSource(built);
  await Promise.all([openBundle('main'), openBundle('resources')]);
}

/** For pages that show any screen without the way that leads to it. */
export async function openAllBundles(): Promise<void> {
  for (const name of Object.keys(bundles)) await (await openBundle(name)).complete();
}
