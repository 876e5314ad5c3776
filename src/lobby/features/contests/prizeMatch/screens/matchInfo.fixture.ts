import { type MatchInfo, MatchState, type Person, readMatchInfo } from '../replies';

const NAMES = ['湖心老叶', '荷塘月色', '钱塘炸弹手', '小桥流水', '晚风'];
const FRAMES = [120184, 120186, 120185];

const ranklist = Array.from({ length: 100 }, (_, i) => ({
  rank: i + 1,
  nickname: NAMES[i % NAMES.length],
  count: 7000 - 50 * i,
  sex: i % 2,
  awards: [
    { type: 'gold', count: Math.round(300 / (i + 1)) * 10_000 },
    FRAMES[i] ? { type: 'tprop', id: FRAMES[i], count: 7 } : { type: 'ticket', count: 100 },
  ],
}));

/** A running match with a full board, for a player who has not signed up. */
export const anInfo = (person: Partial<Person> = {}, changes: object = {}): MatchInfo =>
  readMatchInfo({
    state: MatchState.running,
    today2: '06月10日',
    stime: '00:00',
    etime: '23:59',
    ranklist,
    person: { nickname: '采莲人', sex: 0, signtimes: 0, total: 3, ...person },
    bag: { state: 0, price: 6, gold: 60_000, addition: 0.05 },
    history: Array.from({ length: 7 }, (_, i) => ({ date: String(i), date2: `06月0${9 - i}日` })),
    ...changes,
  });
