import { sample } from '#gallery/sample';
import { playAwardController, readPassPage } from './playAwardController';
import { PlayAwardInGameLayer } from './playAwardInGameLayer';

const tier = (id: number, yuan: number, uses: number, level: number, bonus: number, days: number) => ({
  id,
  parprice: 100 * yuan,
  richex: { value: [0, uses, level] },
  ext: { originalprice: 400 * yuan, discount: 2.5 },
  sendrich: [
    { type: 8, cnt: bonus },
    { type: 7, cnt: days },
  ],
});

const serving = (state: object) => () => {
  const page = readPassPage({
    sale_num: 1286,
    scroll_list: [{ time: '12:40', userid: 208_316, type: 2 }],
    goods: [
      tier(1829, 6, 50, 4000, 60_000, 0),
      tier(1830, 18, 25, 20_000, 180_000, 1),
      tier(1831, 30, 20, 60_000, 320_000, 3),
    ],
    ...state,
  });
  playAwardController.getActivePageInfo = answer => void setTimeout(() => answer(0, page), 300);
  return () => void Reflect.deleteProperty(playAwardController, 'getActivePageInfo');
};

export default sample('playAwardLayer', { before: serving({}) });

export const held = sample('playAwardLayer', {
  before: serving({ buy: 2, left_num: 23, countdown: 80_000 }),
});

export const atTable = sample('playAwardInGameLayer', {
  before: serving({}),
  show: ({ view }) => view(PlayAwardInGameLayer).reqActiveInfo(4),
});

export const forDevelopers = sample('test', {});
