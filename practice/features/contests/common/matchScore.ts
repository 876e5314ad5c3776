import type { Player } from '../../../gateway/Player';
import { matchScores } from '../../../gateway/rooms/matchScores';
import type { World } from '../../../gateway/World';
import { countHands } from './countedHands';

/** With this a player signs up for the audition or the online match. */
export const FIRST_SCORE = 10_000;
/** What a hand adds or takes, times the value of its end. */
export const HAND_POINTS = 100;

export interface ScoreKeeper {
  /** Of the contest's rooms: one of `RoomFlag`. */
  flag: number;
  /** Nothing for one who has not signed up. */
  scoreOf(player: Player): number | undefined;
  /** After each hand that counts; below 0 for a loss. */
  add(player: Player, points: number): void;
}

/** Scores the hands of a contest's own rooms, whose tables then show the score. */
export function keepScore(world: World, { flag, scoreOf, add }: ScoreKeeper): void {
  matchScores.set(flag, scoreOf);
  countHands(world, {
    countsIn: room => room.flag === flag,
    isSignedUp: player => scoreOf(player) !== undefined,
    count: ({ player, won, endValue = 1 }) => add(player, (won ? 1 : -1) * HAND_POINTS * endValue),
  });
}
