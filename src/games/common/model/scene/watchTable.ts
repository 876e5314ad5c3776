import { UIEmit } from '#framework/uibus/uiEmit';
import { askUntil } from '#session/rooms/askUntil';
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

/**
 * Calls a table until it is here. When it falls silent later, it may have sent the player away without his hearing of
 * it, so the servers are asked for his seat. Gives the way to stop.
 */
export function watchTable({ call, isHere, hasSeat }: WatchedTable): () => void {
  const checkSeat = () => {
    if (hasSeat() && secondsOfSilence() >= LONG_SILENCE) RoomManager.getInstance().checkSeat();
  };
  let stop = askUntil(isHere, call, {
    onAnswer() {
      UIEmit.emit('exitGame', 'tableIsHere');
      const timer = setInterval(checkSeat, LONG_SILENCE * 1000);
      stop = () => clearInterval(timer);
    },
  });
  return () => stop();
}
