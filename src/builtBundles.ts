import { bundles, withArt } from 'virtual:bundles';
import { type BundleSource, type Entry, openBundle, setBundleSource } from '#engine';

/** Bundles from this build: the chunk with the screens and, side by side with it, the bundle's vector art. */
const built: BundleSource = async (name, progress) => {
  const open = bundles[name];
  if (!open) throw new Error(`this build has no bundle "${name}"`);
  const [{ entries }, art] = await Promise.all([open(), fetchArt(name)]);
  progress(1);
  return entries.map(entry => drawn(entry, art));
};

async function fetchArt(name: string): Promise<Record<string, string>> {
  if (!withArt.includes(name) || typeof document === 'undefined') return {};
  const answer = await fetch(`assets/${name}/art.json`);
  if (!answer.ok) throw new Error(`no art for the bundle "${name}"`);
  return answer.json();
}

function drawn(entry: Entry, art: Record<string, string>): Entry {
  const svg = art[entry.path];
  return svg && entry.picture ? { ...entry, picture: { ...entry.picture, source: { svg } } } : entry;
}

/** Makes this build's bundles available and loads the two that are always there. */
export async function openBuiltBundles(): Promise<void> {
  setBundleSource(built);
  await Promise.all([openBundle('main'), openBundle('resources')]);
}
