import { Component, component, fields, Node } from '#engine';
import { ALL_SEATS, perSeat } from '../../model/config/seats';
import type { Wall } from '../../model/table/hand';
import type { Tile } from '../../model/tiles/tiles';
import { meldSpots, type ShownMeld } from '../tiles/meldSpots';
import { riverSpots } from '../tiles/riverSpots';
import { OWN_VIEW, viewOfSeat } from '../tiles/seatViews';
import type { Spot } from '../tiles/spots';
import { TileRow, type Ways } from '../tiles/TileRow';
import { wallSpots } from '../tiles/wallSpots';
import { knownJoker } from './fromTable';
import { type HandMove, HandRow } from './HandRow';
import { type HeldHand, NO_HAND } from './heldHand';
import { NO_MARKS, OwnHand } from './OwnHand';

/** The rows of tiles of the four seats, by view. Each shows the list that it was last given. */
@component('CardView2_42092')
export class CardView2 extends fields(Component, {
  wallCardPos: Node,
  outCardPos: [Node],
  tanCardPos: [Node],
  handCardPos: [Node],
}) {
  ownHand!: OwnHand;
  private hands!: HandRow[];
  private wall!: TileRow;
  private rivers!: TileRow[];
  private meldRows!: TileRow[];

  private readonly discards = perSeat((): readonly Tile[] => []);
  private readonly melds = perSeat((): readonly ShownMeld[] => []);
  /** The view whose last discard is the newest on the table. */
  private newest?: number;
  private highlighted?: Tile;

  override onLoad(): void {
    this.ownHand = new OwnHand(this.handCardPos[OWN_VIEW]);
    this.hands = this.handCardPos.map((node, view) =>
      view === OWN_VIEW ? this.ownHand : new HandRow(node, view),
    );
    this.wall = new TileRow(this.wallCardPos);
    this.rivers = this.outCardPos.map(node => new TileRow(node));
    this.meldRows = this.tanCardPos.map(node => new TileRow(node));
  }

  /** Without pointers the wall is whole. */
  layWall(pointers?: Wall): void {
    this.wall.lay(wallSpots(pointers, viewOfSeat));
  }

  /** Gives the spots of the tiles that have left the hand. */
  layHand(view: number, hand: HeldHand, move: HandMove = 'none'): Spot[] {
    return this.hands[view].lay(hand, knownJoker(), move);
  }

  /** Gives the spots of the tiles that have been claimed. */
  layDiscards(view: number, discards = this.discards[view]): Spot[] {
    if (view === this.newest && discards.length < this.discards[view].length) this.newest = undefined;
    this.discards[view] = discards;
    const marks = { joker: knownJoker(), raised: this.highlighted, hasNewest: view === this.newest };
    return this.rivers[view].lay(riverSpots(view, discards, marks));
  }

  /** Moves the pointer to the view's last discard, and gives that tile. */
  setLastOutCardTip(view: number): Node | undefined {
    this.newest = view;
    for (const each of ALL_SEATS) this.layDiscards(each);
    return this.rivers[view].nodeOf(this.discards[view].length - 1);
  }

  layMelds(view: number, melds = this.melds[view], ways?: Ways): void {
    this.melds[view] = melds;
    this.meldRows[view].lay(meldSpots(view, melds, this.highlighted), ways);
  }

  /** Tints the copies of a tile that lie open on the table, or none. */
  showCardInOut(tile?: Tile): void {
    if (tile === this.highlighted) return;
    this.highlighted = tile;
    for (const view of ALL_SEATS) {
      this.layDiscards(view);
      this.layMelds(view);
    }
  }

  stopAllAction(): void {
    for (const row of [...this.hands, ...this.meldRows]) row.settle();
  }

  clearAllCards(): void {
    this.ownHand.marks = NO_MARKS;
    this.highlighted = undefined;
    this.wall.lay([]);
    for (const view of ALL_SEATS) {
      this.layHand(view, NO_HAND);
      this.layDiscards(view, []);
      this.layMelds(view, []);
    }
  }
}
