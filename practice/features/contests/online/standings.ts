import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { boardOf, placeOf, type Standing, standingOf } from '../common/board';
import { HAND_POINTS } from '../common/matchScore';
import { rivals } from '../common/rivals';

/** Sign-up, details and a played hand hold for later matches too, as the devices never forget them. */
export const entrantOf = stateOf('onlineEntrant', (_: Player) => ({
  isSignedUp: false,
  hasPlayed: false,
  score: FIRST_SCORE,
  details: { name: '', mobile: '', addr: '' },
}));

/** Whoever has played stands on every board, each of which has its own rivals. */
export function standings({ players }: World, type: number): Standing[] {
  const played = players.all.filter(player => entrantOf(player).hasPlayed);
  return boardOf(
    played.map(player => standingOf(player, entrantOf(player).score)),
    rivals({ start: FIRST_SCORE, win: HAND_POINTS, last: 6000, seed: type }),
  );
}

export const rankOf = (player: Player, type: number): number =>
  placeOf(standings(player.world, type), player);
