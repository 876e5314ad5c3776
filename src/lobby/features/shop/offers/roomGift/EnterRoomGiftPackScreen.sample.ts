import { sample } from '#gallery/sample';
import { stock } from '../offers.fixture';
import { EnterRoomGiftPack } from './enterRoomGiftPack';
import { GRADED_SHOP, gradedGifts } from './enterRoomGiftPackConfig';

export default sample('enterRoomGiftPack', {
  show({ view }) {
    view(EnterRoomGiftPack).setData({ roomLv: 2 });
    for (const { id, price } of gradedGifts)
      stock(GRADED_SHOP, { id, parprice: 100 * price, itemqty: 10_000 * price, ext: { jiazeng: 20 } });
  },
});
