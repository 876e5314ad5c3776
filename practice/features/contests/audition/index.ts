/*
 * Ties the audition contest together: pages, score script, shortcuts, and the counting of hands in
 * audition rooms through keepScore.
 */
import { RoomFlag } from '#session/rooms/roomCodes';
import { VIP_MATCH_POINTS, vipLevel } from '../../../gateway/charges';
import type { Player } from '../../../gateway/Player';
import type { Contest } from '../common/Contest';
import { keepScore } from '../common/matchScore';
import { entrants } from './boards';
import { addPoints, tallyOf } from './entrant';
import { pages } from './pages';
import { catchUp, endPeriod } from './periods';

function scoreOf(player: Player): number | undefined {
  // Ends what is over first, so that last year's score is not read as this year's.
  catchUp(player);
  return tallyOf(player, 'year')?.score;
}

function extraOf(player: Player, points: number): number {
  // At 120 percent, 100 points bring 20 more; a level without an entry brings none.
  const percent = VIP_MATCH_POINTS[vipLevel(player) - 1] || 100;
  return Math.round((points * (percent - 100)) / 100);
}

export const audition: Contest = {
  title: 'Audition',
  shortcuts: {
    'End the month': world => endPeriod(world, 'month'),
    'End the year': world => endPeriod(world, 'year'),
  },
  pages,
  scripts: { 7776: ({ player }) => `MatchScoreInfo|matchscore=${scoreOf(player) ?? 0};` },
  start(world) {
    for (const each of Object.values(entrants)) each.load(world);
    keepScore(world, { flag: RoomFlag.audition, scoreOf, extraOf, add: addPoints });
  },
};
