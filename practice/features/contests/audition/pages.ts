/*
 * Answers the contest's web requests: boards, sign-up, resets and the claiming of prizes. They
 * pass through `page`, which finds the player by his session and lets catchUp end finished periods
 * first, so the handlers work on running ones. Details and waiting prizes are kept with the
 * entrant, scores and used resets in the tallies behind the boards.
 */
import * as read from '#framework/format/read';
import { splitAddr } from '#lobby/base/address/address';
import type {
  readGranted,
  readRed,
  readStart,
} from '#lobby/features/contests/audition/auditionRankController';
import { AuditionRankConfig, POST_AWARD_TYPE, RANK_TYPE } from '#lobby/features/contests/audition/config';
import type { readBoard, readNewStars, readScoreInfo } from '#lobby/features/contests/audition/records';
import { FIRST_SCORE, type readPersonalInfo } from '#lobby/features/contests/common/records';
import { grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import type { Page, Pages } from '../../../gateway/web/pages';
import type { SignedFields } from '../../../gateway/web/signedQuery';
import { rowsOnTheWire } from '../common/board';
import { faultIn } from '../common/personalDetails';
import { boardFor, secondsLeft } from './boards';
import { changeTally, entrantOf, RESETS_A_YEAR, tallyOf } from './entrant';
import { catchUp } from './periods';
import { addedUp, onTheWire, type Period, prizesOf } from './prizes';

/**
 * Single bits, so that one number can name several periods: 1 is the month, 2 the year, 3 both.
 */
const bits = { month: POST_AWARD_TYPE.TYPE_MONTH, year: POST_AWARD_TYPE.TYPE_YEAR };

const periodsWithPrizes = (player: Player): Period[] =>
  (['month', 'year'] as const).filter(period => entrantOf(player).waiting[period].length);

const page = (answer: (player: Player, fields: SignedFields) => object): Page =>
  forSession((player, fields) => {
    // Has to come before the answer, or a board that is over would still be shown, reset or paid
    // as the running one.
    catchUp(player);
    return answer(player, fields);
  });

/**
 * With the history flag the places and scores come from the round before, while `lifetime` still
 * tells what is left of the running one.
 */
const rank = (period: Period): Page =>
  page((player, { history }) => {
    const board = boardFor(player.world, period, Number(history) === RANK_TYPE.HIS_TYPE);
    const tiers = Object.entries(prizesOf[period].tiers);
    return accepted<typeof readBoard>({
      list: rowsOnTheWire(board, AuditionRankConfig.MAX_RANK, player.world),
      person: { rank: board.placeOf(player), count: board.scoreOf(player) ?? 0 },
      lifetime: secondsLeft(player.world, period),
      awards: Object.fromEntries(tiers.map(([last, { prizes }]) => [last, onTheWire(prizes)])),
      ext: Object.fromEntries(tiers.map(([last, { yuan }]) => [last, { realvalue: yuan }])),
    });
  });

function newStar(period: Period) {
  const { need, prizes } = prizesOf[period].newStar;
  return { need, awards: onTheWire(prizes) };
}

/**
 * Only stores the details. The entry on the year's board follows when catchUp next finds them, at
 * the same score that is answered here.
 */
function apply(player: Player, fields: SignedFields) {
  const [name, mobile, addr] = [fields.name, fields.mobile, fields.addr].map(read.text);
  const fault = faultIn({ name, mobile, ...splitAddr(addr) });
  if (fault) return refused(fault);
  const entrant = entrantOf(player);
  // Has to be read before the details are replaced.
  const isFirst = !entrant.details;
  entrant.details = { name, mobile, addr };
  return isFirst ? accepted<typeof readStart>({ score: FIRST_SCORE }) : accepted();
}

/**
 * Leaves the month alone. The merge in changeTally also keeps the new-star mark, so climbing back
 * up brings no second prize.
 */
function reset(player: Player) {
  const year = tallyOf(player, 'year');
  if (!year) return refused('您还未报名参与海选赛');
  if (year.score >= FIRST_SCORE) return refused('您的积分不需要重置');
  if (year.resets >= RESETS_A_YEAR) return refused('本赛季的重置次数已用完');
  changeTally(player, 'year', { score: FIRST_SCORE, resets: year.resets + 1 });
  return accepted(undefined, `重置成功，您的比赛积分已回到${FIRST_SCORE}分`);
}

function claim(player: Player, { type }: SignedFields) {
  // A missing type becomes NaN, which has no bits set and so selects no period.
  const asked = periodsWithPrizes(player).filter(period => bits[period] & Number(type));
  // The splice empties the waiting lists, so a repeated claim finds nothing and is refused.
  const prizes = addedUp(asked.flatMap(period => entrantOf(player).waiting[period].splice(0)));
  if (!prizes.length) return refused('暂无可领取的奖励');
  grant(player, prizes);
  return accepted<typeof readGranted>({ awards: onTheWire(prizes) });
}

export const pages: Pages = {
  'GET /tvmatch/getyearrank': rank('year'),
  'GET /tvmatch/getmonthrank': rank('month'),
  'GET /tvmatch/getscorereach': page(() =>
    accepted<typeof readNewStars>({ year: newStar('year'), month: newStar('month') }),
  ),
  'GET /tvmatch/getapplyinfo': page(player =>
    accepted<typeof readPersonalInfo>(entrantOf(player).details ?? null),
  ),
  'GET /tvmatch/beforereset': page(player => {
    // Without a tally, as before the sign-up, the client hears of score 0 and all 3 resets.
    const { score, resets } = tallyOf(player, 'year') ?? { score: 0, resets: 0 };
    return accepted<typeof readScoreInfo>({ score, lefttimes: RESETS_A_YEAR - resets });
  }),
  'GET /tvmatch/getawardred': page(player =>
    accepted<typeof readRed>({
      red: periodsWithPrizes(player).reduce((sum, period) => sum + bits[period], 0),
    }),
  ),
  'POST /tvmatch/apply': page(apply),
  'POST /tvmatch/reset': page(reset),
  'POST /tvmatch/getaward': page(claim),
};
