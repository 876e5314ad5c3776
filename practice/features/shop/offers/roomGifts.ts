import { GRADED_SHOP, gradedGifts } from '#lobby/features/shop/offers/roomGift/enterRoomGiftPackConfig';
import { GOLD_PER_YUAN, gold, sell } from '../../../gateway/goods';

/** In per cent. */
const BONUS = 20;

/** The client sells one a day on each device. */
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
  });
}
