import { expect, it } from 'vitest';
import { ManualClock, MINUTE } from './clock';
import { Guesses } from './Guesses';
import { testWorld } from './world.fixture';

it('stops a player who guesses fast, and nobody for what he mistyped long ago', () => {
  const clock = new ManualClock();
  const player = testWorld({ clock }).players.known('a');
  const guesses = new Guesses();
  const guess = (times: number) => Array.from({ length: times }, () => guesses.allows(player));
  expect(guess(4)).not.toContain(false);
  clock.advance(MINUTE);
  expect(guess(6)).toEqual([true, true, true, true, true, false]);
  guesses.forget(player);
  expect(guess(1)).toEqual([true]);
});
