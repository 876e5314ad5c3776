import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { numericEntries } from '../../../numericEntries';
import { boardOf, placeOf, type Standing } from '../common/board';
import { HAND_POINTS } from '../common/matchScore';
import { rivals } from '../common/rivals';

/** Sign-up, details and a played hand hold for later matches too, as the devices never forget them. */
export const entrantOf = stateOf('onlineEntrant', (_: Player) => ({
  isSignedUp: false,
  details: { name: '', mobile: '', addr: '' },
}));

/** Of those who have played, by number. */
export const scoresIn = stateOf('onlineScores', (_: World): Record<number, number> => ({}));

export const hasPlayed = ({ numid, world }: Player): boolean => numid in scoresIn(world);

export const scoreOf = ({ numid, world }: Player): number => scoresIn(world)[numid] ?? FIRST_SCORE;

/** Whoever has played stands on every board, each of which has its own rivals. */
export const standings = (world: World, type: number): Standing[] =>
  boardOf(
    numericEntries(scoresIn(world)).map(([numid, score]) => ({ numid, score })),
    rivals({ start: FIRST_SCORE, win: HAND_POINTS, last: 6000, seed: type }),
  );

export const rankOf = (player: Player, type: number): number =>
  placeOf(standings(player.world, type), player);
