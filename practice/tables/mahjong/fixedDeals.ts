import type { Tile } from '#games/mahjong/model/tiles/tiles';
import { passingStateOf } from '../../gateway/stateOf';
import type { World } from '../../gateway/World';
import type { Dealership, Hand, Move } from './rules/hand';

/** What a test lays down for a hand in place of chance. */
export interface FixedDeal {
  tiles: readonly Tile[];
  dealership: Dealership;
  /** Moves for the computers and for auto-play. */
  choose?(hand: Hand, seat: number): Move;
}

/** The next hands of a world, at whichever table. Only tests put something here. */
export const fixedDealsOf = passingStateOf((_: World): FixedDeal[] => []);
