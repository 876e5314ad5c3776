import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { Board } from '../common/board';
import { Entrants } from '../common/Entrants';
import { HAND_POINTS } from '../common/matchScore';
import { rivals } from '../common/rivals';
import { keptMatchOf } from './match';

/** Sign-up, details and a played hand hold for later matches too, as the devices never forget them. */
export const entrantOf = stateOf('onlineEntrant', (_: Player) => ({
  isSignedUp: false,
  hasPlayed: false,
  details: { name: '', mobile: '', addr: '' },
}));

/** Those who have played in a match. */
export const players = new Entrants('onlineMatchPlayers', 1);

export const playersIn = (world: World) => players.ranking(world, keptMatchOf(world).round);

/** Whoever has played in the match stands on each of its boards, and so do the rivals. The next match has others. */
export function boardIn(world: World): Board {
  const field = { start: FIRST_SCORE, win: HAND_POINTS, last: 6000, seed: keptMatchOf(world).round };
  return new Board(playersIn(world), rivals(field));
}

export const scoreOf = (player: Player): number =>
  players.entryOf(player, keptMatchOf(player.world).round)?.score ?? FIRST_SCORE;

export function setScore(player: Player, score: number): void {
  players.put(player, { round: keptMatchOf(player.world).round, score });
  entrantOf(player).hasPlayed = true;
}
