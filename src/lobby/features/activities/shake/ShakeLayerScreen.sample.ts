import { sample } from '#gallery/sample';
import { readShakeAct } from './shakeAct';
import { shakeActController } from './shakeActController';

const prize = {
  index: 3,
  money: 1_700_000,
  more: 150,
  price: 68,
  isfirst: 1,
  ext: [{ type: 'prop', name: '翻倍卡' }],
};

const fetched = (act: object) => () => {
  shakeActController.known.actInfo = readShakeAct({ isBuy: 0, freeLeft: 2, taskNum: 1, taskMax: 3, ...act });
};

export default sample('shakeLayer', { before: fetched({}) });
export const drawn = sample('shakeLayer', { before: fetched({ prize, countdown: 300 }) });
export const bought = sample('shakeLayer', {
  before: fetched({ prize: { ...prize, ext: [{ type: 'ticket', cnt: 20 }] }, isBuy: 1, freeLeft: 0 }),
});
