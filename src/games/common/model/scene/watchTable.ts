import { UIEmit } from '#framework/uibus/uiEmit';
import { insist } from '#session/links/insist';
import { RoomManager } from '#session/rooms/index';
import { secondsOfSilence } from '../link/GameChannel';

/** Seconds. */
const LONG_SILENCE = 20;
const SECOND = 1000;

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
  const stopCalling = insist({ ask: table.call, isOver: table.isHere, patience: Infinity });
  const arrival = setInterval(() => {
    if (!table.isHere()) return;
    clearInterval(arrival);
    UIEmit.emit('exitGame', 'tableIsHere');
  }, SECOND);
  const watch = setInterval(() => look(table), LONG_SILENCE * SECOND);
  return () => {
    stopCalling();
    clearInterval(arrival);
    clearInterval(watch);
  };
}

/** A silent table may have sent the player away without his hearing of it, so the servers are asked for his seat. */
function look({ call, isHere, hasSeat }: WatchedTable): void {
  if (!hasSeat()) return;
  if (!isHere()) call();
  else if (secondsOfSilence() >= LONG_SILENCE) RoomManager.getInstance().checkSeat();
}
