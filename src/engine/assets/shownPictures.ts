import { building } from '../building';
import type { Prefab } from '../prefab';
import { frameAt } from './frameAt';
import { type Picture, pictureDecoder } from './picture';

/** Makes the pictures ready that a screen shows from its first frame on, so that it opens complete. */
export async function readyPictures(prefab: Prefab, bundleName: string): Promise<void> {
  const addresses = new Set<string>();
  collect(prefab, addresses);
  const outer = building.bundleName;
  building.bundleName = bundleName;
  const pictures = [...addresses].map(frameAt).flatMap(frame => frame?.picture ?? []);
  building.bundleName = outer;
  await Promise.all(pictures.map((picture: Picture) => pictureDecoder.decode(picture)));
}

function collect({ props, children }: Prefab, addresses: Set<string>): void {
  if (props.active === false) return;
  for (const { src } of [props, ...(props.with ?? []).map(part => part.props)]) {
    if (typeof src === 'string') addresses.add(src);
  }
  for (const child of children) collect(child, addresses);
}
