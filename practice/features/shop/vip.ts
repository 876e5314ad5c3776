import { reply, type Scripts } from '../../gateway/scripts';

const EXPERIENCE = [10, 50, 200, 500, 1000, 2000, 5000, 10_000, 20_000, 50_000];

export const vip: Scripts = {
  // `awardState` 0: the level's award waits. `exp`: what each level takes.
  7760: () => reply('respVipInfo', { lv: 3, awardState: 0, curExp: 260, exp: EXPERIENCE }),
};
