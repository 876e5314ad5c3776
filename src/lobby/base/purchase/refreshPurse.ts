import { playerGameDataController } from '../identity/playerGameDataController';
import { lobbyPropController } from '../props/lobbyPropController';

/** Asks anew for gold, diamonds and props. */
export function refreshPurse(): void {
  lobbyPropController.reqNewProp();
  playerGameDataController.reqNewGameInfo();
}
