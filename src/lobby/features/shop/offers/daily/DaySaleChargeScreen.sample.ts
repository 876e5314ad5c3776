import { sample } from '#gallery/sample';
import { holdBack } from '../offers.fixture';
import { readDaySale } from './daySale';
import { daySaleChargeController } from './daySaleChargeController';
import { DaySaleChargeLayer } from './daySaleChargeLayer';

const pools = [0, 0.2, 0.3, 0.4, 0.5, 0.7].map((rate, id) => ({ id, rate, state: Number(id === 2) }));
const data = readDaySale({ state: 0, price: 6, unit: 10_000, pools, seconds: 390_000 });

export default sample('daySaleCharge', {
  before: () => holdBack(daySaleChargeController, 'getActInfo'),
  show: ({ view }) => view(DaySaleChargeLayer).respActInfo({ code: 0, data }),
});
