import { DressType } from '#lobby/base/props/catalogue/prop';
import { WHITE_LADY } from '#lobby/features/inventory/roles/roleConfig';
import { dailyStateOf } from '../../../gateway/calendar';
import { gold, type Item } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { currentProps } from '../../../gateway/props';

export const PURCHASE_PERCENT = 10;
export const WIN_PERCENT = 5;
const MOST_FOR_WINS = 300_000;
/** The gold that her first skill adds to. */
const GOLD_GOODS = [1477, 1478, 1479, 1480, 1481, 1482];

export const skillDayOf = dailyStateOf('roleSkills', (_: Player) => ({ hasBoughtGold: false, winBonus: 0 }));

/** That the mascot is worn, only the device knows; here it is the absence of the lady. */
export const wearsLady = (player: Player): boolean =>
  currentProps(player).worn[DressType.role] === WHITE_LADY;

/** What comes on top of gold that he would buy now. */
export function purchaseBonus(player: Player, goodsId: number, amount: number): Item[] {
  const applies = GOLD_GOODS.includes(goodsId) && wearsLady(player) && !skillDayOf(player).hasBoughtGold;
  return applies ? [gold(Math.floor((amount * PURCHASE_PERCENT) / 100))] : [];
}

export function noteGoldPurchase(player: Player, goodsId: number): void {
  if (GOLD_GOODS.includes(goodsId) && wearsLady(player)) skillDayOf(player).hasBoughtGold = true;
}

/** What the house adds to a hand's score. It is counted towards the day's limit. */
export function claimWinBonus(player: Player, score: number): number {
  if (score <= 0 || !wearsLady(player)) return 0;
  const day = skillDayOf(player);
  const bonus = Math.min(Math.floor((score * WIN_PERCENT) / 100), MOST_FOR_WINS - day.winBonus);
  day.winBonus += bonus;
  return bonus;
}
