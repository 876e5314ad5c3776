import { MAKEUSERID } from '#framework/util/values';
import { UserData } from '#session/userData';
import { ENUM_PLAYER_STATE } from '../gameDefine';
import { type PlayerData, USUAL_AREA } from './PlayerData';
import { OWN_SEAT } from './Seating';
import { table } from './table';

const playerAt = (local: number): PlayerData => table.seating.at(local).player;

export const userIdOf = ({ areaid, numid }: PlayerData): number => MAKEUSERID(areaid, numid);

/** The players of a private room's record, in the order of its scores. */
interface RecordedPlayers {
  numid?: readonly number[];
  areaid?: readonly (number | undefined)[];
}

/** Seats and players. A seat is a local one unless it is called `serverSeat`. */
export const askPlayers = {
  seatToLocal: (serverSeat: number): number => table.seating.seatToLocal(serverSeat),
  localToSeatEx: (seat: number): number => table.seating.localToSeat(seat),
  /** 0 for an empty seat. */
  localToSeat: (seat: number): number => playerAt(seat).sitorder,
  /** The own server seat. */
  getSelfSeat: (): number => table.seating.selfSeat,

  /** An empty record when the player has no seat. */
  getSelf: (): PlayerData => playerAt(OWN_SEAT),
  isSelfPlaying: (): boolean => playerAt(OWN_SEAT).playState === ENUM_PLAYER_STATE.ZW_PLAYER_STATE_PLAYING,

  /** He has opened this private room. */
  isHost({ numid, areaid }: PlayerData): boolean {
    const host = table.room.boxRoomHost;
    return numid > 0 && host?.nNumid === numid && host.nAreadID === areaid;
  },

  isOffline: (player: PlayerData): boolean => table.room.offline.has(userIdOf(player)),

  getPlayerByLocalSeat: playerAt,
  getPlayerBySeat: (serverSeat: number): PlayerData | undefined =>
    table.seating.players.find(({ sitorder }) => sitorder === serverSeat),
  getPlayerByNumid: (areaid: number, numid: number): PlayerData | null => table.seating.find(areaid, numid),
  getPlayerSex: (seat: number): number => playerAt(seat).sex,

  /** The props that the player wears on his head; they follow him from seat to seat. */
  getHeadVip: (seat: number): number[] => table.lasting.headVip.get(userIdOf(playerAt(seat))) ?? [],
  /** A replay has no head messages, only the number in each player's record. */
  getPlayerHeadInfo(userId: number) {
    const headid = table.seating.players.find(player => userIdOf(player) === userId)?.faceId ?? 0;
    return table.lasting.headMap.get(userId) ?? { headid, headUrl: '' };
  },
  getPlayerCardType: (seat: number): number => table.seating.at(seat).cardBackType,
  getPlayerTipsType: (seat: number): number | null => table.seating.at(seat).tipsType,
  getPlayerRoleType: (seat: number): number | null => table.seating.at(seat).roleType,

  /** Where a seat's player stands in the lists of a record. */
  getLocalByFupanSeat(seat: number, record: RecordedPlayers): number | null {
    const { areaid, numid } = seat === OWN_SEAT ? UserData : playerAt(seat);
    if (!Number(numid)) return null;
    const isHe = (recorded: number, i: number) =>
      Number(recorded) === Number(numid) && Number(record.areaid?.[i] ?? USUAL_AREA) === Number(areaid);
    const index = record.numid?.findIndex(isHe) ?? -1;
    return index < 0 ? null : index;
  },
};
