import type { Cancel } from '../../gateway/clock';
import type { Player } from '../../gateway/Player';
import type { Timers } from '../../gateway/Timers';
import type { Company } from './Company';

export interface Awaited<Kind> {
  kind: Kind;
  /** How many from each player. */
  count?: number;
  /** Seconds. The pace shortens only the first: the clients' animations take their time. */
  atLeast?: number;
  atMost: number;
}

interface Wait<Kind> {
  kind: Kind;
  missing: Map<Player, number>;
  isEarly: boolean;
  goOn(): void;
}

/** Holds a hand up until every player who watches has said that an animation is over, but never for long. */
export class Acknowledgements<Kind> {
  private wait?: Wait<Kind>;

  /** `timers` are the hand's; with them a wait must be cancelled, too. */
  constructor(
    private readonly company: Company,
    private readonly timers: Timers,
  ) {}

  await({ kind, count = 1, atLeast = 0, atMost }: Awaited<Kind>, then: () => void): void {
    const goOn = () => {
      for (const cancel of limits) cancel();
      this.wait = undefined;
      then();
    };
    const missing = new Map(this.company.watching.map(player => [player, count]));
    const wait = { kind, missing, isEarly: true, goOn };
    const limits: Cancel[] = [
      this.timers.after(atMost, goOn),
      this.timers.pause(atLeast, () => {
        wait.isEarly = false;
        this.check();
      }),
    ];
    this.wait = wait;
  }

  take(player: Player, kind: Kind): void {
    const { wait } = this;
    if (!wait || wait.kind !== kind) return;
    wait.missing.set(player, (wait.missing.get(player) ?? 0) - 1);
    this.check();
  }

  /** For a player whose link is lost, or who has come back and sees no animation. */
  excuse(player: Player): void {
    this.wait?.missing.delete(player);
    this.check();
  }

  cancel(): void {
    this.wait = undefined;
  }

  private check(): void {
    const { wait } = this;
    if (wait && !wait.isEarly && [...wait.missing.values()].every(count => count <= 0)) wait.goOn();
  }
}
