import { AwardStatus, Privilege, TOP_LEVEL } from '#lobby/features/season/pass/records';
import { dailyStateOf, monthlyStateOf, monthStart } from '../../../gateway/calendar';
import type { Player } from '../../../gateway/Player';
import { isNewcomer } from '../../common/kinds';
import { begunFor } from '../../common/offerTimes';
import { type Award, allAwards, track } from './track';

export const EXP_PER_LEVEL = 1000;
export const DIAMONDS_PER_LEVEL = 40;
/** By privilege. */
export const SIGN_EXP = [300, 600, 1000];

/** In his first season a regular player finds claimed, claimable and locked awards at once. */
const HEAD_START = { level: 12, claimed: 5 };
const NO_HEAD_START = { level: 1, claimed: 0 };

/** Each month is a season. */
export const passOf = monthlyStateOf('battlePass', (player: Player) => {
  const isFirst = begunFor(player) >= monthStart(player.world.clock.now());
  const { level, claimed } = isFirst && !isNewcomer(player) ? HEAD_START : NO_HEAD_START;
  return {
    /** All that he has gathered since level 1. */
    exp: (level - 1) * EXP_PER_LEVEL,
    privilege: Privilege.none as number,
    claimed: track.slice(0, claimed).map(({ base }) => base.awardid),
  };
});

export const dayOf = dailyStateOf('battlePassDay', (_: Player) => ({ hasSigned: false }));

export const levelOf = (player: Player): number => 1 + Math.floor(passOf(player).exp / EXP_PER_LEVEL);

export function gain(player: Player, exp: number): void {
  const pass = passOf(player);
  pass.exp = Math.min(pass.exp + exp, (TOP_LEVEL - 1) * EXP_PER_LEVEL);
}

export function statusOf(player: Player, { awardid, level, isPremium }: Award): number {
  const { claimed, privilege } = passOf(player);
  if (claimed.includes(awardid)) return AwardStatus.claimed;
  const isOpen = level <= levelOf(player) && !(isPremium && privilege === Privilege.none);
  return isOpen ? AwardStatus.claimable : AwardStatus.locked;
}

export const claimableBy = (player: Player): Award[] =>
  allAwards.filter(award => statusOf(player, award) === AwardStatus.claimable);
