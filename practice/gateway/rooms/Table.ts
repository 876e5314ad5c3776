import { randomInt } from 'node:crypto';
import { Player } from '../Player';
import type { Room } from './roomTable';
import { type Play, tableGames } from './tableGames';

/** Plays in a seat that no player takes. */
export interface Computer {
  areaid: number;
  numid: number;
  nickname: string;
  sex: number;
  headid: number;
  gold: number;
}

/** Names with their sex and head. */
const COMPANY: [nickname: string, sex: number, headid: number][] = [
  ['清风', 1, 6],
  ['白露', 0, 2],
  ['阿福', 1, 11],
  ['小满', 0, 3],
  ['老周', 1, 12],
  ['晚晴', 0, 7],
  ['春生', 1, 1],
  ['石头', 1, 13],
];

/** Four seats in a room. */
export class Table {
  readonly seats: (Player | Computer | undefined)[];
  play?: Play;
  /** Who changes tables meets others. */
  private readonly company = randomInt(COMPANY.length);
  // What the owner of a private table has chosen.
  password = '';
  rule = '';

  constructor(
    readonly room: Room,
    /** The room server's id. */
    readonly server: number,
    readonly number: number,
    readonly owner: Player,
  ) {
    this.seats = [owner, undefined, undefined, undefined];
  }

  get players(): Player[] {
    return this.seats.filter(sitter => sitter instanceof Player);
  }

  /** Takes a free seat; false when there is none. */
  sit(player: Player): boolean {
    const free = this.seats.indexOf(undefined);
    if (free >= 0) this.seats[free] = player;
    return free >= 0;
  }

  /** Seats computers wherever nobody sits. */
  fill(): void {
    for (const seat of this.seats.keys()) this.seats[seat] ??= this.computer(seat);
  }

  /** Begins the game, if there is one for this table. */
  begin(): void {
    this.play ??= tableGames.get(this.room.game)?.begin(this);
  }

  private computer(seat: number): Computer {
    const numid = this.server * 10_000 + this.number * 10 + seat;
    const [nickname, sex, headid] = COMPANY[(this.company + seat) % COMPANY.length];
    const [gold] = this.room.advised;
    return { areaid: 10, numid, nickname, sex, headid, gold };
  }
}
