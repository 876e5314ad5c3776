import { reply, type Scripts } from './Script';

export const vip: Scripts = {
  7760: () => reply('respVipInfo', { lv: 0 }),
  // Who has reached a new level; the marquee gets such news by itself.
  7807: () => reply('7807_VipRunHorse', {}),
};
