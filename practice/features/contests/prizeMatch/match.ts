import { MatchState, RANKED } from '#lobby/features/contests/prizeMatch/replies';
import { dayStart, timeText, today } from '../../../gateway/calendar';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { Board } from '../common/board';
import { Entrants, type Entry } from '../common/Entrants';
import { rivals } from '../common/rivals';
import { mailPrizes } from './prizes';
import { BASE, bestOf, type Entrant, LOSS_POINTS, NOT_ENTERED } from './rules';

/** So many ended days are listed. */
export const PAST_DAYS = 7;

/** One day's match. Times are in seconds. */
export interface Match {
  begin: number;
  /** Its last second. */
  end: number;
  /** Its prizes have gone out. */
  isOver: boolean;
}

const matchFrom = (begin: number): Match => ({
  begin,
  end: dayStart(begin, 1) - 1,
  isOver: false,
});

/** The ended ones stand with the latest first. */
const matchesOf = stateOf('prizeMatch', (world: World) => ({
  latest: matchFrom(today(world)),
  ended: [] as Match[],
}));

export const dayText = ({ begin }: Match): string => timeText(begin, 'MM月DD日');

/** Today's. That a day has ended is found out here, so keep no reference. */
export function matchOf(world: World): Match {
  const matches = matchesOf(world);
  if (dayStart(matches.latest.begin) < today(world)) beginMatch(world, today(world));
  return matches.latest;
}

export function beginMatch(world: World, begin: number): void {
  closeMatch(world);
  matchesOf(world).latest = matchFrom(begin);
}

/** Ends the latest match now and sends its prizes, once. */
export function closeMatch(world: World): void {
  const matches = matchesOf(world);
  const match = matches.latest;
  if (match.isOver) return;
  match.isOver = true;
  match.end = Math.min(match.end, world.clock.now());
  matches.ended = [match, ...matches.ended].slice(0, PAST_DAYS);
  mailPrizes(boardIn(match, world), dayText(match), world);
}

/** The last match of a day that has ended. On a day without the servers the rivals were among themselves. */
export const endedMatchOf = (world: World, day: number): Match =>
  matchesOf(world).ended.find(({ begin }) => dayStart(begin) === day) ?? { ...matchFrom(day), isOver: true };

export function stateIn(world: World): number {
  const { isOver, begin } = matchOf(world);
  if (isOver) return MatchState.over;
  return world.clock.now() < begin ? MatchState.early : MatchState.running;
}

/** A match is a round, numbered by its beginning. */
export const entrants = new Entrants<Entry & Entrant>('prizeMatchEntrants', 1 + PAST_DAYS);

export const entrantOf = (player: Player, match = matchOf(player.world)): Readonly<Entrant> =>
  entrants.entryOf(player, match.begin) ?? NOT_ENTERED;

export const setEntrant = (player: Player, entrant: Entrant): void =>
  entrants.put(player, { ...entrant, round: matchOf(player.world).begin, score: bestOf(entrant) });

export const boardIn = ({ begin }: Match, world: World): Board =>
  new Board(
    entrants.ranking(world, begin),
    rivals({ start: 0, win: BASE[2], last: LOSS_POINTS, unit: 1, seed: dayStart(begin) }),
  );

/** 0 for whoever is not among the ranked. */
export function rankIn(board: Board, player: Player): number {
  const place = board.placeOf(player);
  return place > RANKED ? 0 : place;
}
