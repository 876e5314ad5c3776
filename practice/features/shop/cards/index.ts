import {
  type Award,
  AwardStatus,
  CardRequest,
  type readCardPage,
  type readClaim,
  type readHistory,
} from '#lobby/features/shop/cards/cardPage';
import type { Feature } from '../../../gateway/Feature';
import { diamonds, gold, grant, timed } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { numericEntries } from '../../../numericEntries';
import { firstPeriodOf, payConfigs } from './goods';
import { claimsOf, countHand, gamesToday, type Kind, type Period, periodOf, TASK_GAMES } from './period';
import { month, type Plan, week } from './plans';

function cardOf(player: Player, plan: Plan) {
  // Also without a card, so that the games before its purchase count.
  const done = gamesToday(player);
  const period = periodOf(player, plan);
  if (!period) return { isBuy: 0, redDot: 0 };
  const { dayOf, countdown, claimed, statusOf } = period;
  const login = { award: plan.login(dayOf('login')), status: statusOf('login') };
  const task = {
    title: `任意游戏对局${TASK_GAMES}局`,
    need: TASK_GAMES,
    done,
    award: plan.task,
    status: statusOf('task'),
  };
  const accumulated = numericEntries(plan.accumulated).map(([day, award]) => ({
    day,
    id: day,
    award,
    status: statusOf('accumulated', day),
  }));
  const redDot = [login, task, ...accumulated].filter(({ status }) => status === AwardStatus.due).length;
  return {
    isBuy: 1,
    redDot,
    sort: dayOf('login'),
    countdown,
    login,
    task,
    accumulated,
    accumulatedDays: claimed.task.length,
  };
}

const page = forSession((player, { full, channel }) => {
  const [weekCard, monthCard] = [week, month].map(plan => ({
    ...cardOf(player, plan),
    channel: channel === 'huawei' ? firstPeriodOf(player, plan) : undefined,
  }));
  const isMonthFirst = !weekCard.redDot && (monthCard.redDot || monthCard.isBuy > weekCard.isBuy);
  const showTab = isMonthFirst ? 'month' : 'week';
  return accepted<typeof readCardPage>({
    showTab,
    weekCard,
    monthCard,
    payConfigs: Number(full) === 1 ? payConfigs : undefined,
  });
});

/** A page about a card that the player holds. */
const forHolder = (answer: (period: Period, plan: Plan, player: Player, id: number) => object) =>
  forSession((player, { type, id }) => {
    const plan = [week, month].find(one => one.type === type);
    const period = plan && periodOf(player, plan);
    return period ? answer(period, plan, player, Number(id)) : refused('您还未开通，或已过期');
  });

const itemOf = ({ type, count, id = 0 }: Award) =>
  ({ gold: gold(count), diamond: diamonds(count), head: timed(id, count) })[type];

const claim = (kind: Kind) =>
  forHolder(({ dayOf, claimed, statusOf }, plan, player, id) => {
    const day = kind === 'accumulated' ? id : dayOf(kind);
    const award = { login: plan.login(day), task: plan.task, accumulated: plan.accumulated[day] }[kind];
    const status = statusOf(kind, day);
    if (status === AwardStatus.claimed) return refused('奖励已领取');
    if (!award || status !== AwardStatus.due) return refused('还未达到领取条件');
    const claims = claimsOf(player);
    const first = !claims.hasClaimed;
    claims.hasClaimed = true;
    claimed[kind].push(day);
    grant(player, [itemOf(award)]);
    return accepted<typeof readClaim>({ award, first });
  });

const history = forHolder(({ claimed }, plan) => {
  const days = Array.from({ length: plan.config.days }, (_, i) => i + 1);
  const list = days.map(day => ({
    login: { award: plan.login(day), state: Number(claimed.login.includes(day)) },
    task: { award: plan.task, state: Number(claimed.task.includes(day)) },
  }));
  return accepted<typeof readHistory>({ list });
});

export const cards: Feature = {
  start: world => world.notices.handEnded.on(({ player }) => countHand(player)),
  pages: {
    [`GET /api/${CardRequest.page}`]: page,
    [`POST /api/${CardRequest.login}`]: claim('login'),
    [`POST /api/${CardRequest.task}`]: claim('task'),
    [`POST /api/${CardRequest.accumulated}`]: claim('accumulated'),
    [`GET /api/${CardRequest.history}`]: history,
  },
};
