import { type Stage, sample } from '#gallery/sample';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';
import { stock } from '#lobby/features/shop/offers/offers.fixture';
import { NatureBackTask } from './natureBackTask';
import { PACK_SHOP } from './wire';

const awards = '[{"type":"gold","params":"5000"},{"type":"prop","params":"2,120267"}]';
const task = [
  { name: '任意金币场完成3局', type: 3, status: 1, progress: 3, target: 3, awards },
  { name: '双扣金币场获胜2局', type: 3, status: 0, progress: 2, target: 2, awards },
  { name: '麻将金币场完成2局', type: 3, status: -1, progress: 1, target: 2, awards },
  { name: '金币场累计获胜10局', type: 15, status: -1, progress: 4, target: 10, awards },
];

async function fill({ pass }: Stage): Promise<void> {
  await pass(100);
  stock(PACK_SHOP, { id: 1, parprice: 600, itemqty: 180_000, ext: { duos: 200 } });
  lobbyAwardController.HandleMsg('respSkNatureBack_getTaskInfo', {
    flag: 1,
    leftTime: 590_000,
    gift: { id: 1 },
    task,
  });
}

export default sample('natureBackTask', { show: fill });

export const tasks = sample('natureBackTask', {
  async show(stage) {
    await fill(stage);
    stage.view(NatureBackTask).tab[1].isChecked = true;
  },
});
