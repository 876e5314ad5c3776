import type { Company } from '../../common/Company';
import { SEATS } from '../rules/seats';
import { trust } from './news';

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

  switchOn(seat: number): void {
    this.since.set(seat, this.company.world.clock.exactly());
    this.company.tellAll(trust(seat, true));
  }

  switchOff(seat: number): void {
    const since = this.since.get(seat);
    if (since === undefined) return;
    const ms = 1000 * (this.company.world.clock.exactly() - since);
    this.longestMs[seat] = Math.max(this.longestMs[seat], ms);
    this.since.delete(seat);
    this.company.tellAll(trust(seat, false));
  }
}
