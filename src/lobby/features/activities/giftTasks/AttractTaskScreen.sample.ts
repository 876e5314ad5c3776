import { type Stage, sample } from '#gallery/sample';
import { lobbyAwardController } from '#lobby/base/requests/lobbyAwardController';

const gold = [{ type: 'gold', params: '20000' }];
const frame = (days: number) => [{ type: 'proptime', params: `${days},120188` }];
const tasklist = [
  { name: '完成以下任意4项任务', cycle: 0, status: -1, progress: 2, target: 4, awards: frame(1095) },
  { name: '登录游戏', cycle: 1, status: 1, progress: 1, target: 1, awards: gold },
  { name: '双扣金币场完成5局', cycle: 1, status: 0, progress: 5, target: 5, awards: gold },
  { name: '麻将金币场获胜3局', cycle: 1, status: -1, progress: 1, target: 3, awards: frame(3) },
];

async function fill({ pass }: Stage): Promise<void> {
  await pass(100);
  const info = { starttime: 1_797_000_000, endtime: 1_798_200_000, tasklist };
  lobbyAwardController.HandleMsg('respSkFetchTaskList', { flag: 0, info });
  await pass(400);
}

export default sample('attractTask', { show: fill });

export const bubble = sample('attractTask', {
  async show(stage) {
    await fill(stage);
    await stage.tap('award');
  },
});
