import { type Stage, sample } from '#gallery/sample';
import { hideWaiting } from '#lobby/base/boxes/waits';
import { answering } from '../notices/answering.fixture';
import { readPage } from './box';
import { luckyBoxController } from './luckyBoxController';

const awards = [
  ['dprop', 0, 30, 120188],
  ['prop', 0, 10, 120350],
  ['prop', 0, 10, 120347],
];
const terms = { pid: 1, price: 648, old_price: 5054, gold: 50_544_000, discount: 1.3, scale: 680 };
const box = { ...terms, countdown: 180, ext: { value: 5054, flag: 1, awards } };

const served = () =>
  answering(luckyBoxController, path =>
    path.endsWith('lottery') ? box : readPage({ stime: 1_797_000_000, etime: 1_797_600_000, state: 0 }),
  );

/** The answer can be there before the wait layer has been loaded. */
async function settle({ pass }: Stage): Promise<void> {
  await pass(500);
  hideWaiting();
  await pass(300);
}

export default sample('luckyBoxLayer', { before: served, show: settle });

export const opened = sample('luckyBoxLayer', {
  before: served,
  async show(stage) {
    await settle(stage);
    await stage.tap('开启宝盒');
  },
  wait: 2500,
});
