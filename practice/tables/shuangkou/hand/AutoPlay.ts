import { GLProtocol as GL } from '#games/shuangkou/model/messages/GLProtocol';
import type { Message } from '#net/messages/Message';
import type { Company } from '../../common/Company';
import { SEATS } from '../rules/seats';

/** For which players the computer moves, and for how long it has done so at a stretch: their clients count that. */
export class AutoPlay {
  readonly longestMs = SEATS.map(() => 0);
  /** By seat, in seconds. */
  private readonly since = new Map<number, number>();

  constructor(private readonly company: Company) {}

  get seats(): number[] {
    return [...this.since.keys()];
  }

  has(seat: number): boolean {
    return this.since.has(seat);
  }

  news(sTrustSeat: number): Message {
    const sTrustTime = Math.round(this.secondsOf(sTrustSeat));
    return new GL.msgTrust({ sTrustSeat, bTrust: this.has(sTrustSeat), sTrustTime });
  }

  switchOn(seat: number): void {
    this.since.set(seat, this.company.world.clock.exactly());
    this.company.tellAll(this.news(seat));
  }

  switchOff(seat: number): void {
    if (!this.has(seat)) return;
    this.longestMs[seat] = Math.max(this.longestMs[seat], 1000 * this.secondsOf(seat));
    this.since.delete(seat);
    this.company.tellAll(this.news(seat));
  }

  private secondsOf(seat: number): number {
    const now = this.company.world.clock.exactly();
    return now - (this.since.get(seat) ?? now);
  }
}
