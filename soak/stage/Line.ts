import type { Clock } from '../../practice/gateway/clock';
import type { Random } from '../../practice/gateway/random';

const MISHAPS = ['dropped', 'doubled', 'late', 'jammed'] as const;
export type Mishap = (typeof MISHAPS)[number];

/** Seconds. */
const LONGEST_WAY = 0.08;
export const LONGEST_DELAY = 12;
const LONGEST_OUTAGE = 45;

/** What lies between client and servers: it takes its time, and fails now and then. */
export class Line {
  /** The share of the replies that meet a mishap. */
  risk = 0;
  readonly mishaps: Record<Mishap | 'cut', number> = { dropped: 0, doubled: 0, late: 0, jammed: 0, cut: 0 };
  /** How to cut each of the links that stand. */
  readonly links = new Set<() => void>();

  private downUntil = 0;

  constructor(
    readonly clock: Clock,
    private readonly random: Random,
    readonly note: (text: string) => void,
  ) {}

  /** What becomes of a reply. A late one is overtaken by the next; behind a jammed one they all wait. */
  fateOf(reply: string, possible: readonly Mishap[] = MISHAPS): Mishap | undefined {
    const mishap = this.random() < this.risk ? this.random.pick(possible) : undefined;
    if (mishap) this.mishaps[mishap]++;
    this.note(mishap ? `${mishap}: ${reply}` : `< ${reply}`);
    return mishap;
  }

  /** Seconds that something is under way, in the clock's whole milliseconds. */
  wayOf(mishap?: Mishap): number {
    const longest = mishap === 'late' || mishap === 'jammed' ? LONGEST_DELAY : LONGEST_WAY;
    return Math.round(this.random() ** 2 * longest * 1000) / 1000;
  }

  get isDown(): boolean {
    return this.clock.exactly() < this.downUntil;
  }

  /** Cuts one link, or all of them; then it may take a while until a new one can be had. */
  cut(all = this.random() < 0.5): void {
    if (!this.links.size) return;
    this.mishaps.cut++;
    if (all) this.downUntil = this.clock.exactly() + this.random() ** 3 * LONGEST_OUTAGE;
    for (const cut of all ? [...this.links] : [this.random.pick([...this.links])]) cut();
  }
}
