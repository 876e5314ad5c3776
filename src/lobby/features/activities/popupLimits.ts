import { lobbyPopUpController } from '#lobby/base/popups/lobbyPopUpController';
import { activityController } from './notices/activityController';
import type { AdList } from './notices/ads';

/** Popups that ads bring along say themselves how often a day they open. */
const showTimes = (ads: AdList) => (): number =>
  Number(activityController.getActivityHttpInfo(ads)[0]?.cmddata.showtimes);

lobbyPopUpController.limitDaily('popUpLayer', showTimes('popInfo'));
lobbyPopUpController.limitDaily('activityLayer', showTimes('actInfo'));
lobbyPopUpController.limitDaily('natureBackGift', () => 9999);
