import type { Node, Point } from '#engine';
import type { Tile } from '../../model/tiles/tiles';
import { LAYOUT, TILE } from '../tiles/layout';
import { OWN_VIEW } from '../tiles/seatViews';
import type { Spot } from '../tiles/spots';
import type { Ways } from '../tiles/TileRow';
import { overTheRow, slide } from '../tiles/ways';
import { type HandMove, HandRow } from './HandRow';
import { type HeldHand, type HeldTile, idsOf } from './heldHand';
import type { Hints } from './hints';

const { raise, step } = LAYOUT.ownHand;

/** What shows on the player's own standing tiles. */
interface Marks {
  /** The tile that he has raised. */
  chosen?: HeldTile;
  /** The tiles of the claims on offer, which are raised for him. */
  offered: readonly Tile[];
  banned: readonly Tile[];
  hints: Hints;
}

export const NO_MARKS: Marks = { chosen: undefined, offered: [], banned: [], hints: new Map() };

export class OwnHand extends HandRow {
  marks = NO_MARKS;
  /** The copy that the player has asked to discard; of equal tiles that one goes. */
  leaving?: HeldTile;

  constructor(parent: Node) {
    super(parent, OWN_VIEW);
  }

  override lay(hand: HeldHand, joker: Tile | undefined, move: HandMove): Spot[] {
    const { leaving } = this;
    // Equal tiles keep their ids from the left, so the last of them is the one that goes.
    if (leaving) this.held = [...this.held.filter(held => held !== leaving), leaving];
    this.leaving = undefined;
    return super.lay(hand, joker, move);
  }

  mark(marks: Partial<Marks>): void {
    this.marks = { ...this.marks, ...marks };
    this.row.lay(this.spots(), () => slide);
  }

  /** The tile at a point, unless it is banned. A raised one also answers over its resting place. */
  tileAt({ x, y }: Point): HeldTile | undefined {
    const bottom = LAYOUT.ownHand.y - TILE.height / 2;
    const hit = this.row.spots.find(
      spot => Math.abs(x - spot.x) <= step / 2 && y >= bottom && y <= spot.y + TILE.height / 2,
    );
    return hit?.look.pose === 'stand' && !hit.look.isCovered
      ? this.held.find(({ id }) => id === hit.id)
      : undefined;
  }

  protected override spots(): Spot[] {
    if (this.hand.isLying) return super.spots();
    const { chosen, offered, banned, hints } = this.marks;
    const raised = idsOf(this.held, offered);
    const covered = idsOf(this.held, banned);
    return super.spots().map(({ look, ...spot }) => ({
      ...spot,
      y: spot.id === chosen?.id || raised.has(spot.id) ? spot.y + raise : spot.y,
      look: { ...look, isCovered: covered.has(spot.id), hint: hints.get(look.tile ?? 0) },
    }));
  }

  protected override waysOf(move: HandMove): Ways | undefined {
    if (move !== 'close') return super.waysOf(move);
    const isPastNeighbour = (to: Spot, from: Spot) =>
      from.x > LAYOUT.ownHand.end && to.x < LAYOUT.ownHand.end;
    return (to, from) => from && (isPastNeighbour(to, from) ? overTheRow : slide);
  }
}
