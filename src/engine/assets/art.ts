import { openBundle } from './bundles';
import type { Picture } from './picture';

/** Brings all that a picture is drawn from. It fails when a part can't be had, and can be tried again. */
export async function fetchArt(picture: Picture): Promise<void> {
  if ('later' in picture.source) picture.source = await picture.source.later();
  if (!('recipe' in picture.source)) return;
  const parts = picture.source.recipe.layers.flatMap(layer => ('art' in layer ? layer.art : []));
  await Promise.all(parts.map(address => pictureAt(address).then(fetchArt)));
}

/** The picture at "bundle:path", whether or not its bundle is there yet. */
export async function pictureAt(address: string): Promise<Picture> {
  const cut = address.indexOf(':');
  const bundle = await openBundle(address.slice(0, cut));
  const path = address.slice(cut + 1);
  if (!bundle.has(path, 'picture')) await bundle.complete();
  return bundle.frameNow(path).picture;
}
