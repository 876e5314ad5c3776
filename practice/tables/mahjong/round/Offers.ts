import { ALL_SEATS } from '#games/mahjong/model/config/seats';
import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import { mayPass, powerOf, rightsOf } from '../rules/rights';
import { seatView } from '../rules/seatView';
import { faces, listOf } from './handMessages';
import type { Stage } from './Stage';

/** Tells each seat, and nobody else, what it may do. */
export class Offers {
  /** The seats whose clients show buttons, and those whose clients have locked tiles. */
  private readonly choosing = new Set<number>();
  private readonly limited = new Set<number>();

  constructor(private readonly stage: Stage) {}

  /** The seats that the hand waits for. */
  get open(): number[] {
    return ALL_SEATS.filter(seat => powerOf(rightsOf(this.stage.hand, seat)));
  }

  make(nSeat: number, withLimits = false): void {
    const { stage, limited } = this;
    const { rights, banned, tiles } = seatView(stage.hand, nSeat);
    const isLifted = rights.discards.length > 0 && limited.delete(nSeat);
    if (banned.length) limited.add(nSeat);
    if (banned.length || isLifted || withLimits)
      stage.tell(nSeat, new ML.msgPlayLmts({ nSeat, ...listOf(banned.length ? tiles.slice(0, -1) : []) }));
    if (mayPass(rights)) this.choosing.add(nSeat);
    else this.choosing.delete(nSeat);
    stage.tell(nSeat, new ML.msgPower({ nSeat, nPower: powerOf(rights) }));
  }

  /** After a refused move: a client gives its permission up when it sends. */
  repeat(seat: number): void {
    const { stage } = this;
    if (!this.open.includes(seat)) return;
    const isOnTurn = stage.hand.phase.is === 'turn';
    if (isOnTurn) stage.tell(seat, faces(stage.hand, seat));
    this.make(seat, isOnTurn);
  }

  /** Takes the buttons away, from whoever still has them. */
  withdraw(seats = ALL_SEATS): void {
    for (const nSeat of seats)
      if (this.choosing.delete(nSeat)) this.stage.tell(nSeat, new ML.msgPower({ nSeat, nPower: 0 }));
  }
}
