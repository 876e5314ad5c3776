import type { readReply } from '#lobby/features/shop/offers/noLoss/liabilityFreeGift';
import type { Feature } from '../../../gateway/Feature';
import { gold, sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';
import { membersReply } from '../../../gateway/scripts';
import { stateOf } from '../../../gateway/stateOf';

const GIFT = { id: 9001, price: 6, award: 45_000, awardext: 15_000 };
const LASTS = 600;

/** Its time runs from when it is first asked for. */
const giftOf = stateOf('noLossGift', ({ world }: Player) => ({ end: world.clock.now() + LASTS }));

const secondsLeft = (player: Player): number =>
  player.world.options.noLossGift ? Math.max(0, giftOf(player).end - player.world.clock.now()) : 0;

sell({
  id: GIFT.id,
  shops: [1158, 1159],
  name: '系统包赔礼包',
  yuan: GIFT.price,
  items: [gold(GIFT.award + GIFT.awardext)],
  refusal: player => (secondsLeft(player) ? undefined : '礼包已超时！'),
  bought(player) {
    giftOf(player).end = 0;
  },
});

/** For a loss in the landlord game, which these servers don't have: only a test turns it on. */
export const noLossGift: Feature = {
  scripts: {
    7847({ player }) {
      const countdown = secondsLeft(player);
      return membersReply<typeof readReply>(
        'respActInfo',
        countdown ? { flag: 1, data: { ...GIFT, countdown } } : { flag: 0 },
      );
    },
  },
};
