import { ENUM_CMF } from '../model/tiles/MahComb';

const { CMF_CHOW, CMF_PUNG, CMF_MKONG, CMF_CKONG } = ENUM_CMF;

export interface SeatStory {
  /** As `tiles` reads them. Of a full hand the last tile is the drawn one. */
  hand: string;
  /** The flag, the tiles, and the view that gave the first of them. */
  melds: [flag: number, tiles: string, from: number][];
  discards: string;
}

/** A moment of a hand. The seats go by view: own, right, top, left. */
export interface TableStory {
  joker: string;
  tilesLeft: number;
  seats: SeatStory[];
}

/** The player has drawn; the one of characters is his best discard. */
export const MID_HAND: TableStory = {
  joker: '1s',
  tilesLeft: 39,
  seats: [
    {
      hand: '1s 145m 678p 9p',
      melds: [
        [CMF_PUNG, '222m', 3],
        [CMF_CHOW, '234s', 3],
      ],
      discards: '43z 9m 9s 1p 6z 2p 7s 2z 8m',
    },
    { hand: '456s 678s 11z 33p', melds: [[CMF_PUNG, '555p', 2]], discards: '2z 5z 9m 7z 3z 8m 4p 8s 3m 1p' },
    {
      hand: '789m 99p 55s',
      melds: [
        [CMF_PUNG, '777s', 0],
        [CMF_CKONG, '1111z', 2],
      ],
      discards: '7z 4z 8s 3p 4m 6s 2z 7m 3p 9s 3m',
    },
    {
      hand: '345p 22s 55m',
      melds: [
        [CMF_PUNG, '666z', 0],
        [CMF_CHOW, '678m', 2],
      ],
      discards: '3z 1p 9s 9m 7z 4z 2p 6m 5s 4p',
    },
  ],
};

const crowded = (hand: string, own: number, discards: string): SeatStory => ({
  hand,
  melds: [
    [CMF_CHOW, '123p', (own + 3) % 4],
    [CMF_PUNG, '666z', (own + 1) % 4],
    [CMF_MKONG, '9999m', (own + 2) % 4],
    [CMF_CKONG, '1111z', own],
  ],
  discards,
});

/** More than the tiles of a set allow: 22 discards and four melds at every seat. */
export const CROWDED: TableStory = {
  joker: '1s',
  tilesLeft: 22,
  seats: [
    crowded('5m 8p', 0, '123456789m 123456789s 2345z'),
    crowded('5s', 1, '123456789p 123456789m 4567z'),
    crowded('7z', 2, '123456789s 123456789p 1234z'),
    crowded('2p', 3, '1234567z 123456789s 456789p'),
  ],
};

/** Four hands as they were dealt, the player being the dealer. */
export const DEALT: TableStory = {
  joker: '1s',
  tilesLeft: 83,
  seats: [
    '9p 3m 7z 1s 5z 4m 8p 2z 6s 7p 5m 2z 7s 4p',
    '123789m 456s 11z 33p',
    '456789p 789s 3344z',
    '2266m 2288s 11p 667z',
  ].map(hand => ({ hand, melds: [], discards: '' })),
};
