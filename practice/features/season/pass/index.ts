import {
  AwardStatus,
  PASS_SHOP,
  Privilege,
  passes,
  RewardId,
  type readGranted,
  type readPage,
  type readState,
  SEASON,
  TOP_LEVEL,
} from '#lobby/features/season/pass/records';
import { type Reward, tally } from '#lobby/features/season/pass/rewards';
import type { Feature } from '../../../gateway/Feature';
import { diamonds, gold, grant, type Item, prop, pushDelivery, sell } from '../../../gateway/goods';
import { payDiamonds } from '../../../gateway/goods/diamondPayment';
import type { Player } from '../../../gateway/Player';
import { accepted, forSession, refused } from '../../../gateway/web/forPlayer';
import { onSteps } from '../../common/goals';
import { dotsOf, pageFor } from './page';
import {
  claimableBy,
  DIAMONDS_PER_LEVEL,
  dayOf,
  EXP_PER_LEVEL,
  gain,
  levelOf,
  passOf,
  SIGN_EXP,
  statusOf,
} from './progress';
import { advance, signIns } from './tasks';
import { type Award, allAwards } from './track';

/** Of the levels that a pass brings, those that would lie above the last one. */
function payBack(player: Player, levels: number): void {
  if (levels <= 0) return;
  const worth = [diamonds(levels * DIAMONDS_PER_LEVEL)];
  grant(player, worth);
  pushDelivery(player, worth);
}

for (const pass of Object.values(passes))
  sell({
    id: pass.id,
    shops: [PASS_SHOP],
    name: pass === passes.normal ? '典藏通行证' : '豪华通行证',
    yuan: pass.yuan,
    items: [gold(pass.gold)],
    refusal: player => (passOf(player).privilege >= pass.privilege ? '您已购买过！' : undefined),
    bought(player) {
      const { privilege } = passOf(player);
      // Today's sign-in has offered this on top, for whoever buys a pass now.
      if (privilege === Privilege.none && dayOf(player).hasSigned) gain(player, SIGN_EXP[pass.privilege]);
      passOf(player).privilege = Math.max(privilege, pass.privilege);
      payBack(player, levelOf(player) + pass.levels - TOP_LEVEL);
      gain(player, pass.levels * EXP_PER_LEVEL);
    },
  });

function itemOf({ propid, propnum }: Reward): Item {
  if (propid === RewardId.gold) return gold(propnum);
  return propid === RewardId.diamonds ? diamonds(propnum) : prop(propid, propnum);
}

function pay(player: Player, awards: readonly Award[]) {
  const sums = tally(awards.flatMap(({ rewards }) => rewards));
  passOf(player).claimed.push(...awards.map(({ awardid }) => awardid));
  grant(player, sums.map(itemOf));
  return accepted<typeof readGranted>(sums.map(({ propid, propnum }) => ({ propid, num: propnum })));
}

function claim(player: Player, id: number) {
  const award = allAwards.find(({ awardid }) => awardid === id);
  if (!award) return refused('奖励不存在');
  const status = statusOf(player, award);
  if (status === AwardStatus.claimable) return pay(player, [award]);
  return refused(status === AwardStatus.claimed ? '奖励已领取' : '奖励还未解锁');
}

function signIn(player: Player) {
  if (dayOf(player).hasSigned) return refused('今日已签到');
  dayOf(player).hasSigned = true;
  gain(player, SIGN_EXP[passOf(player).privilege]);
  advance(player, goal => Number(goal === signIns));
  return accepted();
}

function buyLevels(player: Player, cost: number) {
  const levels = cost / DIAMONDS_PER_LEVEL;
  if (!Number.isInteger(levels) || levels < 1) return refused('购买数量有误');
  if (levelOf(player) + levels > TOP_LEVEL) return refused('不能超过最高等级');
  if (!payDiamonds(player, cost)) return refused('钻石不足');
  gain(player, levels * EXP_PER_LEVEL);
  return accepted();
}

/** Fifty levels, each with a free award and one for those who have bought a pass. */
export const battlePass: Feature = {
  start: world => onSteps(world, advance),
  pages: {
    'GET /202209/skksl/reddot': forSession(player =>
      accepted<typeof readState>({ season: SEASON, status: 1, reddot: Number(dotsOf(player).includes(1)) }),
    ),
    'GET /202209/skksl/index': forSession(player => accepted<typeof readPage>(pageFor(player))),
    'GET /202209/skksl/rev': forSession((player, { awardid, t }) =>
      t === 'onekey' ? pay(player, claimableBy(player)) : claim(player, Number(awardid)),
    ),
    'GET /202209/skksl/sign': forSession(signIn),
    'GET /202209/skksl/buylevel': forSession((player, { cost }) => buyLevels(player, Number(cost))),
  },
};
