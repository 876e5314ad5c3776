import { GameConfig } from '#framework/config/gameConfig';
import { Hall } from '#framework/hall';
import { UserData } from '#session/userData';
import type { Side } from './side';

/** At the seat; without one, what the lobby knows. */
export const ownGold = (side: Side): number => Number(side.seat()?.sr || UserData.sr) || 0;

/** The room tells the whole table what has changed. */
export function askRoomForGold(): void {
  Hall.roomController.ReqSR();
  Hall.roomController.ReqProp();
}

/** Brings the player's gold up to date. `done` comes with the answer, which the desktop shell never gives. */
export function refreshGold(side: Side, done?: () => void): void {
  side.controller.reqCurrencyInfo(GameConfig.lobbyid, ({ purse }) => {
    // The seats of a private room hold points.
    if (!side.isPrivate()) {
      const seat = side.seat();
      if (seat) seat.sr = String(purse);
      // A ruined player has lost his seat, but his head still stands at the table.
      side.showGold(String(purse));
    }
    done?.();
  });
  askRoomForGold();
  side.onRefresh?.();
}
