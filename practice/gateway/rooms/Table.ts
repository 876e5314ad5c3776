import { Player } from '../Player';
import type { World } from '../World';
import { COMPANY_SIZE, type Computer, newComputer } from './computers';
import type { Room } from './roomTable';
import { type Play, tableGames } from './tableGames';

export type Sitter = Player | Computer;

/** Four seats in a room. */
export class Table {
  readonly seats: (Sitter | undefined)[];
  play?: Play;
  /** The game at a private table has begun: nobody takes a seat any more. */
  isClosed = false;
  // What the owner of a private table has chosen.
  password = '';
  rule = '';
  /** Begins anywhere, so that who changes tables meets others. */
  private nextComputer: number;

  constructor(
    readonly room: Room,
    /** The room server's id. */
    readonly server: number,
    readonly number: number,
    readonly owner: Player,
  ) {
    this.seats = [owner, undefined, undefined, undefined];
    this.nextComputer = owner.world.random.int(COMPANY_SIZE);
  }

  get world(): World {
    return this.owner.world;
  }

  get players(): Player[] {
    return this.seats.filter(sitter => sitter instanceof Player);
  }

  get isPrivate(): boolean {
    return this.room.privateKind !== undefined;
  }

  /** The six digits that friends type in to find a private table. */
  get code(): string {
    const digits = (value: number, count: number) => String(value).padStart(count, '0');
    return digits(this.room.privateKind ?? 0, 2) + digits(this.number, 3) + this.password;
  }

  /** Takes a free seat; false when there is none. */
  sit(player: Player): boolean {
    if (!this.isClosed && !this.seats.includes(undefined)) this.play?.makeRoom?.();
    const free = this.isClosed ? -1 : this.seats.indexOf(undefined);
    if (free >= 0) this.seats[free] = player;
    return free >= 0;
  }

  /** Seats computers wherever nobody sits, and gives those. */
  fill(): Computer[] {
    const free = [...this.seats.keys()].filter(seat => !this.seats[seat]);
    return free.map(seat => (this.seats[seat] = this.computer()));
  }

  /** Begins the game, if there is one for this table. */
  begin(): void {
    this.play ??= tableGames.get(this.room.game)?.begin(this);
  }

  private computer(): Computer {
    const rank = this.nextComputer++ % COMPANY_SIZE;
    const numid = this.server * 10_000 + this.number * 10 + rank;
    if (this.seats.some(sitter => sitter?.numid === numid)) return this.computer();
    return newComputer(rank, numid, this.room, this.world.random);
  }
}
