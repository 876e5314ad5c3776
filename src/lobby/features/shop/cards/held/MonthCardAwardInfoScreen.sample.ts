import { sample } from '#gallery/sample';
import { readHistory } from '../cardPage';
import { diamonds, gold } from '../cards.fixture';
import { MonthCardAwardInfo } from './monthCardAwardInfo';

const { list } = readHistory({
  list: [1, 2, 3, 4, 5, 6, 7].map(day => ({
    login: { award: day % 3 ? gold(20_000) : diamonds(25), state: Number(day <= 5) },
    task: { award: gold(30_000), state: Number(day < 4) },
  })),
});

export default sample('monthCardAwardInfo', { show: ({ view }) => view(MonthCardAwardInfo).show(list, 5) });
