import type { Node } from '#engine';
import type { Tile } from '../../model/tiles/tiles';
import type { Spot } from '../tiles/spots';
import { TileRow, type Ways } from '../tiles/TileRow';
import { dealt, drawn, reorder, slide, tipped } from '../tiles/ways';
import { handSpots } from './handSpots';
import { type HeldHand, type HeldTile, keepIds, NO_HAND } from './heldHand';

/** How a hand comes to be as it is laid. */
export type HandMove = 'none' | 'deal' | 'sort' | 'draw' | 'close' | 'layDown';

/** A seat's hand. */
export class HandRow {
  hand = NO_HAND;
  protected held: HeldTile[] = [];
  protected readonly row: TileRow;
  private joker?: Tile;
  private lastId = 0;

  constructor(
    parent: Node,
    private readonly view: number,
  ) {
    this.row = new TileRow(parent);
  }

  /** Gives the spots of the tiles that have left the hand. */
  lay(hand: HeldHand, joker: Tile | undefined, move: HandMove): Spot[] {
    const before = move === 'deal' || move === 'layDown' ? [] : this.held;
    const ways = this.waysOf(move);
    this.held = keepIds(before, hand.tiles, () => ++this.lastId);
    this.hand = hand;
    this.joker = joker;
    return this.row.lay(this.spots(), ways);
  }

  settle(): void {
    this.row.settle();
  }

  protected spots(): Spot[] {
    return handSpots(this.view, this.held, this.hand, this.joker);
  }

  /** Asked while the hand is still the old one. */
  protected waysOf(move: HandMove): Ways | undefined {
    const indexOf = ({ id }: Spot) => this.held.findIndex(held => held.id === id);
    const ways: Record<HandMove, Ways | undefined> = {
      none: undefined,
      deal: spot => dealt(indexOf(spot)),
      sort: (_, from) => from && reorder,
      draw: (_, from) => (from ? slide : drawn),
      close: (_, from) => from && slide,
      layDown: spot => tipped(indexOf(spot)),
    };
    return ways[move];
  }
}
