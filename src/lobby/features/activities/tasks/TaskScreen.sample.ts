import { sample } from '#gallery/sample';
import { readAwards } from '#lobby/base/tasks/taskAwards';
import { taskData } from './taskController';

const awards = (gold: number, prop = '') =>
  readAwards(
    'gold',
    'prop',
  )([
    { type: 'gold', params: `${gold}` },
    { type: 'prop', params: prop },
  ]);

export default sample('Task', {
  before() {
    taskData.tasks = [
      { name: '任意金币场完成3局', progress: 3, target: 3, status: 0, awards: awards(3000, '2,120267') },
      {
        name: '累计赢得2万金币',
        progress: 5000,
        target: 20_000,
        status: -1,
        awards: awards(8000, '5,120265'),
      },
      { name: '商城任意购买1次', progress: 0, target: 1, status: -1, awards: awards(12_000), gameid: 0 },
      { name: '任意金币场获胜1局', progress: 1, target: 1, status: 1, awards: awards(1000) },
    ].map((task, id) => ({ id, gameid: 42108, ...task }));
  },
});
