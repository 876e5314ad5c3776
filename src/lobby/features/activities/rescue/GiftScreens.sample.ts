import { sample } from '#gallery/sample';
import { holdBack, stock } from '../../shop/offers/offers.fixture';
import { bankruptControllerEx } from './bankruptControllerEx';
import { BankruptLayer } from './bankruptLayer';
import { BankruptLayerEx } from './bankruptLayerEx';

const offer = { gameid: 42038, roomlv: 0, mincarry: 600 };
const goods = {
  id: 1496,
  name: '转运礼包',
  parprice: 600,
  itemqty: 180_000,
  ext: { mq: { scale: 200, bpoint: 0 } },
};

export const fromShop = sample(['bankruptcyLayout', 'bankruptLayer'], {
  show({ view }) {
    view(BankruptLayer).onUpdateData(offer);
    stock(1035, goods);
  },
});

export const forRoom = sample('bankruptLayerEx', {
  before: () => holdBack(bankruptControllerEx, 'getBankerShopInfo'),
  show({ view }) {
    const dearest = { ...goods, parprice: 12_800, itemqty: 3_840_000 };
    bankruptControllerEx.getBankerShopInfo = (_game, _level, _least, answer) =>
      answer(0, { goods: dearest, type: 1, count: 1 });
    view(BankruptLayerEx).onUpdateData(offer);
  },
});

export const rules = sample('bankruptcyInfo', {});
