import type { Player } from './Player';
import type { Room } from './rooms/roomTable';

/** Told once for each player of a hand at a gold table, when his gold and his record have been changed. */
export interface HandEnded {
  player: Player;
  game: number;
  room: Room;
  level: number;
  won: boolean;
  /** Below 0 for a loss. */
  goldWon: number;
  multiplier: number;
  /** How many bombs he played, by their lines. */
  bombs: Readonly<Record<number, number>>;
  ranAway: boolean;
}

export interface OrderDelivered {
  player: Player;
  yuan: number;
}

/** Something that happens in one place, and that any feature can hear of. */
export class Notice<Facts> {
  private readonly listeners: ((facts: Facts) => void)[] = [];

  on(listener: (facts: Facts) => void): void {
    this.listeners.push(listener);
  }

  tell(facts: Facts): void {
    for (const listener of this.listeners) listener(facts);
  }
}

export class Notices {
  readonly handEnded = new Notice<HandEnded>();
  readonly orderDelivered = new Notice<OrderDelivered>();
}
