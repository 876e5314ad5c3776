import { sample } from '#gallery/sample';
import { stock } from '../offers.fixture';

const sendrich = '[{"type":7,"propid":120405,"cnt":30}]';

export default sample('chatXNLayer', {
  async show({ pass }) {
    await pass(100);
    stock(1147, { id: 2616, parprice: 1200, itemcode: 7, propid: 120404, itemqty: 30, sendrich });
  },
});
