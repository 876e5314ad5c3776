import { headFrames } from '#lobby/base/props/catalogue/headFrames';
import { DressType } from '#lobby/base/props/catalogue/prop';
import { claimWinBonus, WIN_PERCENT } from '../../features/inventory/roles/skills';
import { VIP_WINNINGS, vipLevel } from '../../gateway/charges';
import { Player } from '../../gateway/Player';
import { DOUBLE_BUFF, MOST_FROM_CARD, NO_LOSS_CARD, propsOf, spend } from '../../gateway/props';
import type { Sitter } from '../../gateway/rooms/Table';
import { wornBy } from './looks';

const VIP_FRAME = 120182;
const VIP_FRAME_PERCENT = 5;

/** What the house pays a seat on top of its score. No other seat pays for it. */
export interface Bonus {
  lossUndone: number;
  winDoubled: number;
  head: number;
  vip: number;
  role: number;
  percents: Percents;
}

type Percents = Record<'head' | 'vip', number>;

export const NO_BONUS: Bonus = {
  lossUndone: 0,
  winDoubled: 0,
  head: 0,
  vip: 0,
  role: 0,
  percents: { head: 0, vip: 0 },
};

export const totalOf = ({ lossUndone, winDoubled, head, vip, role }: Bonus): number =>
  lossUndone + winDoubled + head + vip + role;

/** What his head frame and his VIP level add to a win. The VIPs' own frame counts with the level. */
function percentsOf(player: Player): Percents {
  const frame = wornBy(player, DressType.headFrame);
  const ofLevel = (VIP_WINNINGS[vipLevel(player) - 1] ?? 100) - 100;
  return {
    head: headFrames.find(({ id }) => id === frame)?.winBonus ?? 0,
    vip: ofLevel + (frame === VIP_FRAME ? VIP_FRAME_PERCENT : 0),
  };
}

/** Uses up the card that applies. */
export function claimBonus(sitter: Sitter, score: number, hasWon: boolean): Bonus {
  if (!(sitter instanceof Player)) return NO_BONUS;
  const byCard = (card: number, amount: number) =>
    amount > 0 && spend(propsOf(sitter), card, 1) ? Math.min(amount, MOST_FROM_CARD) : 0;
  const percents = score > 0 ? percentsOf(sitter) : NO_BONUS.percents;
  // A loser's bombs can bring him gold, too.
  const won = hasWon ? score : 0;
  const share = (amount: number, percent: number) => Math.floor((Math.max(0, amount) * percent) / 100);
  return {
    lossUndone: byCard(NO_LOSS_CARD, -score),
    winDoubled: byCard(DOUBLE_BUFF, won),
    head: share(won, percents.head),
    vip: share(score, percents.vip),
    role: claimWinBonus(sitter, won),
    percents,
  };
}

// The bodies of the two messages that tell of it in both games, from the bonuses by seat.

export const usedPayProps = (bonuses: readonly Bonus[]) => ({
  nUseNoPayProp: bonuses.map(({ lossUndone }) => lossUndone),
  nUseDoublePayProp: bonuses.map(({ winDoubled }) => winDoubled),
});

export const extraBonus = (bonuses: readonly Bonus[]) => ({
  nHeadBonus: bonuses.map(({ head }) => head),
  nHeadBonusRate: bonuses.map(({ percents }) => percents.head),
  nVipBonus: bonuses.map(({ vip }) => vip),
  nVipBonusRate: bonuses.map(({ percents }) => percents.vip),
  nRoleBonus: bonuses.map(({ role }) => role),
  nRoleBonusRate: bonuses.map(({ role }) => (role ? WIN_PERCENT : 0)),
});
