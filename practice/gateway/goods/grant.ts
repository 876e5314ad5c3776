import { findProp } from '#lobby/base/props/catalogue/findProp';
import { FOR_EVER, NEVER } from '#lobby/base/props/catalogue/prop';
import { ChargeItemType } from '#lobby/base/tools/chargeItems';
import { dayStart } from '../calendar';
import { DAY } from '../clock';
import type { Player } from '../Player';
import { give, propsOf } from '../props';
import { giveCoupon } from './coupons';
import type { Item } from './items';

const { PROP_TIME, GOLD, PROP_NORMAL, COUPON, ZUANSHI } = ChargeItemType;

let noted: Item[] | undefined;

/** What a request answers, and all that it has granted. */
export function itemsGranted<Answer>(request: () => Answer): [Answer, Item[]] {
  const items: Item[] = [];
  noted = items;
  try {
    return [request(), items];
  } finally {
    noted = undefined;
  }
}

/** He hears of them already. */
export const noteTold = (): void => void noted?.splice(0);

/** The one way in which a player gets anything, bought or claimed. It tells him nothing. */
export function grant(player: Player, items: readonly Item[]): void {
  const given = items.filter(item => item.value > 0);
  noted?.push(...given);
  for (const { type, propid = 0, couponid = 0, value } of given) {
    if (type === GOLD) player.gold += value;
    else if (type === ZUANSHI) player.diamonds += value;
    else if (type === PROP_NORMAL) give(propsOf(player), propid, value);
    else if (type === PROP_TIME) extend(player, propid, value);
    else if (type === COUPON) for (let i = 0; i < value; i++) giveCoupon(player, couponid);
  }
}

/**
 * The days are added to the time that is left. What is worn lasts until midnight: the client shows whole days, and
 * three days would read as two from the first second on.
 */
function extend(player: Player, id: number, days: number): void {
  const { dresses } = propsOf(player);
  const until = Math.max(dresses[id]?.end ?? 0, player.world.clock.now()) + days * DAY;
  const end = findProp(id)?.type ? dayStart(until - 1, 1) : until;
  dresses[id] = { end: days >= FOR_EVER ? NEVER : Math.min(NEVER, end) };
}
