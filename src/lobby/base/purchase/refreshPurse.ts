import { RoomManager } from '#session/rooms/roomManager';
import { playerGameDataController } from '../identity/playerGameDataController';
import { lobbyPropController } from '../props/lobbyPropController';

/** Asks anew for gold, diamonds and props, wherever they are shown. */
export function refreshPurse(): void {
  refreshLobbyPurse();
  // A table shows what its room knows of.
  const rooms = RoomManager.getInstance();
  rooms.reqSR();
  rooms.reqProp();
}

/** At a payment, before the goods are there: who asks a room too early can't ask it again for half a second. */
export function refreshLobbyPurse(): void {
  lobbyPropController.reqNewProp();
  playerGameDataController.reqNewGameInfo();
}
