import { isTPMJ } from '#framework/util/builds';
import { RoomData } from '#session/rooms/roomData';
import { UserData } from '#session/userData';
import { GameIDList } from '../data/gameIDList';
import { getHasLoaclGame } from '../data/gameList';

const { VQSK, TPMJ } = GameIDList;

/** The game that the quick start enters: the given one, or the one played last, if the lobby still has it. */
export function getQuickStartGameid(gameid?: number): number {
  const last = RoomData.getLocalLastRoomInfo(UserData.numid).gameId;
  const chosen = gameid || (getHasLoaclGame(last) && last) || (isTPMJ() ? TPMJ : VQSK);
  // These two stand in for each other, where the lobby has only one of them.
  if (chosen === VQSK && !getHasLoaclGame(VQSK)) return getHasLoaclGame(TPMJ) ? TPMJ : VQSK;
  if (chosen === TPMJ && !getHasLoaclGame(TPMJ)) return VQSK;
  return chosen;
}
