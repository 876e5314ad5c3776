/*
 * Lists what each place on the online boards wins, keyed first by board type and then by the last
 * rank that a tier reaches.
 */
import { BoardType, type Prize } from '#lobby/features/contests/online/replies';

/** By the last rank of each. */
export type Tiers = Record<number, Prize[]>;

/**
 * Here `params` is the amount, while goods and certificates carry 1 and are told apart by name.
 */
const gold = (params: number): Prize => ({ type: 'gold', params, name: '金币' });
const goods = (name: string): Prize => ({ type: 'goods', params: 1, name });
const cert = (name: string): Prize => ({ type: 'cert', params: 1, name });

const UPPER = cert('王者证书');
const LOWER = cert('达人证书');

/**
 * On the month board ranks 31 to 50 share the key 50, so they get 40,000 gold and LOWER, while
 * rank 30 still gets UPPER.
 */
export const tiers: Record<number, Tiers> = {
  [BoardType.tiYan]: { 1: [gold(50_000)], 2: [gold(30_000)], 3: [gold(20_000)], 50: [gold(5000)] },
  [BoardType.halfMonth]: {
    1: [gold(300_000), goods('蓝牙音箱')],
    2: [gold(200_000), goods('保温茶杯')],
    3: [gold(120_000), goods('纪念扑克')],
    10: [gold(60_000)],
    30: [gold(30_000)],
    50: [gold(15_000)],
  },
  [BoardType.month]: {
    1: [gold(1_000_000), goods('冠军奖杯'), UPPER],
    2: [gold(600_000), goods('青瓷茶具'), UPPER],
    3: [gold(300_000), goods('龙井礼盒'), UPPER],
    10: [gold(150_000), goods('纪念扑克'), UPPER],
    30: [gold(80_000), UPPER],
    50: [gold(40_000), LOWER],
    100: [gold(20_000)],
  },
};
