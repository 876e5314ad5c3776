/*
 * Runs the online match: sign-up, boards, personal details and certificates, and the scoring of
 * hands in its rooms. Hands come in through `keepScore`, which asks `scoreInMatch` who takes part
 * and passes the points to `add`; the pages read the same entrants and board. The kept match is as
 * old as the last look at it, so scores and boards are read after a call of `matchOf` or
 * `timeLeft`.
 */
import type { readPersonalInfo } from '#lobby/features/contests/common/records';
import { typeToBangDan } from '#lobby/features/contests/online/boardTexts';
import { MATCH_PATH } from '#lobby/features/contests/online/certificates';
import {
  ALREADY_SIGNED_UP,
  type Board,
  BoardType,
  type readBoard,
  type readInfo,
  type readPlayed,
} from '#lobby/features/contests/online/replies';
import { RoomFlag } from '#session/rooms/roomCodes';
import type { Player } from '../../../gateway/Player';
import type { World } from '../../../gateway/World';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { rowsOnTheWire } from '../common/board';
import type { Contest } from '../common/Contest';
import { keepScore } from '../common/matchScore';
import { detailsIn, detailsOnTheWire, faultIn } from '../common/personalDetails';
import { certificatePages } from './certificatePages';
import { beginOnlineMatch, endOnlineMatch, matchOf, timeLeft } from './period';
import { boardIn, entrantOf, players, scoreOf, setScore } from './standings';
import { tiers } from './tiers';

/**
 * `matchOf` is called for its effect: the kept match may be out of date, and the score must be
 * that of the match held now. Undefined for one who has not signed up keeps his hands from
 * counting.
 */
function scoreInMatch(player: Player): number | undefined {
  matchOf(player.world);
  return entrantOf(player).isSignedUp ? scoreOf(player) : undefined;
}

/**
 * A hand that ends after the match still arrives here but changes nothing. While the match runs, a
 * first plain win makes 10,100 of the starting 10,000.
 */
function add(player: Player, points: number): void {
  if (timeLeft(player.world)) setScore(player, scoreOf(player) + points);
}

/**
 * The earlier sign-up is asked about before the time, so one who has signed up gets his own code
 * even after the end. No score is set here, so he has no place until a hand counts.
 */
function signUp(player: Player) {
  const entrant = entrantOf(player);
  if (entrant.isSignedUp) return { code: ALREADY_SIGNED_UP, message: '您已经报过名了' };
  if (!timeLeft(player.world)) return refused('报名已截止');
  entrant.isSignedUp = true;
  return accepted(undefined, '报名成功');
}

/**
 * `type` must be a key of `tiers`. One who has signed up but not played gets rank 0 with the
 * starting score; one who has not signed up gets a count of 0.
 */
function boardFor(player: Player, type: number): Board {
  const lifetime = timeLeft(player.world);
  const board = boardIn(player.world);
  return {
    type,
    lifetime,
    person: { rank: board.placeOf(player), count: scoreInMatch(player) ?? 0 },
    list: rowsOnTheWire(board, typeToBangDan[type].maxLenth, player.world),
    awards: tiers[type],
  };
}

const currentBoard = (world: World): number => (matchOf(world).isTrial ? BoardType.tiYan : BoardType.month);

export const onlineMatch: Contest = {
  title: 'Online match',
  shortcuts: { 'End the online match': endOnlineMatch, 'Begin a new online match': beginOnlineMatch },
  // The entries are read here, so that no player has to wait for that later.
  start(world) {
    players.load(world);
    keepScore(world, { flag: RoomFlag.onlineMatch, scoreOf: scoreInMatch, add });
    // The prizes of a match that has run out are in the mail before he looks.
    world.notices.loggingIn.on(() => timeLeft(world));
  },
  pages: {
    [`GET /${MATCH_PATH}/getinfo`]: forSession(player =>
      accepted<typeof readInfo>({
        status: Number(entrantOf(player).isSignedUp),
        applyend: Number(!timeLeft(player.world)),
      }),
    ),
    [`POST /${MATCH_PATH}/apply`]: forSession(signUp),
    [`GET /${MATCH_PATH}/getrank`]: forSession((player, fields) => {
      // A missing or unreadable type gives NaN, and both that and 0 fall through to the board
      // being held.
      const type = Number(fields.type) || currentBoard(player.world);
      return type in tiers ? accepted<typeof readBoard>(boardFor(player, type)) : refused('榜单不存在');
    }),
    [`GET /${MATCH_PATH}/getoverallrank`]: forSession(player =>
      accepted<typeof readBoard>(boardFor(player, BoardType.month)),
    ),
    [`GET /${MATCH_PATH}/checkplaygame`]: forSession(player =>
      accepted<typeof readPlayed>({ status: Number(entrantOf(player).hasPlayed) }),
    ),
    [`GET /${MATCH_PATH}/getpersonalinfo`]: forSession(player =>
      accepted<typeof readPersonalInfo>(entrantOf(player).details),
    ),
    [`POST /${MATCH_PATH}/fillpersonalinfo`]: forSession((player, fields) => {
      const details = detailsIn(fields);
      // Sign-up is asked about before the details are judged, and nothing is stored unless both
      // are in order.
      const fault = entrantOf(player).isSignedUp ? faultIn(details) : '请先报名参赛';
      if (fault) return refused(fault);
      // Stored as they are sent back, with region and street joined into one text. The
      // certificates take the name from here.
      entrantOf(player).details = detailsOnTheWire(details);
      return accepted(undefined, '信息登记成功');
    }),
    ...certificatePages,
  },
};
