import type { Tile } from './tiles';

const FIRST = { m: 16, s: 32, p: 48 };
const HONOURS = [65, 66, 67, 68, 81, 82, 83];

/**
 * Tiles as players write them: "123m 55s 9p" are characters, bamboos and dots, "1234z" the winds,
 * "567z" the red, green and white dragon. "_" leaves a place open, and is 0.
 */
export const tiles = (text: string): Tile[] =>
  [...text.matchAll(/(\d+)([mspz])|_/g)].flatMap(([, ranks = '', suit]) =>
    suit
      ? [...ranks].map(rank =>
          suit === 'z' ? HONOURS[+rank - 1] : FIRST[suit as keyof typeof FIRST] + +rank,
        )
      : [0],
  );

export const tile = (text: string): Tile => tiles(text)[0];
