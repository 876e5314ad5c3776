import { counted, gold, type Item } from '../../../gateway/goods';
import { DOUBLE_CARD, ROSE, TEA } from '../../../gateway/props';

// All lists begin with level 1.

const DAY_GOLD = [3000, 6000, 12_000, 20_000, 28_000, 50_000, 78_000, 150_000, 278_000, 500_000];
const UPGRADE_GOLD = [
  10_000, 20_000, 50_000, 100_000, 300_000, 400_000, 600_000, 1_000_000, 1_500_000, 3_000_000,
];

/** From this level on the awards hold a second prop. */
const RICHER = 5;

export const dayAwards: Item[][] = DAY_GOLD.map((amount, i) => [
  gold(amount),
  counted(TEA, i + 1),
  ...(i + 1 >= RICHER ? [counted(ROSE, i - 2)] : []),
]);

export const upgradeAwards: Item[][] = UPGRADE_GOLD.map((amount, i) => [
  gold(amount),
  counted(ROSE, 5 * (i + 1)),
  ...(i + 1 >= RICHER ? [counted(DOUBLE_CARD, i - 3)] : []),
]);
