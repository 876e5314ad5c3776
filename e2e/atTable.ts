import { vi } from 'vitest';
import type { Rect } from '#engine';
import { type Cancel, RealClock } from '../practice/gateway/clock';
import type { Player as Account } from '../practice/gateway/Player';
import type { World } from '../practice/gateway/World';
import type { Player } from './browser';
import { accountOf, enterLobby } from './enterLobby';
import { LONGEST_WAIT, PATIENCE } from './patience';

/** Waits for something that the servers know. */
export const until = <T>(look: () => T | Promise<T>) => vi.waitUntil<T>(look, { timeout: LONGEST_WAIT });

/** Lets no time for a move run out, however slow the machine is. */
export class PatientClock extends RealClock {
  private readonly limits = new Map<() => void, number>();

  /** `shortestLimit` is the least that the player has for a move, in seconds. */
  constructor(private readonly shortestLimit = 8) {
    super();
  }

  override after(seconds: number, action: () => void): Cancel {
    if (seconds < this.shortestLimit) return super.after(seconds, action);
    const end = () => this.limits.delete(end) && action();
    const cancel = super.after(PATIENCE / 1000, end);
    this.limits.set(end, seconds);
    return () => {
      this.limits.delete(end);
      cancel();
    };
  }

  /** The limits of so many seconds run out now. */
  runOut(seconds: number): void {
    for (const [end, limit] of [...this.limits]) if (limit === seconds) end();
  }
}

/** A player in front of a game, with what the servers know of him. */
export class TablePlayer {
  constructor(
    readonly player: Player,
    readonly account: Account,
  ) {}

  static async inLobby<P>(this: new (player: Player, account: Account) => P, world: World): Promise<P> {
    const player = await enterLobby();
    return new this(player, await accountOf(player, world));
  }

  get table() {
    return this.account.world.rooms.tableOf(this.account);
  }

  get seat(): number | undefined {
    return this.table?.seats.indexOf(this.account);
  }

  isBackInLobby(): Promise<void> {
    return this.player.isInLobby();
  }

  protected findsAll(name: string, parent: string): Promise<Rect[]> {
    return this.player.page.evaluate(names => window.inspector.findAll(...names), [name, parent] as const);
  }
}
