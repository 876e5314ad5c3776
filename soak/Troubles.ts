import type { Random } from '../practice/gateway/random';
import type { PracticeLink } from '../practice/link/PracticeLink';
import type { Line } from './stage/Line';

/** On one trip. */
const MOST_TROUBLES = 3;
/** Seconds for all outages of a trip: the client tries for longer to have its link again. */
const LONGEST_OUTAGE = 25;
/** The line fails so long after the troubles were sent, at the latest, and so soon after it has come back. */
const LONGEST_DELAY = 10;
/** How likely the phone sleeps through an outage. */
const SLEEPINESS = 0.2;
const LONGEST_SLEEP = 45;
const FALLING_ASLEEP = 2;
/** In so many seconds a link that has died is replaced. On a slow line the messages of the login take theirs, too. */
const REPLACED_WITHIN = 20;
const MESSAGES_OF_A_LOGIN = 7;

/** What befalls the line on one trip. The next trouble often comes while the client mends what the last one broke. */
export class Troubles {
  /** For so many seconds the phone is about to sleep. */
  sleep = 0;
  readonly counts = { 'dead links replaced': 0, 'after seconds': 0 };
  /** When the last one is over. */
  private end = 0;
  /** The phone is awake again by then. */
  private wakesAt = 0;
  /** The link that has died without a word, until the client has another one. */
  dead?: { link: PracticeLink; since: number; isUndisturbed: boolean };
  private readonly timers = new Set<() => void>();

  constructor(
    private readonly line: Line,
    private readonly luck: Random,
    private readonly link: () => PracticeLink | undefined,
    private readonly blame: (what: string) => void,
  ) {}

  get areOver(): boolean {
    return this.line.time.exactly() > this.end;
  }

  send(): void {
    const { line, luck } = this;
    const count = 1 + luck.int(MOST_TROUBLES);
    const troubles = [
      (outage: number) => line.fail(outage),
      // A network that is back waits for the next try to send, and the pauses between these grow with the outage.
      (outage: number) => line.stall(2 * outage),
      () => this.loseLinks(),
    ];
    let start = 0;
    for (let left = count; left > 0; left--) {
      start += luck() ** 2 * LONGEST_DELAY;
      const trouble = luck.pick(troubles);
      const outage = (luck() * LONGEST_OUTAGE) / count;
      const sleep = luck() < SLEEPINESS ? luck() * LONGEST_SLEEP : 0;
      this.after(start, () => {
        if (this.dead) this.dead.isUndisturbed = false;
        if (sleep) {
          this.sleep = sleep;
          this.wakesAt = Math.max(this.wakesAt, line.time.exactly()) + sleep + FALLING_ASLEEP;
        }
        trouble(outage);
      });
      start += outage;
    }
    this.end = line.time.exactly() + start + LONGEST_OUTAGE;
  }

  /** Those that have not come yet stay away. */
  stop(): void {
    for (const cancel of this.timers) cancel();
    this.timers.clear();
    this.dead = undefined;
    this.end = this.sleep = this.wakesAt = 0;
  }

  private after(seconds: number, action: () => void): void {
    this.timers.add(this.line.time.after(seconds, action));
  }

  /** Neither side is told. The client has to find out. */
  private loseLinks(): void {
    const { line } = this;
    const link = this.link();
    line.changeNetwork();
    if (!link) return;
    const since = line.time.exactly();
    const dead = { link, since, isUndisturbed: since > this.wakesAt };
    this.dead = dead;
    const { longestWay = 0 } = line.weather;
    this.after(REPLACED_WITHIN + MESSAGES_OF_A_LOGIN * longestWay, () => {
      if (this.dead === dead && dead.isUndisturbed) this.blame('a dead link stays');
    });
  }

  /** A link has logged in. */
  onLogin(): void {
    const { dead, counts } = this;
    if (!dead || this.link() === dead.link) return;
    this.dead = undefined;
    if (!dead.isUndisturbed) return;
    counts['dead links replaced']++;
    counts['after seconds'] += Math.round(this.line.time.exactly() - dead.since);
  }
}
