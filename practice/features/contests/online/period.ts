import { FIRST_SCORE } from '#lobby/features/contests/common/records';
import { typeToBangDan } from '#lobby/features/contests/online/boardTexts';
import { BoardType } from '#lobby/features/contests/online/replies';
import { dayStart } from '../../../gateway/calendar';
import { gold } from '../../../gateway/goods';
import { stateOf } from '../../../gateway/stateOf';
import type { World } from '../../../gateway/World';
import { sendMail } from '../../profile/mail/mailbox';
import { winnersOn } from '../common/board';
import { scoresIn, standings } from './standings';
import { tiers } from './tiers';

const DAYS = 15;

const newMatch = ({ clock }: World) => ({
  endsAt: dayStart(clock.now(), DAYS),
  isOver: false,
  /** Only the experience board is held, as before the formal match. */
  isTrial: false,
});

export const matchOf = stateOf('onlineMatch', newMatch);

/** In seconds, 0 once it has ended. An end by the clock is found out here. */
export function timeLeft(world: World): number {
  const left = matchOf(world).endsAt - world.clock.now();
  if (left <= 0) endOnlineMatch(world);
  return matchOf(world).isOver ? 0 : left;
}

/** The boards stand still from now on, and their prizes go out. */
export function endOnlineMatch(world: World): void {
  const match = matchOf(world);
  if (match.isOver) return;
  match.isOver = true;
  const boards = match.isTrial ? [BoardType.tiYan] : [BoardType.halfMonth, BoardType.month];
  for (const type of boards) mailPrizes(world, type);
}

export function beginOnlineMatch(world: World): void {
  endOnlineMatch(world);
  Object.assign(matchOf(world), newMatch(world));
  const scores = scoresIn(world);
  for (const numid in scores) scores[numid] = FIRST_SCORE;
}

function mailPrizes(world: World, type: number): void {
  const { name } = typeToBangDan[type];
  for (const { player, place, prize: prizes } of winnersOn(standings(world, type), tiers[type], world)) {
    const parcel = prizes.find(prize => prize.type === 'goods');
    sendMail(player, {
      subject: `线上赛${name}奖励`,
      content: `恭喜您获得双扣线上赛${name}第${place}名！${parcel ? `${parcel.name}将寄往您登记的地址。` : ''}`,
      items: prizes.filter(prize => prize.type === 'gold').map(({ params }) => gold(params)),
    });
  }
}
