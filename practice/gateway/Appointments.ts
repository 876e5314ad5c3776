import { numericEntries } from '../numericEntries';
import type { Cancel } from './clock';
import type { Player } from './Player';
import { passingStateOf, stateOf } from './stateOf';
import type { World } from './World';

/** What is to happen to players, to each at a time of his own, also when the servers were down then. */
export class Appointments {
  /** By number. */
  private readonly timesIn: (world: World) => Record<number, number>;
  private readonly timerOf = passingStateOf((_: Player): { cancel?: Cancel } => ({}));

  constructor(
    name: string,
    private readonly happen: (player: Player) => void,
  ) {
    this.timesIn = stateOf(name, (_: World): Record<number, number> => ({}));
  }

  has({ numid, world }: Player): boolean {
    return numid in this.timesIn(world);
  }

  make(player: Player, seconds: number): void {
    const { clock, payments } = player.world;
    this.timesIn(player.world)[player.numid] = clock.now() + seconds;
    payments.tell(() => this.await(player));
  }

  cancel(player: Player): void {
    delete this.timesIn(player.world)[player.numid];
    player.world.payments.tell(() => this.timerOf(player).cancel?.());
  }

  /** Call it at the start of the servers. */
  resume(world: World): void {
    for (const [numid] of numericEntries(this.timesIn(world))) this.await(world.players.numbered(numid)!);
  }

  private await(player: Player): void {
    const { numid, world } = player;
    const left = this.timesIn(world)[numid] - world.clock.now();
    this.timerOf(player).cancel = world.clock.after(Math.max(0, left), () => {
      delete this.timesIn(world)[numid];
      this.happen(player);
    });
  }
}
