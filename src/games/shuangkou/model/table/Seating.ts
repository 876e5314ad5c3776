import type { FWProtocol } from '#games/common/model/frame/FWProtocol';
import { CARD_BACK_TYPE, MAX_PLAYER } from '../gameDefine';
import { PlayerData } from './PlayerData';
import { noCards, type SeatCards } from './seatCards';

/** 0 to 3, as server seats or as local ones. */
export const SEATS: readonly number[] = Array.from({ length: MAX_PLAYER }, (_, seat) => seat);

// The views draw local seats: the player below, the others in the order of the turn.
export const OWN_SEAT = 0;
export const RIGHT_SEAT = 1;
export const PARTNER_SEAT = 2;
export const LEFT_SEAT = 3;
/** A clock for it stops all others. */
export const NO_SEAT = -1;

/** A player with all that goes along when he changes places. */
export interface Seat {
  player: PlayerData;
  cards: SeatCards;
  cardBackType: number;
  /** The prop of his speech bubble. */
  tipsType: number | null;
  roleType: number | null;
}

const emptySeat = (): Seat => ({
  player: new PlayerData(),
  cards: noCards(),
  cardBackType: CARD_BACK_TYPE.TYPE_0,
  tipsType: null,
  roleType: null,
});

const around = (seat: number): number => ((seat % MAX_PLAYER) + MAX_PLAYER) % MAX_PLAYER;

/** Who sits where. All is kept by server seat, so that the local seats follow from `selfSeat` alone. */
export class Seating {
  /** The own player's server seat. */
  selfSeat = 0;
  readonly seats = SEATS.map(emptySeat);

  seatToLocal(seat: number): number {
    return around(seat - this.selfSeat);
  }

  localToSeat(local: number): number {
    return around(local + this.selfSeat);
  }

  /** A number that is no local seat has an empty one. */
  at(local: number): Seat {
    return SEATS.includes(local) ? this.seats[this.localToSeat(local)] : emptySeat();
  }

  /** What stands at a server seat. */
  on(seat: number): Seat {
    return this.seats[seat] ?? emptySeat();
  }

  get players(): PlayerData[] {
    return this.seats.map(({ player }) => player).filter(player => player.isVaildPlayer());
  }

  find(areaid: number, numid: number): PlayerData | null {
    return this.players.find(player => player.areaid === areaid && player.numid === numid) ?? null;
  }

  /** Another player's record begins anew with each message; the own one keeps what the message doesn't bring. */
  setPlayerData(data: FWProtocol.msgPlayerData, isOwn: boolean): void {
    const known = this.find(data.nBrandID, data.nNumberID);
    if (known) this.remove(known);
    const player = (isOwn && known) || new PlayerData();
    player.setData(data);
    this.on(data.nSeat).player = player;
    if (isOwn) this.selfSeat = data.nSeat;
    this.renumber();
  }

  remove(player: PlayerData): void {
    this.on(player.sitorder).player = new PlayerData();
  }

  removeAll(): void {
    for (const player of this.players) this.remove(player);
  }

  /** Exchanges two server seats. Gives, for each local seat, the one that its player had before. */
  exchange(a: number, b: number): number[] {
    const { seats } = this;
    const before = SEATS.map(local => this.at(local));
    [seats[a], seats[b]] = [seats[b], seats[a]];
    this.selfSeat = seats.indexOf(before[OWN_SEAT]);
    this.renumber();
    return SEATS.map(local => before.indexOf(this.at(local)));
  }

  private renumber(): void {
    this.seats.forEach(({ player }, seat) => {
      if (!player.isVaildPlayer()) return;
      player.sitorder = seat;
      player.localSeat = this.seatToLocal(seat);
    });
  }
}
