import { dailyStateOf } from '../../../gateway/calendar';
import { vipLevel } from '../../../gateway/charges';
import { gold, grant } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { isBroke } from '../../common/kinds';
import { reliefFor } from '../rescue/relief';
import { offerVideoBonus } from '../videos';

/** By VIP level, from 0. */
const awardList = [1000, 1500, 2000, 3000, 5000, 8000, 12_000, 18_000, 25_000, 35_000, 50_000];

const signOf = dailyStateOf('luckySign', (_: Player) => ({ isTaken: false }));

/** Its part of the lobby's record. For a player without a lucky sign the same fields tell of the relief. */
export function luckySignRecord(player: Player) {
  if (isBroke(player)) {
    const { award, awardNext } = reliefFor(player);
    return { awardList, isHaveLoginAward: -1, nBAward: award, nNextAward: awardNext };
  }
  const [nBAward, nNextAward = 0] = awardList.slice(vipLevel(player));
  // A sign that waits opens by force.
  const waits = !signOf(player).isTaken && player.world.options.popups;
  return { awardList, isHaveLoginAward: waits ? 0 : 1, nBAward, nNextAward };
}

/** Answers the gold that it has paid. */
export function claimLuckySign(player: Player): number {
  if (isBroke(player) || signOf(player).isTaken) return 0;
  signOf(player).isTaken = true;
  const level = vipLevel(player);
  grant(player, [gold(awardList[level])]);
  offerVideoBonus(player);
  return awardList[level];
}
