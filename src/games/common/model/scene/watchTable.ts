import { UIEmit } from '#framework/uibus/uiEmit';
import { insist } from '#session/links/insist';
import { RoomManager } from '#session/rooms/index';
import { secondsOfSilence } from '../link/GameChannel';

/** Seconds. */
const LONG_SILENCE = 20;

export interface WatchedTable {
  /** Asks for the table as it is now. */
  call(): void;
  /** It has told who sits there, and by which rules. */
  isHere(): boolean;
  /** The player sits there, as far as the client knows. */
  hasSeat(): boolean;
}

/** Calls a table until it is here, and keeps an eye on it from then on. Gives the way to stop. */
export function watchTable(table: WatchedTable): () => void {
  const stopCalling = insist({
    ask: table.call,
    isOver() {
      if (!table.isHere()) return false;
      UIEmit.emit('exitGame', 'tableIsHere');
      return true;
    },
    patience: Infinity,
  });
  const stopLooking = insist({ ask: () => look(table), every: LONG_SILENCE, patience: Infinity });
  return () => {
    stopCalling();
    stopLooking();
  };
}

/** A silent table may have sent the player away without his hearing of it, so the servers are asked for his seat. */
function look({ call, isHere, hasSeat }: WatchedTable): void {
  if (!hasSeat()) return;
  if (!isHere()) call();
  else if (secondsOfSilence() >= LONG_SILENCE) RoomManager.getInstance().checkSeat();
}
