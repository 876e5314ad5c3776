import { sample } from '#gallery/sample';
import { mysteriousGiftLayer } from './mysteriousGiftLayer';

const withState = (state: number) =>
  sample('mysteriousGiftLayer', {
    show({ view }) {
      const now = Date.now() / 1000;
      const times = { lastbuytime: now - 900, cooldowntime: 14_400, stime: 0, etime: now + 150_000 };
      const terms = { productid: 3202, price: 6, unit: 10_000, rate: 2 };
      view(mysteriousGiftLayer).onRespActInfo({ ...terms, ...times, state, seconds: times.etime });
    },
  });

export default withState(0);
export const bought = withState(1);
