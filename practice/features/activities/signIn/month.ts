import { counted, diamonds, gold, type Item, timed } from '../../../gateway/goods';
import { BRICK, EGG, ROSE, TEA } from '../../../gateway/props';

export interface Prize {
  /** As the client is told. */
  award: { name: string; name2?: string; type: string; count: number; id?: number };
  item: Item;
  /** What comes with it. */
  besides?: Item;
}

const inGold = (count: number): Prize => ({
  award: { name: `${count}金币`, type: 'gold', count },
  item: gold(count),
});

export const inDiamonds = (count: number, type = 'diamond'): Prize => ({
  award: { name: `${count}钻石`, type, count },
  item: diamonds(count),
});

const gift = (id: number, name: string, count: number): Prize => ({
  award: { name: `${name}×${count}`, type: 'prop', count, id },
  item: counted(id, count),
});

const dress = (id: number, name2: string, count: number): Prize => ({
  award: { name: `${name2}${count}天`, name2, type: 'prop', count, id },
  item: timed(id, count),
});

/** What it brings is drawn when it is signed. */
export const DRAW_DAY = 28;

const special: Partial<Record<number, Prize & { flag?: string }>> = {
  3: gift(TEA, '茶水', 3),
  7: { ...dress(120205, '闲情雅致', 7), flag: '唯一' },
  10: gift(ROSE, '玫瑰', 2),
  14: { ...inGold(10_000), flag: '大额' },
  17: gift(EGG, '鸡蛋', 5),
  // The shop sends everybody here for the wallpaper of that name. Not every edition has a place for one.
  21: { ...dress(120312, '活跃之星', 30), flag: '唯一', besides: timed(120313, 30) },
  25: gift(BRICK, '板砖', 3),
  [DRAW_DAY]: {
    award: { name: '最高1000钻石', name2: '钻石抽奖', type: 'sdiamond', count: 0 },
    item: diamonds(0),
    flag: '大奖',
  },
};

/** Of the so manieth signed day. `vip` is for members only. */
export function prizesOf(day: number) {
  const weeks = day / 7;
  const vip = Number.isInteger(weeks) ? [inGold(2000 * weeks), inDiamonds(2 * weeks)] : [];
  return { flag: '', vip, ...(special[day] ?? inGold(500 * (((day - 1) % 7) + 1))) };
}
