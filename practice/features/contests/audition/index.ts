import { RoomFlag } from '#session/rooms/roomCodes';
import type { Player } from '../../../gateway/Player';
import type { Contest } from '../common/Contest';
import { keepScore } from '../common/matchScore';
import { addPoints, entrantOf } from './entrant';
import { pages } from './pages';
import { catchUp, endPeriod } from './periods';

function scoreOf(player: Player): number | undefined {
  catchUp(player.world);
  return entrantOf(player).year.score;
}

export const audition: Contest = {
  title: 'Audition',
  shortcuts: {
    'End the month': world => endPeriod(world, 'month'),
    'End the year': world => endPeriod(world, 'year'),
  },
  pages,
  scripts: { 7776: ({ player }) => `MatchScoreInfo|matchscore=${scoreOf(player) ?? 0};` },
  start: world => keepScore(world, { flag: RoomFlag.audition, scoreOf, add: addPoints }),
};
