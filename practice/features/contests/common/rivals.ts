import { seededRandom } from '../../../gateway/random';
import type { Standing } from './Ranking';

const KINDS = '快乐的,无敌,江南,低调的,钱塘,淡定的,追风,西湖,爱笑的,雁荡,常胜,深夜'.split(',');
const PEOPLE = '小王,老船长,阿珍,炸弹手,茶客,大姐,牌仙,书生,掌柜,小鱼儿'.split(',');
const NAMES = KINDS.flatMap(kind => PEOPLE.map(person => kind + person));

/** Far above the players' numbers. */
const FIRST_NUMBER = 9_000_001;

export interface Field {
  /** The score of a player who has only signed up. */
  start: number;
  /** The least that a won hand adds. */
  win: number;
  /** The score of the last rival. */
  last: number;
  /** Every score is a multiple of this; of `win`, unless given. */
  unit?: number;
  /** Boards with different seeds have their names in different orders, and other scores at the top. */
  seed: number;
}

/** One won hand reaches place 50, three reach place 30, and from there on it gets steep. */
function scoreAt(place: number, { start, win, last }: Field, steepness: number): number {
  if (place < 30) return start + win * (3 + (30 - place) ** 1.5 * steepness);
  if (place <= 50) return start + win * (1 + (50 - place) / 10);
  return last + ((start + win - last) * (NAMES.length - place)) / (NAMES.length - 50);
}

/** 120 made-up players with fixed scores, the best first. */
export function rivals(field: Field): Required<Standing>[] {
  const { seed, win, unit = win } = field;
  const random = seededRandom(seed);
  const names = random.shuffle(NAMES);
  const steepness = random.between(0.4, 0.6);
  return names.map((nickname, i) => ({
    numid: FIRST_NUMBER + NAMES.indexOf(nickname),
    nickname,
    score: Math.floor(scoreAt(i + 1, field, steepness) / unit) * unit,
  }));
}
