import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import { answering, on } from '../../../gateway/answers';
import type { Player } from '../../../gateway/Player';
import { escapeFrom } from '../rules/hand';
import type { Stakes } from '../stakes';
import { annul, conclude } from './ending';
import { dealCards, type Phase, revealPartners, showDoubledFaces, start, swapSeats } from './opening';
import { Picking } from './Picking';
import type { Round } from './Round';
import { handSoFar } from './resuming';
import { Turns } from './Turns';

/** Leads one hand through its phases, and deals with what can come between. */
export class HandInPlay {
  readonly receive: ReturnType<typeof answering>;
  private readonly picking: Picking;
  private readonly turns: Turns;

  constructor(
    readonly round: Round,
    private readonly stakes: Stakes,
    private readonly onOver: () => void,
  ) {
    const { acknowledgements } = round;
    this.picking = new Picking(round);
    this.turns = new Turns(round, () => this.finish());
    this.receive = answering(this.picking.answers, this.turns.answers, [
      on(GL.msgWaitOpenCard, (_, { player }) => void acknowledgements.take(player, 'shown')),
      on(GL.msgWaitSwapSeat, (_, { player }) => void acknowledgements.take(player, 'swapped')),
    ]);
  }

  begin(cutters: number[]): void {
    const pick: Phase = (_, next) => this.picking.offer(next);
    const phases = [start(cutters), pick, dealCards, revealPartners, swapSeats, showDoubledFaces];
    const run = (at: number): void =>
      at < phases.length ? phases[at](this.round, () => run(at + 1)) : this.turns.begin();
    run(0);
  }

  resume(player: Player): void {
    const { round, turns } = this;
    const onAutoPlay = turns.autoPlay.seats.map(seat => turns.autoPlay.news(seat));
    round.company.tell(player, ...handSoFar(round, player), ...onAutoPlay, ...turns.turnNews());
    this.linkChanged(player);
  }

  /** Neither a lost screen nor a new one shows an animation that could be waited for. */
  linkChanged(player: Player): void {
    this.round.acknowledgements.excuse(player);
    this.turns.linkChanged(player);
  }

  /** Ends the hand at the player's cost, where the rules allow it. After the last play he only misses a pause. */
  escape(player: Player): void {
    const { company, hand, states } = this.round;
    const ended = escapeFrom(hand, company.seatOf(player));
    if (ended) states.push(ended);
    if (this.round.hand.end) this.finish();
  }

  /** Ends the hand now: with its result if the last play has been made, and else without any. */
  finish(): void {
    const { round, stakes } = this;
    const { autoPlay } = this.turns;
    round.stop();
    for (const seat of autoPlay.seats) autoPlay.switchOff(seat);
    if (round.hand.end) conclude(round, stakes, autoPlay.longestMs);
    else annul(round);
    this.onOver();
  }
}
