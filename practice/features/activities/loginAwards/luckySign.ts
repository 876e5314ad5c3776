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

/** Its part of the lobby's record. Where no lucky sign waits, which would open by force, the same fields tell of the relief. */
export function luckySignRecord(player: Player) {
  const waits = !isBroke(player) && !signOf(player).isTaken && player.world.options.popups;
  if (waits) {
    const [nBAward, nNextAward = 0] = awardList.slice(vipLevel(player));
    return { awardList, isHaveLoginAward: 0, nBAward, nNextAward };
  }
  const { award, awardNext } = reliefFor(player);
  return { awardList, isHaveLoginAward: isBroke(player) ? -1 : 1, nBAward: award, nNextAward: awardNext };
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
