import { bundles } from 'virtual:bundles';
import { getBundles, openBundle } from '#engine';
import { openBuiltBundles } from '../src/builtBundles';
import type { Sample } from './sample';

export interface Screen {
  /** "bundle/name", with the folders between them that tell something. */
  address: string;
  bundle: string;
  path: string;
  kind: 'prefab' | 'scene';
}

/** One screen with one of its samples. */
export interface Exhibit {
  /** "bundle/name", and ".sample" for one that is not its file's default. */
  title: string;
  screen: Screen;
  sample: Sample;
}

const modules = import.meta.glob<Record<string, Sample>>('../src/**/*.sample.{ts,tsx}');

/** From the repository's root. */
export const sampleFiles = Object.keys(modules).map(file => file.slice('../'.length));

/** Opens all bundles, and tells their screens and scenes. A broken one does not keep the others from being seen. */
export async function openScreens(onBroken: (reason: string) => void): Promise<Screen[]> {
  await openBuiltBundles();
  const open = async (name: string) => (await openBundle(name)).complete();
  for (const name of Object.keys(bundles)) await open(name).catch(error => onBroken(`${name}: ${error}`));
  return getBundles().flatMap(bundle =>
    (['prefab', 'scene'] as const).flatMap(kind =>
      bundle.list('', kind).map(({ path }) => ({
        address: `${bundle.name}/${path.replace(/res\/ui\/|(\w+\/)?scene\//, '')}`,
        bundle: bundle.name,
        path,
        kind,
      })),
    ),
  );
}

const isNamed = ({ address, bundle }: Screen, name: string): boolean =>
  `/${address}`.endsWith(`/${name}`) || name === bundle + address.slice(address.lastIndexOf('/'));

export async function exhibitsIn(file: string, screens: Screen[]): Promise<Exhibit[]> {
  return Object.entries(await modules[`../${file}`]()).flatMap(([key, sample]) =>
    sample.screens.flatMap(name => {
      const found = screens.filter(screen => isNamed(screen, name));
      if (!found.length) throw new Error(`${file} is about "${name}", which no bundle has`);
      const ending = key === 'default' ? '' : `.${key}`;
      return found.map(screen => ({ title: screen.address + ending, screen, sample }));
    }),
  );
}
