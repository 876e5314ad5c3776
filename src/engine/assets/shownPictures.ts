import { building } from '../building';
import { whenIdle } from '../later';
import type { Prefab } from '../prefab';
import { fetchArt } from './art';
import { frameAt } from './frameAt';
import { type Picture, pictureDecoder } from './picture';

/**
 * Makes the pictures ready that a screen shows from its first frame on, so that it opens complete. Those of its hidden
 * parts follow, so that they are there when a part appears.
 */
export async function readyPictures(prefab: Prefab): Promise<void> {
  const shown = new Set<string>();
  const hidden = new Set<string>();
  collect(prefab, shown, hidden);
  const outer = building.bundleName;
  building.bundleName = prefab.bundleName;
  const [now, next] = [shown, hidden].map(picturesAt);
  building.bundleName = outer;
  await Promise.all(now.map(fetchArt));
  await decodeAll(now);
  whenIdle(() => decodeAll(next));
}

/** A game's pictures may have gone with its table meanwhile. */
const decodeAll = (pictures: Picture[]) =>
  Promise.all(pictures.filter(({ isValid }) => isValid).map(picture => pictureDecoder.decode(picture)));

const picturesAt = (addresses: Set<string>): Picture[] =>
  [...addresses].map(frameAt).flatMap(frame => frame?.picture ?? []);

function collect({ props, children }: Prefab, shown: Set<string>, hidden: Set<string>): void {
  const addresses = props.active === false ? hidden : shown;
  for (const { src } of [props, ...(props.with ?? []).map(part => part.props)]) {
    if (typeof src === 'string') addresses.add(src);
  }
  for (const child of children) collect(child, addresses, hidden);
}
