import type { Random } from '../../practice/gateway/random';
import type { Time } from './time';

const MISHAPS = ['dropped', 'doubled', 'late', 'jammed'] as const;
export type Mishap = (typeof MISHAPS)[number];

/** Seconds. */
const LONGEST_WAY = 0.08;
export const LONGEST_DELAY = 12;
const LONGEST_OUTAGE = 45;

/** What the line is like for a while. */
export interface Weather {
  /** The share of the replies that meet a mishap. */
  risk: number;
  /** Seconds that a message can take on a slow line. */
  longestWay?: number;
  /** A link keeps the order of its messages and loses none, as TCP does. */
  isFaithful?: boolean;
}

export const CALM: Weather = { risk: 0, isFaithful: true };

export const FAITHFUL: Weather[] = [
  CALM,
  { risk: 0.02, isFaithful: true },
  { risk: 0.02, isFaithful: true, longestWay: 1 },
  { risk: 0.05, isFaithful: true, longestWay: 2 },
];

export const WEATHERS: Weather[] = [
  ...FAITHFUL,
  { risk: 0.002 },
  { risk: 0.01 },
  { risk: 0.04 },
  { risk: 0.1 },
];

/** What lies between client and servers: it takes its time, and fails now and then. */
export class Line {
  weather = CALM;
  readonly mishaps: Record<Mishap | 'cut' | 'died', number> = {
    dropped: 0,
    doubled: 0,
    late: 0,
    jammed: 0,
    cut: 0,
    died: 0,
  };
  /** How to cut each of the links that stand. */
  readonly links = new Set<() => void>();

  /** When the last message that is under way on a link will have come. */
  busyUntil = 0;
  /** Another one each time that the router has dialled anew. */
  network = 0;
  private downUntil = 0;
  private heldUntil = 0;

  constructor(
    readonly time: Time,
    private readonly random: Random,
    readonly note: (text: string) => void,
  ) {}

  /** What becomes of a reply. A late one is overtaken by the next; behind a jammed one they all wait. */
  fateOf(reply: string, possible: readonly Mishap[] = MISHAPS): Mishap | undefined {
    const mishap = this.random() < this.weather.risk ? this.random.pick(possible) : undefined;
    if (mishap) this.mishaps[mishap]++;
    this.note(mishap ? `${mishap}: ${reply}` : `< ${reply}`);
    return mishap;
  }

  /** Seconds that something is under way, in the clock's whole milliseconds. */
  wayOf(mishap?: Mishap): number {
    const { longestWay = LONGEST_WAY } = this.weather;
    const longest = mishap === 'late' || mishap === 'jammed' ? LONGEST_DELAY : longestWay;
    return Math.round(this.random() ** 2 * longest * 1000) / 1000;
  }

  /** Seconds for which all that sets out now is held up. */
  get heldFor(): number {
    return Math.max(0, this.heldUntil - this.time.exactly());
  }

  get isSlow(): boolean {
    return !!this.weather.longestWay;
  }

  get isDown(): boolean {
    return this.time.exactly() < this.downUntil;
  }

  /** Cuts one link, or all of them; then it may take a while until a new one can be had. */
  cut(): void {
    if (!this.links.size) return;
    if (this.random() < 0.5) return this.fail(this.random() ** 3 * LONGEST_OUTAGE);
    this.mishaps.cut++;
    this.random.pick([...this.links])();
  }

  /** There is no network for so many seconds. */
  fail(seconds: number): void {
    this.mishaps.cut++;
    this.downUntil = this.time.exactly() + seconds;
    for (const cut of [...this.links]) cut();
  }

  /** The same, and neither side notices: the links stand, and all comes through when the network is back. */
  stall(seconds: number): void {
    this.note(`no network for ${seconds} s, unnoticed`);
    // What an earlier outage holds up is not freed by a shorter one.
    this.heldUntil = Math.max(this.heldUntil, this.time.exactly() + seconds);
  }

  /** The links that stand are dead for good, and neither side notices. A new one can be had at once. */
  changeNetwork(): void {
    this.note('the links die without a word');
    this.mishaps.died++;
    this.network++;
  }
}
