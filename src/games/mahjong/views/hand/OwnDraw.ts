import { UserData } from '#session/userData';
import { tell } from '../../model/bus';
import { OWN_LOCAL_SEAT } from '../../model/config/seats';
import { TableData2 } from '../../model/table/TableData2';
import type { Tile } from '../../model/tiles/tiles';
import { OWN_VIEW } from '../tiles/seatViews';
import { MOVE } from '../tiles/ways';
import type { CardView2 } from './CardView2';
import { handOf, knownJoker } from './fromTable';
import type { OwnTurn } from './OwnTurn';
import type { Pending } from './Pending';
import type { TakeHu } from './TakeHu';

/** Brings the player's drawn tile into his hand: with a short drop, or with a show if it is a lucky one. */
export class OwnDraw {
  /** What the hand is waiting for. */
  winningTiles: readonly Tile[] = [];

  constructor(
    private readonly rows: CardView2,
    private readonly turn: OwnTurn,
    private readonly pending: Pending,
    private readonly takeHu: TakeHu,
  ) {}

  begin(tile: Tile): void {
    const isLucky = tile === knownJoker() || this.winningTiles.includes(tile);
    const isWatched = !UserData.isBackground && !TableData2.getTrustState(OWN_LOCAL_SEAT);
    tell(['btnLayer', 'dealCard'], 'testting', false, []);
    this.turn.allowDiscard();
    this.turn.setDrawing(true);
    if (isLucky && isWatched) this.showOff(tile);
    else this.drop();
  }

  endEffect(): void {
    this.takeHu.hide();
    tell('actionLayer', 'holdBack', false);
  }

  private drop(): void {
    this.rows.layHand(OWN_VIEW, handOf(OWN_VIEW), 'draw');
    this.turn.testtwait();
    this.pending.after(MOVE, () => this.turn.setDrawing(false));
  }

  private showOff(tile: Tile): void {
    const hand = handOf(OWN_VIEW);
    this.turn.cleartwait();
    tell('actionLayer', 'holdBack', true);
    this.takeHu.present(tile, tile === knownJoker(), this.pending.finish);
    this.pending.hold(() => {
      this.rows.layHand(OWN_VIEW, hand);
      this.turn.setDrawing(false);
      this.turn.testtwait();
      this.endEffect();
    });
  }
}
