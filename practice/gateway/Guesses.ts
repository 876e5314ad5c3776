import { MINUTE } from './clock';
import type { Player } from './Player';
import { passingStateOf } from './stateOf';

const MOST_A_MINUTE = 5;

/** Lets a secret be guessed at a few times a minute. */
export class Guesses {
  private readonly guessesOf = passingStateOf((_: Player) => ({ times: [] as number[] }));

  /** Ask it before each guess. It counts at once, so that many at the same time gain nothing. */
  allows(player: Player): boolean {
    const guesses = this.guessesOf(player);
    const now = player.world.clock.now();
    guesses.times = guesses.times.filter(time => time > now - MINUTE);
    if (guesses.times.length === MOST_A_MINUTE) return false;
    guesses.times.push(now);
    return true;
  }

  /** The guess was right. */
  forget(player: Player): void {
    this.guessesOf(player).times = [];
  }
}
