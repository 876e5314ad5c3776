import { sample } from '#gallery/sample';
import { stock } from '../offers.fixture';

const sendrich = '[{"type":11,"propid":120267,"cnt":5}]';

export default sample('firstChargeLayer', {
  async show({ pass }) {
    await pass(100);
    stock(1038, { id: 1601, parprice: 600, itemcode: 8, itemqty: 180_000, sendrich });
  },
});
