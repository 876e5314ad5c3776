import { sample } from '#gallery/sample';
import { stock } from '../offers.fixture';
import { DoubleGiftLayer } from './doubleGiftLayer';

export default sample('doubleGiftLayer', {
  show({ view }) {
    view(DoubleGiftLayer).onUpdateData({ gameId: 42038, propId: 1742, propCnt: 1, goldMax: 500_000 });
    stock(1055, { id: 1742, parprice: 600, itemqty: 60_000 });
  },
});
