import type { World } from '../../gateway/World';
import { fixedDealsOf } from './fixedDeals';
import { type FixedHand, fixedWall, scriptOf } from './rules/fixedWall.fixture';
import type { Chooser } from './rules/playHand.fixture';

/**
 * The world's next hand has this wall, and the computers make its moves. The rule stays the table's, so a hand with
 * `turnedUp` or `rule` needs a table that has it. Gives the script, for a test that plays its own seat by it.
 */
export function fixDeal(world: World, fixed: FixedHand, dealer = 0): Chooser {
  const choose = scriptOf(fixed);
  const dealership = { dealer, laoZhuang: fixed.laoZhuang ?? 1 };
  fixedDealsOf(world).push({ tiles: fixedWall(fixed), dealership, choose });
  return choose;
}
