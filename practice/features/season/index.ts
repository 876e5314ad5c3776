import { DAY } from '../../gateway/clock';
import type { Feature } from '../../gateway/Feature';
import { activityPage } from '../common/activityPage';
import { begunFor } from '../common/offerTimes';

export const season: Feature = {
  pages: {
    // The battle pass.
    'GET /202209/skksl/reddot': activityPage(() => ({ season: 3, status: 1, reddot: 1 })),
    // The treasure hunt.
    'GET /202211/sktb/info': activityPage(player => {
      const since = begunFor(player);
      return { stime: since - DAY, etime: since + 7 * DAY, red_dot: 1, token_name: '福签' };
    }),
  },
};
