import { expect, it } from 'vitest';
import { countOf, DOUBLE_BUFF, give, NO_LOSS_CARD, propsOf } from '../../gateway/props';
import { testWorld } from '../../gateway/world.fixture';
import { claimBonus } from './house';

it.each([
  ['the card that doubles a win', DOUBLE_BUFF, 'winDoubled', 1],
  ['the card against a loss', NO_LOSS_CARD, 'lossUndone', -1],
] as const)('pays up to 500,000 for %s', (_, card, bonus, sign) => {
  const player = testWorld().players.known('阿明', '阿明');
  give(propsOf(player), card, 3);
  const paid = [499_999, 500_000, 500_001].map(amount => claimBonus(player, sign * amount, sign > 0)[bonus]);
  expect([paid, countOf(propsOf(player), card)]).toEqual([[499_999, 500_000, 500_000], 0]);
});
