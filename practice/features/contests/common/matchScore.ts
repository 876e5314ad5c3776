import type { Player } from '../../../gateway/Player';
import { matchScores } from '../../../gateway/rooms/matchScores';
import type { World } from '../../../gateway/World';
import { countHands } from './countedHands';

/** What a hand adds or takes, times the value of its end. */
export const HAND_POINTS = 100;

export interface ScoreKeeper {
  /** Of the contest's rooms: one of `RoomFlag`. */
  flag: number;
  /** Nothing for one who has not signed up. */
  scoreOf(player: Player): number | undefined;
  /** What his VIP level adds to the points of a won hand, where the contest has such a bonus. */
  extraOf?(player: Player, points: number): number;
  /** After each hand that counts; below 0 for a loss. */
  add(player: Player, points: number): void;
}

const latestExtras = new WeakMap<Player, number>();

/** Scores the hands of a contest's own rooms, whose tables then show the score. */
export function keepScore(world: World, { flag, scoreOf, extraOf, add }: ScoreKeeper): void {
  matchScores.set(flag, player => {
    const score = scoreOf(player);
    return score === undefined ? undefined : { score, extra: latestExtras.get(player) ?? 0 };
  });
  countHands(world, {
    countsIn: room => room.flag === flag,
    isSignedUp: player => scoreOf(player) !== undefined,
    count({ player, won, endValue = 1 }) {
      const points = HAND_POINTS * endValue;
      const extra = won && extraOf ? extraOf(player, points) : 0;
      latestExtras.set(player, extra);
      add(player, won ? points + extra : -points);
    },
  });
}
