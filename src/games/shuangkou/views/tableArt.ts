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
