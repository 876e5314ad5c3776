import { VIP_DIAMOND_BONUS, vipLevel } from '../../../gateway/charges';
import { DIAMONDS_PER_YUAN, diamonds, sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';

const PRICES = [8, 30, 68, 128, 328, 648];

export const firstDiamondsOf = stateOf('firstDiamonds', (_: Player) => ({ isBought: false }));

for (const [i, yuan] of PRICES.entries()) {
  const count = yuan * DIAMONDS_PER_YUAN;
  const attach = (player: Player) => {
    const bonus = Math.floor((count * (VIP_DIAMOND_BONUS[vipLevel(player) - 1] ?? 0)) / 100);
    return bonus ? [diamonds(bonus)] : [];
  };
  sell({ id: 1490 + i, shops: [1034], name: `${count}钻石`, yuan, items: [diamonds(count)], attach });
  // The first purchase brings twice as many.
  sell({
    id: 1500 + i,
    shops: [1040],
    name: `${2 * count}钻石`,
    yuan,
    items: [diamonds(2 * count)],
    attach,
    refusal: player => (firstDiamondsOf(player).isBought ? '首充翻倍仅限一次' : undefined),
    bought(player) {
      firstDiamondsOf(player).isBought = true;
    },
  });
}
