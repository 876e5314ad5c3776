import { QVLProtocol2 as ML } from '#games/mahjong/model/messages/QVLProtocol2';
import type { Message } from '#net/messages/Message';
import type { Cancel } from '../../../gateway/clock';
import { Player } from '../../../gateway/Player';
import { thinkingSeconds } from '../computer/computerMove';
import type { Stage } from './Stage';

// Seconds.
const GRACE = 1;
const AUTO_MOVE = 1;

const trust = (nSeat: number, isOn: boolean): Message => new ML.msgTrust({ nSeat, nFlag: Number(isOn) });

/** Moves for the computers, and for the players who want that or have let their time run out. */
export class AutoPlay {
  private readonly trusted = new Set<number>();
  private readonly timers = new Map<number, Cancel>();

  constructor(
    private readonly stage: Stage,
    private readonly moveFor: (seat: number) => void,
    private readonly letGo: (seat: number) => void,
  ) {}

  /** For a player who has come back. */
  get messages(): Message[] {
    return [...this.trusted].map(seat => trust(seat, true));
  }

  /** The seat has to move within so many seconds. Where auto-play is forbidden, a player takes as long as he likes. */
  await(seat: number, seconds: number): void {
    const { company, timers, hand } = this.stage;
    const move = () => this.moveFor(seat);
    const takeOver = () => {
      // Whoever is there and lets a claim go by still plays himself.
      if (hand.phase.is === 'claims' && company.isWatching(company.table.seats[seat]))
        return this.letGo(seat);
      this.switch(seat, true);
      this.await(seat, 0);
    };
    this.release([seat]);
    if (!(company.table.seats[seat] instanceof Player))
      this.timers.set(seat, timers.pause(thinkingSeconds(company.world.random), move));
    else if (this.trusted.has(seat)) this.timers.set(seat, timers.pause(AUTO_MOVE, move));
    else if (hand.rule.nTrust) this.timers.set(seat, timers.after(seconds + GRACE, takeOver));
  }

  /** They need not move any more. */
  release(seats = [...this.timers.keys()]): void {
    for (const seat of seats) this.timers.get(seat)?.();
  }

  /** False when that changes nothing. */
  switch(seat: number, isOn: boolean): boolean {
    const { company, hand } = this.stage;
    if (!hand.rule.nTrust || isOn === this.trusted.has(seat)) return false;
    if (isOn) this.trusted.add(seat);
    else this.trusted.delete(seat);
    company.tellAll(trust(seat, isOn));
    return true;
  }

  switchAllOff(): void {
    for (const seat of this.trusted) this.switch(seat, false);
  }
}
