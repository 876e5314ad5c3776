/*
 * Serves the web pages of the grand prize match: its state and rankings, signing up, and binding a
 * mobile number. Both ranking pages build their answer in rankingIn, from today's match or from an
 * ended one. Matches are fetched anew through matchOf, which also closes a day that has passed.
 * Signing up writes the entrant from which the board is then ranked.
 */
import * as read from '#framework/format/read';
import {
  MatchState,
  NO_RANKING,
  RANKED,
  type RankEntry,
  type Ranking,
  type readMatchInfo,
  type readRanking,
  type readSignUp,
  TOO_FEW_DIAMONDS,
} from '#lobby/features/contests/prizeMatch/replies';
import { dayStart, timeText } from '../../../gateway/calendar';
import { payDiamonds } from '../../../gateway/goods/diamondPayment';
import type { Player } from '../../../gateway/Player';
import { roomTable } from '../../../gateway/rooms/roomTable';
import type { World } from '../../../gateway/World';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';
import { nameOf } from '../common/board';
import type { Standing } from '../common/Ranking';
import { bonusesOf } from './bonuses';
import {
  boardIn,
  dayText,
  endedMatchOf,
  entrantOf,
  type Match,
  matchOf,
  PAST_DAYS,
  rankIn,
  setEntrant,
  stateIn,
} from './match';
import { awardsAt } from './prizes';
import { bindMobile, sendCode } from './reminder';
import { bestOf, countsIn, FEE, GIFT, HANDS_PER_ENTRY, isPlaying, scoreOf } from './rules';

const MAN = 1;

function entryAt(rank: number, row: Standing, world: World): RankEntry {
  // A rival has no player behind its number, so its sex follows from whether that number is odd,
  // and stays the same at each request.
  const player = world.players.numbered(row.numid);
  return {
    rank,
    nickname: nameOf(row, world),
    count: row.score,
    sex: player ? Number(player.sex === MAN) : row.numid % 2,
    awards: awardsAt(rank),
    signtimes: undefined,
  };
}

function rankingIn(match: Match, player: Player): Ranking {
  const { numid, world } = player;
  const board = boardIn(match, world);
  const entrant = entrantOf(player, match);
  const { signtimes, gamenum } = entrant;
  // The board ranks by the best entry, but the player's own row follows the current one while the
  // match runs. With a best of 300 and 139 in the present entry, the two can differ until the
  // match is over.
  const own = { numid, score: match.isOver ? bestOf(entrant) : scoreOf(entrant) };
  const person = entryAt(rankIn(board, player), own, world);
  // Left out before the first entry, which costs nothing.
  const nextpay = signtimes ? FEE : undefined;
  return {
    date: keyOf(match),
    ranklist: board.top(RANKED).map((standing, i) => entryAt(i + 1, standing, world)),
    person: { ...person, signtimes, gamenum, total: HANDS_PER_ENTRY, nextpay },
  };
}

/** With the time, because the client caches by it and the shortcuts can hold several matches on a day. */
const keyOf = ({ begin }: Match): string => timeText(begin, 'YYYYMMDDhhmmss');

/** The latest first. */
function pastMatches(world: World): Match[] {
  // A match that is over counts as the first of the past ones. On 10 June the list starts with 10
  // June if it has ended, otherwise with 9 June, and holds seven days either way.
  const { begin, isOver } = matchOf(world);
  return Array.from({ length: PAST_DAYS }, (_, i) =>
    endedMatchOf(world, dayStart(begin, isOver ? -i : -i - 1)),
  );
}

const countdownIn = (world: World): number => Math.max(0, matchOf(world).begin - world.clock.now());

function info(player: Player) {
  const { world } = player;
  const match = matchOf(world);
  return accepted<typeof readMatchInfo>({
    ...rankingIn(match, player),
    state: stateIn(world),
    countdown: countdownIn(world),
    today2: dayText(match),
    stime: timeText(match.begin, 'hh:mm'),
    etime: timeText(match.end, 'hh:mm'),
    bag: { ...GIFT, state: Number(bonusesOf(player).hasGift) },
    history: pastMatches(world).map(past => ({ date: keyOf(past), date2: dayText(past) })),
  });
}

/**
 * Only listed matches are found, so the key of a running match gets the answer for no ranking, as
 * does a date that is not a string.
 */
function rank(player: Player, date: unknown) {
  const match = pastMatches(player.world).find(past => keyOf(past) === date);
  return match
    ? accepted<typeof readRanking>(rankingIn(match, player))
    : { code: NO_RANKING, message: '暂无排行' };
}

/** Of the rooms that count. */
const leastGold = Math.min(
  ...roomTable.flatMap(({ rooms }) => rooms.filter(countsIn).map(({ entry: [least] }) => least)),
);
/** Seconds in which a hand may not end before the match, and an entry that is paid would be for nothing. */
const LAST_HAND = 600;

/**
 * Every refusal that costs nothing comes before payDiamonds, so that no diamonds are taken for an
 * entry that is then turned down. An early match accepts entries too, and only one that is over
 * refuses them.
 */
function signUp(player: Player) {
  const { world } = player;
  const before = entrantOf(player);
  const state = stateIn(world);
  const fee = before.signtimes ? FEE.count : 0;
  if (state === MatchState.over) return refused('今日比赛已结束，明天再来吧');
  if (isPlaying(before)) return refused('您已报名，请先完成本轮对局');
  // Only paid entries are held back: with an end at 23:59:59 they stop from 23:50:00, while a free
  // first entry still goes through.
  if (fee && matchOf(world).end - world.clock.now() < LAST_HAND)
    return refused('今日比赛即将结束，明天再来吧');
  if (fee && player.gold < leastGold) return refused('您的金币不足，请补充后再报名');
  if (!payDiamonds(player, fee)) return { code: TOO_FEW_DIAMONDS, message: '钻石不足' };
  const signtimes = before.signtimes + 1;
  // Hands and points start again, but the best is carried over, so a weaker new entry cannot lower
  // the rank.
  setEntrant(player, { signtimes, gamenum: 0, count: 0, best: bestOf(before) });
  return accepted<typeof readSignUp>({ state, countdown: countdownIn(world), signtimes });
}

export const pages: Pages = {
  'GET /202208/skmatch/info': forSession(info),
  'GET /202208/skmatch/rank': forSession((player, { date }) => rank(player, date)),
  'POST /202208/skmatch/signup': forSession(signUp),
  'POST /202208/skmatch/sendcode': forSession((player, { mobile }) => sendCode(player, read.text(mobile))),
  'POST /202208/skmatch/bindmobile': forSession((player, { mobile, code }) =>
    bindMobile(player, read.text(mobile), read.text(code)),
  ),
};
