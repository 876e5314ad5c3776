import type { Player } from './Player';
import type { Room } from './rooms/roomTable';

/** Told once for each player of a hand at a gold table, before the deal. */
export interface HandBegun {
  player: Player;
  room: Room;
}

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
  /** What the end of a card hand is worth in a contest: 4 for 双扣, 2 for 单扣, else 1. */
  endValue?: number;
  /** How many bombs he played, by their lines. */
  bombs: Readonly<Record<number, number>>;
  ranAway: boolean;
}

export interface OrderDelivered {
  player: Player;
  goodsId: number;
  /** Its price, also when diamonds have paid it. */
  yuan: number;
  paidWith: 'money' | 'diamonds';
}

/** Told before a login is answered, at every gateway. */
export interface LoggingIn {
  player: Player;
  /** Where he has logged in with one. */
  password?: string;
  /** What the answer tells beside its fixed fields. Listeners add to it. */
  ext: Record<string, unknown>;
}

/** Something that happens in one place, and that any feature can hear of. */
class Notice<Facts> {
  private readonly listeners: ((facts: Facts) => void)[] = [];

  on(listener: (facts: Facts) => void): void {
    this.listeners.push(listener);
  }

  tell(facts: Facts): void {
    for (const listener of this.listeners) listener(facts);
  }
}

export class Notices {
  readonly loggingIn = new Notice<LoggingIn>();
  readonly handBegun = new Notice<HandBegun>();
  readonly handEnded = new Notice<HandEnded>();
  readonly orderDelivered = new Notice<OrderDelivered>();
  /** The player has bought something for his own gold or diamonds, without an order. */
  readonly exchanged = new Notice<Player>();
  /** A purchase has lifted the player to a higher VIP level. */
  readonly vipRaised = new Notice<Player>();
}
