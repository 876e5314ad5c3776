import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import type { Cancel } from '../../../gateway/clock';
import { draw } from '../rules/drawing';
import type { Hand, Move } from '../rules/hand';
import { makeMove } from '../rules/moves';
import { rightsOf } from '../rules/rights';
import { deedSeenByOthers } from '../rules/seatView';
import { AutoPlay } from './AutoPlay';
import { deedMessage } from './handMessages';
import { Offers } from './Offers';
import type { Stage } from './Stage';

// Seconds.
const TURN_TIME = 15;
const CLAIM_TIME = 8;
const LEAST_TIME = 5;
/** Before a draw: the discard is still flying, or the kong being laid. */
const AFTER_DISCARD = 0.6;
const AFTER_KONG = 0.8;
/** A client that has come back lays its hands a second time, and would undo what happens meanwhile. */
const STANDSTILL = 1;

/** The play of a hand in time: draws, clocks and moves, until the hand is over. */
export class Turns {
  readonly autoPlay: AutoPlay;
  private readonly offers: Offers;
  /** When the present clock ends. */
  private deadline = 0;
  /** Of the next draw, or of the standstill's end. */
  private cancelPause?: Cancel;
  /** While the table stands still: the seats that have come back, and the moves that have to wait. */
  private standstill?: { returned: Set<number>; moves: Map<number, Move> };

  constructor(
    private readonly stage: Stage,
    choose: (hand: Hand, seat: number) => Move,
    private readonly onOver: () => void,
  ) {
    this.offers = new Offers(stage);
    this.autoPlay = new AutoPlay(
      stage,
      seat => this.move(seat, choose(stage.hand, seat)),
      seat => this.move(seat, { is: rightsOf(stage.hand, seat).win ? 'win' : 'pass' }),
    );
  }

  begin(): void {
    if (!this.standstill) this.advance(draw(this.stage.hand));
  }

  move(seat: number, move: Move): void {
    const { stage, standstill, offers } = this;
    if (standstill) return void standstill.moves.set(seat, standstill.moves.get(seat) ?? move);
    const before = stage.hand;
    const hand = makeMove(before, seat, move);
    if (!hand) return offers.repeat(seat);
    const isSameWait = hand.phase.is === before.phase.is && hand.history.length === before.history.length;
    if (!isSameWait) return this.advance(hand);

    // He has passed and still owes his discard, or other claimants are waited for.
    stage.hand = hand;
    if (hand.phase.is === 'turn') {
      offers.make(seat);
      this.autoPlay.await(seat, this.timeLeft);
    } else {
      offers.withdraw([seat]);
      this.autoPlay.release([seat]);
    }
  }

  /** Who takes his seat back after his time has run out gets a little more. */
  trust(seat: number, isOn: boolean): void {
    if (!this.autoPlay.switch(seat, isOn) || this.standstill || !this.offers.open.includes(seat)) return;
    if (!isOn && this.timeLeft === 0) this.startClock(LEAST_TIME);
    else this.autoPlay.await(seat, this.timeLeft);
  }

  /** For a seat that has just been shown the hand. */
  standStill(seat: number): void {
    const standstill = (this.standstill ??= { returned: new Set(), moves: new Map() });
    const seconds = Math.max(LEAST_TIME, Math.ceil(this.timeLeft));
    standstill.returned.add(seat);
    this.autoPlay.release();
    this.cancelPause?.();
    this.cancelPause = this.stage.timers.after(STANDSTILL, () => {
      this.standstill = undefined;
      if (this.stage.hand.phase.is === 'draw') return this.begin();
      // While others may claim a tile, he would see nobody's clock.
      const clock = new ML.msgClock({ nSeat: this.stage.hand.turn, nTime: seconds });
      for (const each of standstill.returned) this.stage.tell(each, clock);
      for (const each of this.offers.open) if (standstill.returned.has(each)) this.offers.make(each, true);
      this.startClock(seconds);
      for (const [each, move] of standstill.moves) if (this.offers.open.includes(each)) this.move(each, move);
    });
  }

  /** Nobody has a button or auto-play left. */
  end(): void {
    this.offers.withdraw();
    this.autoPlay.switchAllOff();
  }

  private get timeLeft(): number {
    return Math.max(0, this.deadline - this.stage.company.world.clock.exactly());
  }

  private advance(hand: Hand): void {
    const { stage, offers } = this;
    const deeds = hand.history.slice(stage.hand.history.length);
    stage.hand = hand;
    this.autoPlay.release();
    offers.withdraw();
    for (const deed of deeds)
      stage.confide(deed.seat, deedMessage(deed), deedMessage(deedSeenByOthers(deed)));

    if (hand.phase.is === 'over') return this.onOver();
    if (hand.phase.is === 'draw') {
      const seconds = hand.seats[hand.turn].kongs ? AFTER_KONG : AFTER_DISCARD;
      this.cancelPause = stage.timers.pause(seconds, () => this.advance(draw(stage.hand)));
      return;
    }
    for (const seat of offers.open) offers.make(seat);
    this.startClock(hand.phase.is === 'turn' ? TURN_TIME : CLAIM_TIME);
  }

  /** A claimant's clock would tell the others what he holds. */
  private startClock(nTime: number): void {
    const { stage } = this;
    this.deadline = stage.company.world.clock.exactly() + nTime;
    for (const nSeat of this.offers.open) {
      const clock = new ML.msgClock({ nSeat, nTime });
      if (stage.hand.phase.is === 'turn') stage.announce(clock);
      else stage.tell(nSeat, clock);
      this.autoPlay.await(nSeat, nTime);
    }
  }
}
