import { cardGames } from '#lobby/base/data/gameInfoList';
import { MatchState, RANKED } from '#lobby/features/contests/prizeMatch/replies';
import * as CustomProtocol from '#net/services/customMessages';
import { ReportState } from '#session/matchReports';
import { dailyStateOf, timeText } from '../../../gateway/calendar';
import type { HandEnded } from '../../../gateway/notices';
import type { Player } from '../../../gateway/Player';
import { bonusOf } from './bonuses';
import { boardIn, entrantOf, matchOf, rankIn, setEntrant, stateIn } from './match';
import { BASE, countsIn, HANDS_PER_ENTRY, isPlaying, pointsFor, scoreOf } from './rules';

const { ReportMatchInfo, RespConnectMatch } = CustomProtocol;

const TIME = 'YYYY/MM/DD hh:mm:ss';

function standingOf(player: Player) {
  const entrant = entrantOf(player);
  const rank = rankIn(boardIn(matchOf(player.world), player.world), player);
  const { gamenum: index, best: oldscore } = entrant;
  return { rank, oldrank: rank, score: scoreOf(entrant), oldscore, index, total: HANDS_PER_ENTRY };
}

function recordOf(player: Player): string {
  const { begin, end } = matchOf(player.world);
  const register = entrantOf(player).signtimes;
  // The client invites whoever learns the window before he has signed up.
  const tellsWindow = register > 0 || player.world.options.popups;
  return JSON.stringify({
    ...(tellsWindow && { begin: timeText(begin, TIME), end: timeText(end, TIME) }),
    ...standingOf(player),
    register,
    roomids: Object.fromEntries(cardGames.map(game => [game, 1])),
    base: BASE,
  });
}

export const recordMessage = (player: Player) =>
  new RespConnectMatch({ flag: RespConnectMatch.FLAG.SUCCESS, data: recordOf(player) });

const report = (player: Player, state: number, changes: { oldrank?: number; score?: number } = {}) =>
  new ReportMatchInfo({ ...standingOf(player), ...changes, state, data: recordOf(player) });

const invitationOf = dailyStateOf('prizeMatchInvitation', (_: Player) => ({ isSent: false }));

export const hasRunningEntry = (player: Player): boolean =>
  stateIn(player.world) === MatchState.running && isPlaying(entrantOf(player));

function isToBeInvited(player: Player): boolean {
  const { world } = player;
  const table = world.rooms.tableOf(player);
  if (!world.options.popups || !table || !countsIn(table.room)) return false;
  return (
    stateIn(world) === MatchState.running && !entrantOf(player).signtimes && !invitationOf(player).isSent
  );
}

/** What follows the record when a client connects. */
export function greetings(player: Player) {
  if (hasRunningEntry(player)) return [report(player, ReportState.playing)];
  if (!isToBeInvited(player)) return [];
  invitationOf(player).isSent = true;
  return [report(player, ReportState.standing)];
}

/** Adds a hand to its player's entry, and tells him and those whom he has passed. */
export function countHand(hand: HandEnded): void {
  const { player } = hand;
  const { options, players } = player.world;
  const board = boardIn(matchOf(player.world), player.world);
  const [before, oldrank] = [board.top(RANKED), rankIn(board, player)];
  const { count, gamenum, ...entrant } = entrantOf(player);
  const score = count + pointsFor(hand, bonusOf(player));
  setEntrant(player, { ...entrant, count: score, gamenum: gamenum + 1 });
  const state = isPlaying(entrantOf(player)) ? ReportState.playing : ReportState.finished;
  player.send(report(player, state, { oldrank, score }));
  if (!options.popups) return;
  for (const [i, { numid }] of before.entries()) {
    const other = players.numbered(numid);
    const isThere = other?.links.lobby && other !== player;
    if (isThere && rankIn(board, other) !== i + 1)
      other.send(report(other, ReportState.standing, { oldrank: i + 1 }));
  }
}
