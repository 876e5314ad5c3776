import { DressType } from '#lobby/base/props/catalogue/prop';
import { claimWinBonus, WIN_PERCENT } from '../../features/roles/skills';
import { Player } from '../../gateway/Player';
import { DOUBLE_BUFF, MOST_FROM_CARD, NO_LOSS_CARD, propsOf, spend } from '../../gateway/props';
import type { Sitter } from '../../gateway/rooms/Table';
import { wornBy } from './looks';

const VIP_FRAME = 120182;
const VIP_PERCENT = 5;

/** What the house pays a seat on top of its score. No other seat pays for it. */
export interface Bonus {
  lossUndone: number;
  winDoubled: number;
  vip: number;
  role: number;
}

export const NO_BONUS: Bonus = { lossUndone: 0, winDoubled: 0, vip: 0, role: 0 };

export const totalOf = ({ lossUndone, winDoubled, vip, role }: Bonus): number =>
  lossUndone + winDoubled + vip + role;

/** Uses up the card that applies. */
export function claimBonus(sitter: Sitter, score: number): Bonus {
  if (!(sitter instanceof Player)) return NO_BONUS;
  const byCard = (card: number, amount: number) =>
    amount > 0 && spend(propsOf(sitter), card, 1) ? Math.min(amount, MOST_FROM_CARD) : 0;
  const isVip = wornBy(sitter, DressType.headFrame) === VIP_FRAME;
  return {
    lossUndone: byCard(NO_LOSS_CARD, -score),
    winDoubled: byCard(DOUBLE_BUFF, score),
    vip: isVip && score > 0 ? Math.floor((score * VIP_PERCENT) / 100) : 0,
    role: claimWinBonus(sitter, score),
  };
}

// The bodies of the two messages that tell of it in both games, from the bonuses by seat.

export const usedPayProps = (bonuses: readonly Bonus[]) => ({
  nUseNoPayProp: bonuses.map(({ lossUndone }) => lossUndone),
  nUseDoublePayProp: bonuses.map(({ winDoubled }) => winDoubled),
});

export function extraBonus(bonuses: readonly Bonus[]) {
  const none = bonuses.map(() => 0);
  return {
    nHeadBonus: none,
    nHeadBonusRate: none,
    nVipBonus: bonuses.map(({ vip }) => vip),
    nVipBonusRate: bonuses.map(({ vip }) => (vip ? VIP_PERCENT : 0)),
    nRoleBonus: bonuses.map(({ role }) => role),
    nRoleBonusRate: bonuses.map(({ role }) => (role ? WIN_PERCENT : 0)),
  };
}
