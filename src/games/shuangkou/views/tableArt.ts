import { frameAt, getBundle, pictureDecoder } from '#engine';
import { GAME_ID_STR } from '../model/gameConfig';

const artIn =
  (folder: string) =>
  (name = ''): string =>
    `${GAME_ID_STR}:res/texture/${folder}/${name}`;

// The address of a picture, or without a name that of its folder.
export const seatArt = artIn('seats');
export const centreArt = artIn('centre');
export const resultArt = artIn('result');
export const ticketArt = artIn('tickets');
export const effectArt = artIn('effects');

/** Pictures are otherwise drawn when they are first wanted, and would be missing for a moment. */
export function readyArt(folder: string): void {
  const [bundle, path] = folder.split(':');
  for (const picture of getBundle(bundle)?.list(path, 'picture') ?? []) {
    const frame = frameAt(`${bundle}:${picture.path}`);
    if (frame) void pictureDecoder.decode(frame.picture);
  }
}
