import { GRADED_SHOP, gradedGifts } from '#lobby/features/shop/offers/roomGift/enterRoomGiftPackConfig';
import { dailyStateOf } from '../../../gateway/calendar';
import { GOLD_PER_YUAN, gold, sell } from '../../../gateway/goods';
import type { Player } from '../../../gateway/Player';

/** In per cent. */
const BONUS = 20;

const todayOf = dailyStateOf('roomGift', (_: Player) => ({ isBought: false }));

for (const { id, price } of gradedGifts) {
  sell({
    id,
    shops: [GRADED_SHOP],
    name: `${price}元进房礼包`,
    yuan: price,
    items: [gold(price * GOLD_PER_YUAN)],
    attach: [gold((price * GOLD_PER_YUAN * BONUS) / 100)],
    ext: { jiazeng: BONUS },
    isExchanged: true,
    refusal: player => (todayOf(player).isBought ? '已到达购买次数上限！' : undefined),
    bought(player) {
      todayOf(player).isBought = true;
    },
  });
}
