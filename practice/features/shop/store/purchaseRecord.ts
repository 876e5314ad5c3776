import { chargesWithin } from '../../../gateway/charges';
import type { Player } from '../../../gateway/Player';
import { firstDiamondsOf } from './diamonds';

/** What the lobby's record tells of a player's purchases. */
export function purchaseRecord(player: Player) {
  const [week, fortnight, month] = [7, 14, 30].map(days => chargesWithin(player, days));
  return {
    n7Totalfee: week.total,
    n7TotalCnt: week.count,
    n7Maxfee: week.most,
    n14Charge: fortnight.total,
    n14MaxCharge: fortnight.most,
    n30Charge: month.total,
    n30MaxCharge: month.most,
    nZSCharge: player.world.options.offersForDiamonds ? 2 : 1,
    nFiveSale: Number(firstDiamondsOf(player).isBought),
  };
}
