import { OWN_LOCAL_SEAT, SEATS } from '../config/seats';
import type { PlayerData2 } from './PlayerData2';

/** Who is at the table. Local seats are counted from the own one, so the own record has to come first. */
export class Seating {
  selfSeat = 0;
  /** Seated or looking on. */
  selfPlayer?: PlayerData2;
  /** By local seat. */
  private players: (PlayerData2 | undefined)[] = [];
  private readonly lookers = new Map<number, PlayerData2>();
  /** By player number. */
  private readonly entered = new Set<number>();

  get seated(): PlayerData2[] {
    return this.players.filter(player => player !== undefined);
  }

  toLocal(seat: number): number {
    return (seat - this.selfSeat + SEATS + OWN_LOCAL_SEAT) % SEATS;
  }

  atLocal(local: number): PlayerData2 | undefined {
    return this.players[local];
  }

  at(seat: number): PlayerData2 | undefined {
    return this.seated.find(player => player.sitorder === seat);
  }

  byNumid(numid: number): PlayerData2 | undefined {
    return this.seated.find(player => player.numid === numid);
  }

  /** Seated or looking on. */
  anybody(numid: number): PlayerData2 | undefined {
    return this.byNumid(numid) ?? this.lookers.get(numid);
  }

  noteEntry(numid: number): void {
    this.entered.add(numid);
  }

  hasEntered(player?: PlayerData2): boolean {
    return !!player && this.entered.has(player.numid);
  }

  /** Takes a player's new record in place of his old one. */
  add(player: PlayerData2, isSelf: boolean): void {
    if (isSelf) {
      this.selfSeat = player.sitorder;
      this.selfPlayer = player;
    }
    player.localSeat = this.toLocal(player.sitorder);
    if (player.isLooker) {
      this.lookers.set(player.numid, player);
      return;
    }
    this.remove(player.numid);
    this.players[player.localSeat] = player;
  }

  remove(numid: number): void {
    this.players = this.players.map(player => (player?.numid === numid ? undefined : player));
  }

  /** The own record stays: the result screen still reads it. */
  emptySeats(): void {
    this.players = [];
    this.entered.clear();
  }
}
