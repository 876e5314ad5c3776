import type { LoadItem } from '#framework/bundles/loadLists';

const folders =
  (root: string, type: LoadItem['type']) =>
  (bundleName: string, ...names: string[]): LoadItem[] =>
    names.map(name => ({ bundleName, path: name ? `${root}/${name}` : root, type }));

// Where the bundles keep what is loaded ahead of its use. An empty name means all of it.

export const pictures = folders('res/texture', 'frame');
export const figures = folders('res/animation', 'skeleton');
export const screens = folders('res/ui', null);
