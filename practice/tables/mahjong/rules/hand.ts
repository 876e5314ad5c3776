import { perSeat, SEATS } from '#games/mahjong/model/config/seats';
import type { Group, MahComb } from '#games/mahjong/model/tiles/MahComb';
import type { Tile } from '#games/mahjong/model/tiles/tiles';
import type { Random } from '../../../gateway/random';
import type { RoomRule } from './roomRule';
import { breakWall, shuffledTiles, type Wall } from './wall';
import { wildTileOf } from './wildTile';

/** One hand of mahjong. It is never changed: each step makes a new one. */
export interface Hand {
  rule: RoomRule;
  dealer: number;
  /** What the dealer wins or pays is doubled so many times. */
  laoZhuang: number;
  dice: readonly number[];
  wall: Wall;
  wild: Tile;
  seats: readonly Seat[];
  /** Who is to draw or to discard, or whose tile can be claimed. */
  turn: number;
  phase: Phase;
  /** Seats of which one has taken three melds from the other, in the order in which that happened. */
  bonds: readonly { taker: number; feeder: number }[];
  /** All that has happened since the deal. What a step has added is what the players are to be told. */
  history: readonly Deed[];
}

export interface Seat {
  /** The concealed ones, the newest last. */
  tiles: readonly Tile[];
  melds: readonly MahComb[];
  /** Without those that were claimed. */
  discards: readonly Tile[];
  /** Since its last discard. */
  kongs: number;
  /** How many of its last discards were wild tiles, thrown from a hand that stayed bao tou. */
  piao: number;
  /** Its last discard came after a kong. */
  threwAfterKong: boolean;
  /** It has thrown a wild tile, and its next turn has not come yet. */
  holdsOthersUp: boolean;
  /** In a specified deal: how many of its tiles it has picked, and whether a first draw is put by for it. */
  pickedTiles: number;
  hasPickedDraw: boolean;
}

export type Phase =
  | { is: 'deal' }
  | { is: 'draw' }
  /** `after` is how the seat came by its turn; it `hasDeclined` when it has passed on a win or a kong. */
  | { is: 'turn'; after: 'draw' | 'chow' | 'pung'; hasDeclined: boolean }
  /** `answers` goes by seat. */
  | { is: 'claims'; tile: Tile; isRobbing: boolean; answers: readonly (Claim | undefined)[] }
  | { is: 'over'; win?: Win };

export type Claim = { is: 'pass' } | { is: 'win' } | { is: 'meld'; meld: MahComb };

/** What a seat asks for. Of a meld only the kind and the tiles are believed. */
export type Move =
  | { is: 'pass' }
  | { is: 'win' }
  | { is: 'meld'; meld: Pick<MahComb, 'flag' | 'mahs'> }
  | { is: 'discard'; tile: Tile };

export type Deed =
  | { is: 'draw'; seat: number; tile: Tile }
  | { is: 'discard'; seat: number; tile: Tile }
  | { is: 'meld'; seat: number; meld: MahComb };

export interface Win {
  seat: number;
  tile: Tile;
  by: 'draw' | 'discard' | 'robbing';
  /** Whose tile it was; the winner's own when he drew it. */
  from: number;
  /** His concealed tiles and the winning one, as sets and pairs. */
  groups: readonly Group[];
  fans: readonly number[];
  multiple: number;
}

export type Dealership = Pick<Hand, 'dealer' | 'laoZhuang'>;

export const DEALT_TILES = 13;

/** The seat that is so many turns later. */
export const seatAfter = (seat: number, turns = 1): number => (seat + turns) % SEATS;

export const turnsBetween = (from: number, to: number): number => (to - from + SEATS) % SEATS;

/** A hand before its deal. Tests bring their own `tiles`. */
export function newHand(
  rule: RoomRule,
  { dealer, laoZhuang }: Dealership,
  random: Random,
  tiles: readonly Tile[] = shuffledTiles(random, rule.nJokerType),
): Hand {
  const dice = [1 + random.int(6), 1 + random.int(6)];
  const wall = breakWall(tiles, dealer, dice);
  return {
    rule,
    dealer,
    laoZhuang,
    dice,
    wall,
    wild: wildTileOf(wall, rule.nJokerType),
    seats: perSeat(() => ({
      tiles: [],
      melds: [],
      discards: [],
      kongs: 0,
      piao: 0,
      threwAfterKong: false,
      holdsOthersUp: false,
      pickedTiles: 0,
      hasPickedDraw: false,
    })),
    turn: dealer,
    phase: { is: 'deal' },
    bonds: [],
    history: [],
  };
}

export const withSeat = (hand: Hand, seat: number, changes: Partial<Seat>): Hand => ({
  ...hand,
  seats: hand.seats.map((each, at) => (at === seat ? { ...each, ...changes } : each)),
});

export const noted = (hand: Hand, deed: Deed): Hand => ({ ...hand, history: [...hand.history, deed] });

export const winOf = ({ phase }: Hand): Win | undefined => (phase.is === 'over' ? phase.win : undefined);
