import { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { type Answers, on } from '../../gateway/answers';
import type { Cancel } from '../../gateway/clock';
import { Player } from '../../gateway/Player';
import type { Sitter } from '../../gateway/rooms/Table';
import { type Company, idOf } from './Company';

const { msgPlayerStart } = FWProtocol;

export interface Starting {
  /** Seconds after the players, from and to. */
  computersAfter: readonly [number, number];
  /** Whether this player can be ready now; a running hand needs no mention. */
  allows(player: Player): boolean;
  /** He can't, and has asked for it. */
  refuse?(player: Player): void;
  /** All four are ready. `company.isPlaying` has been set; the game clears it when the hand is over. */
  begin(): void;
}

/** Gets a hand under way: the players say that they are ready, and the computers follow. */
export class Readiness {
  readonly answers: Answers = [on(msgPlayerStart, (_, { player }) => void this.take(player))];
  private waits: Cancel[] = [];

  constructor(
    private readonly company: Company,
    private readonly game: Starting,
  ) {}

  take(player: Player): void {
    const { company } = this;
    if (company.isPlaying || !company.isWatching(player)) return;
    if (!this.game.allows(player)) return this.game.refuse?.(player);
    const isNews = !company.ready.has(player);
    this.mark(player);
    if (isNews) this.review();
  }

  /** Call it when somebody has come or gone. */
  review(): void {
    const { ready, sitters, table, timers, world, isPlaying } = this.company;
    for (const cancel of this.waits.splice(0)) cancel();
    if (isPlaying || !this.playersAreReady()) return;
    if (sitters.length < table.seats.length) {
      // At a private table that is the owner's own start: until then the seats are kept for friends.
      this.waits = [timers.pause(0, () => this.seatComputers())];
      return;
    }
    const late = sitters.filter(sitter => !ready.has(sitter));
    const follow = (computer: Sitter) =>
      timers.pause(world.random.between(...this.game.computersAfter), () => {
        this.mark(computer);
        this.beginIfAllReady();
      });
    this.waits = late.map(follow);
    this.beginIfAllReady();
  }

  private playersAreReady(): boolean {
    const { ready, sitters } = this.company;
    const players = sitters.filter(sitter => sitter instanceof Player);
    return players.length > 0 && players.every(player => ready.has(player));
  }

  private seatComputers(): void {
    // A friend may have sat down whose screen is not there yet.
    if (!this.playersAreReady()) return;
    for (const computer of this.company.table.fill()) this.company.introduce(computer);
    this.review();
  }

  private mark(sitter: Sitter): void {
    const { company } = this;
    company.ready.add(sitter);
    company.tellAll(new msgPlayerStart(idOf(sitter)), company.state(sitter));
  }

  private beginIfAllReady(): void {
    const { company } = this;
    if (!company.table.seats.every(sitter => sitter && company.ready.has(sitter))) return;
    company.ready.clear();
    company.isPlaying = true;
    company.table.isClosed = true;
    const { isPrivate, players, room } = company.table;
    if (!isPrivate) for (const player of players) company.world.notices.handBegun.tell({ player, room });
    this.game.begin();
  }
}
