import { sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { stateOf } from '../../../gateway/stateOf';
import { dayOf, timeLeft } from './programme';

/** On which day of the programme he has paid his one yuan; 0 until then. */
export const activationOf = stateOf('newPlayerActivation', (_: Player) => ({ day: 0 }));

export const isActivated = (player: Player): boolean => activationOf(player).day > 0;

// The week card and the subsidy order the same goods, and an order doesn't say for which. So it activates both.
sell({
  id: 3301,
  shops: [1033],
  name: '新人特权',
  yuan: 1,
  items: [],
  refusal(player) {
    if (isActivated(player)) return '您已激活，无需重复购买';
    return timeLeft(player) ? undefined : '活动已结束';
  },
  bought(player) {
    activationOf(player).day = dayOf(player);
  },
});
