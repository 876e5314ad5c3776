import type { readFlagged } from '#lobby/base/requests/payload';
import type { readGift } from '#lobby/features/shop/offers/mystery/mysteriousGiftController';
import { DAY, HOUR } from '../../../gateway/clock';
import type { Feature } from '../../../gateway/Feature';
import { GOLD_PER_YUAN, gold, sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { reply } from '../../../gateway/scripts';
import { stateOf } from '../../../gateway/stateOf';
import { accepted, forSession } from '../../../gateway/web/forPlayer';
import { isNewcomer } from '../../common/kinds';
import { begunFor, leftOf } from '../../common/offerTimes';

const GIFT = { productid: 3202, price: 6, unit: GOLD_PER_YUAN, rate: 2, cooldowntime: 4 * HOUR };
const LASTS = 2 * DAY;

const giftOf = stateOf('mysteryGift', (_: Player) => ({ lastbuytime: 0 }));

const isOffered = (player: Player): boolean => isNewcomer(player) && leftOf(player, LASTS) > 0;
const mustWait = (player: Player): boolean =>
  player.world.clock.now() < giftOf(player).lastbuytime + GIFT.cooldowntime;

sell({
  id: GIFT.productid,
  name: '神秘礼包',
  yuan: GIFT.price,
  items: [gold(GIFT.price * GIFT.unit * GIFT.rate)],
  refusal(player) {
    if (!isOffered(player)) return '活动已结束';
    return mustWait(player) ? '本次优惠已领取，请等待下次优惠' : undefined;
  },
  bought(player) {
    giftOf(player).lastbuytime = player.world.clock.now();
  },
});

export const mysteryGift: Feature = {
  scripts: {
    7821: ({ player }) => reply<typeof readFlagged>('respIsBuy_7821', { flag: isOffered(player) ? 0 : 1 }),
  },
  pages: {
    'GET /202212/layerpacket/page': forSession(player =>
      accepted<typeof readGift>({
        ...GIFT,
        ...giftOf(player),
        state: Number(mustWait(player)),
        seconds: leftOf(player, LASTS),
        stime: begunFor(player) - DAY,
        etime: begunFor(player) + LASTS,
      }),
    ),
  },
};
