import { MINUTE } from './clock';
import type { Player } from './Player';
import { passingStateOf } from './stateOf';

const MOST_IN_A_ROW = 5;
const PAUSE = MINUTE;

/** Lets a secret be guessed at a few times in a row, and then not for a while. */
export class Guesses {
  private readonly guessesOf = passingStateOf((_: Player) => ({ count: 0, pausedUntil: 0 }));

  /** Ask it before each guess. It counts at once, so that many at the same time gain nothing. */
  allows(player: Player): boolean {
    const guesses = this.guessesOf(player);
    const now = player.world.clock.now();
    if (now < guesses.pausedUntil) return false;
    guesses.count++;
    if (guesses.count === MOST_IN_A_ROW) Object.assign(guesses, { count: 0, pausedUntil: now + PAUSE });
    return true;
  }

  /** The guess was right. */
  forget(player: Player): void {
    Object.assign(this.guessesOf(player), { count: 0, pausedUntil: 0 });
  }
}
