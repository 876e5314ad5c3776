import type { Tile } from '../../model/tiles/tiles';
import { groupSpots, KONG_SIZE } from './groupSpots';
import { type At, LAYOUT } from './layout';
import { OWN_VIEW } from './seatViews';
import { type Spot, stepped } from './spots';

export interface ShownMeld {
  tiles: readonly Tile[];
  /** The view of the seat that gave the claimed tile. */
  givenBy: number;
  isConcealed: boolean;
}

export function meldMiddle(view: number, index: number): At {
  const { first, step } = LAYOUT.melds[view];
  return stepped(first, step, index);
}

/** A seat's melds. A pung keeps its ids when it becomes a kong. */
export const meldSpots = (view: number, melds: readonly ShownMeld[], raised?: Tile): Spot[] =>
  melds.flatMap(({ tiles, givenBy, isConcealed }, index) =>
    groupSpots(
      {
        tiles,
        faceDown: isConcealed ? (view === OWN_VIEW ? 'lower' : 'all') : undefined,
        marks: (tile, isMiddle) => ({ isSame: tile === raised, givenBy: isMiddle ? givenBy : undefined }),
      },
      meldMiddle(view, index),
      LAYOUT.melds[view].scale,
    ).map(spot => ({ ...spot, id: index * KONG_SIZE + spot.id })),
  );
