import { MINUTE } from './clock';
import { passingStateOf } from './stateOf';
import type { World } from './World';

const MOST_A_MINUTE = 5;

export const TOO_OFTEN = '尝试次数过多，请稍后再试！';

/** Lets secrets be guessed at a few times a minute, by each player or at each thing that they guard. */
export class Guesses<Owner extends { readonly world: World }> {
  private readonly guessesOf = passingStateOf((_: Owner) => ({ times: [] as number[] }));

  /** Ask it before each guess. It counts at once, so that many at the same time gain nothing. */
  allows(owner: Owner): boolean {
    const guesses = this.guessesOf(owner);
    const now = owner.world.clock.now();
    guesses.times = guesses.times.filter(time => time > now - MINUTE);
    if (guesses.times.length === MOST_A_MINUTE) return false;
    guesses.times.push(now);
    return true;
  }

  /** The latest guess was right. Those before it still count, or a secret that he knows would help with another. */
  forget(owner: Owner): void {
    this.guessesOf(owner).times.pop();
  }
}
