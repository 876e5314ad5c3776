import { type LevelAwards, type PassPage, SEASON, TOP_LEVEL } from '#lobby/features/season/pass/records';
import { dayStart, nextMonthStart, weekStart } from '../../../gateway/calendar';
import { DAY, HOUR } from '../../../gateway/clock';
import type { Player } from '../../../gateway/Player';
import {
  claimableBy,
  DIAMONDS_PER_LEVEL,
  dayOf,
  EXP_PER_LEVEL,
  levelOf,
  passOf,
  SIGN_EXP,
  statusOf,
} from './progress';
import { challengesOf, WEEK_LIMIT, weeklyTasksOf, weekOf } from './tasks';
import { track } from './track';

const durationText = (seconds: number): string =>
  `${Math.floor(seconds / DAY)}天${Math.floor((seconds % DAY) / HOUR)}小时`;

/** By tab. */
export const dotsOf = (player: Player): number[] =>
  [claimableBy(player).length > 0, !dayOf(player).hasSigned, false].map(Number);

function levelFor(player: Player, { base, premium }: (typeof track)[number]): LevelAwards {
  const [first, second = { propid: 0, propnum: 0 }] = premium.rewards;
  return {
    base: { awardid: base.awardid, ...base.rewards[0], status: statusOf(player, base), type: 'prop' },
    premium: {
      awardid: premium.awardid,
      propid1: first.propid,
      propnum1: first.propnum,
      propid2: second.propid,
      propnum2: second.propnum,
      status: statusOf(player, premium),
    },
  };
}

export function pageFor(player: Player): PassPage {
  const now = player.world.clock.now();
  const { exp, privilege } = passOf(player);
  return {
    season: SEASON,
    user_lv: levelOf(player),
    max_lv: TOP_LEVEL,
    buy_lv_cost: DIAMONDS_PER_LEVEL,
    privilege,
    sign_config: SIGN_EXP,
    sign_status: Number(dayOf(player).hasSigned),
    // The last level is full: whatever he does, no other follows.
    exp_culv_volume: levelOf(player) < TOP_LEVEL ? exp % EXP_PER_LEVEL : EXP_PER_LEVEL,
    per_lv_need_exp: EXP_PER_LEVEL,
    exp_cuweek_volume: weekOf(player).exp,
    exp_week_limit: WEEK_LIMIT,
    countdown: durationText(nextMonthStart(now) - now),
    countdown_week: durationText(dayStart(weekStart(now), 7) - now),
    reddot: dotsOf(player),
    awards: Object.fromEntries(track.map(level => [level.base.level, levelFor(player, level)])),
    tasks_week: weeklyTasksOf(player),
    tasks_challenge: challengesOf(player),
  };
}
