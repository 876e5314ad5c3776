import { bundles } from 'virtual:bundles';
import { beforeAll, describe, expect, it } from 'vitest';
import {
  type Component,
  type Entry,
  fieldKinds,
  findHandler,
  getBundles,
  missingPictures,
  type Node,
  openBundle,
  PrefabAsset,
  setBundleSource,
} from '#engine';

const loaded = await Promise.all(
  Object.entries(bundles).map(async ([name, open]) => [name, (await open()).entries] as [string, Entry[]]),
);
const screens = loaded.flatMap(([bundle, entries]) =>
  entries
    .filter(e => e.kind === 'prefab' || e.kind === 'scene')
    .map(e => [`${bundle}/${e.path}`, e] as const),
);

/** Fields of widgets that name a method of the view. */
const handlers = [
  'on',
  'render',
  'onTap',
  'onSelect',
  'onTurn',
  'onBegan',
  'onChanged',
  'onEnded',
  'onReturned',
];

function unbound(view: Component): string[] {
  const values = view as unknown as Record<string, unknown>;
  return Object.keys(fieldKinds(view.constructor))
    .filter(field => values[field] == null || (Array.isArray(values[field]) && values[field].includes(null)))
    .map(field => `${view.className}.${field} is bound to nothing`);
}

function unheard(node: Node, widget: Component): string[] {
  const values = widget as unknown as Record<string, unknown>;
  return handlers
    .map(field => values[field])
    .filter(name => typeof name === 'string' && name !== '' && !findHandler(node, name))
    .map(name => `"${node.name}" calls "${name}", which nobody has`);
}

describe('every screen', () => {
  beforeAll(async () => {
    setBundleSource(async name => new Map(loaded).get(name) as Entry[]);
    for (const [name] of loaded) await openBundle(name);
    expect(getBundles()).toHaveLength(loaded.length);
  });

  it.each(screens)('%s is whole: fields, handlers, pictures', (name, entry) => {
    missingPictures.clear();
    const [bundle] = name.split('/');
    const asset = new PrefabAsset(name, entry.path, bundle, entry.content as PrefabAsset['prefab']);
    asset.prefab.bundleName = bundle;
    const faults: string[] = [];
    asset.prefab.build().walk(node => {
      for (const c of node.components) faults.push(...unbound(c), ...unheard(node, c));
    });
    expect([...faults, ...[...missingPictures].map(p => `no picture ${p}`)]).toEqual([]);
  });
});
