import type { Sent } from '#framework/format/read';
import type { readActivities } from '#lobby/features/activities/feedback/huiKuiActController';
import {
  type Amounts,
  AwardStatus,
  Line,
  type readClaimed,
  type readLine,
} from '#lobby/features/activities/feedback/lines';
import { TaskStatus } from '#lobby/features/activities/tasks/taskStatus';
import { timeText } from '../../../gateway/calendar';
import type { Feature } from '../../../gateway/Feature';
import type { Player } from '../../../gateway/Player';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import type { Pages } from '../../../gateway/web/pages';
import type { SignedFields } from '../../../gateway/web/signedQuery';
import { type Award, books, chargesOf, countVisit, periodOf, takesPart } from './lines';

const LINES = [Line.login, Line.charge, Line.task];

/** Of all tiers a player gets one. */
const isSpent = (player: Player, line: Line): boolean =>
  line === Line.charge && chargesOf(player).claimed.length > 0;

function statusOf(player: Player, line: Line, award: Award): number {
  const status = books[line].status(player, award);
  if (status === TaskStatus.claimed) return AwardStatus.claimed;
  if (isSpent(player, line)) return AwardStatus.passed;
  return status === TaskStatus.claimable ? AwardStatus.claimable : AwardStatus.locked;
}

function waitingIn(player: Player, line: Line): number {
  const count = isSpent(player, line) ? 0 : books[line].claimable(player).length;
  return line === Line.charge ? Math.min(1, count) : count;
}

function record(player: Player, line: Line): Sent<typeof readLine> {
  const book = books[line];
  const { stime, etime } = periodOf(player);
  const awardList = Object.fromEntries(
    book.tasks.map(award => [
      award.id,
      {
        ...award.amounts,
        target: award.target,
        progress: book.progress(player, award),
        status: statusOf(player, line, award),
      },
    ]),
  );
  const chargeTotal = line === Line.charge ? (chargesOf(player).counts[book.tasks[0].id] ?? 0) : undefined;
  return { actionStartTime: timeText(stime), actionEndTime: timeText(etime), awardList, chargeTotal };
}

function sumOf(awards: readonly Award[]): Partial<Amounts> {
  const sums: Partial<Record<string, number>> = {};
  for (const [name, count] of awards.flatMap(({ amounts }) => Object.entries(amounts)))
    sums[name] = (sums[name] ?? 0) + count;
  return sums;
}

function claimOne(player: Player, line: Line, awardid: number) {
  const paid = isSpent(player, line) ? '每个账号仅可领取一个档位' : books[line].claim(player, awardid);
  return typeof paid === 'string'
    ? refused(paid)
    : accepted<typeof readClaimed>({ awardid, senditems: paid.amounts });
}

function claimAll(player: Player, line: Line) {
  const awards = books[line].claimable(player);
  for (const { id } of awards) books[line].claim(player, id);
  return awards.length
    ? accepted<typeof readClaimed>({ receiveType: 'onekey', senditems: sumOf(awards) })
    : refused('没有可以领取的奖励');
}

/** Who stays over midnight has come on that day, too. */
const page = (
  answer: (player: Player, fields: SignedFields) => object,
  whenOver: object = refused('活动已结束'),
) =>
  forSession((player, fields) => {
    countVisit(player);
    return takesPart(player) ? answer(player, fields) : whenOver;
  });

const pagesOf = (line: Line, path: string): Pages => ({
  [`GET /y22/q2/fb/${path}/ls`]: page(player => accepted<typeof readLine>(record(player, line))),
  [`GET /y22/q2/fb/${path}/ra`]: page((player, { awardid, receiveType }) =>
    receiveType === 'onekey' && line !== Line.charge
      ? claimAll(player, line)
      : claimOne(player, line, Number(awardid)),
  ),
});

/** A week of awards for visits, purchases and bombs. */
export const feedbackAwards: Feature = {
  start(world) {
    world.notices.loggingIn.on(({ player }) => countVisit(player));
    for (const line of [Line.charge, Line.task] as const) books[line].count(world, takesPart);
  },
  pages: {
    'GET /y22/q2/fb/red': page(
      player => accepted<typeof readActivities>(LINES.map(amid => ({ amid, red: waitingIn(player, amid) }))),
      accepted<typeof readActivities>([]),
    ),
    ...pagesOf(Line.login, 'alb'),
    ...pagesOf(Line.charge, 'acb'),
    ...pagesOf(Line.task, 'dtb'),
  },
};
