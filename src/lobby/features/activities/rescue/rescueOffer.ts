import { DAY } from '#framework/format/times';
import { Hall } from '#framework/hall';
import { accountAge, isYoung } from '#lobby/base/data/accountTimes';
import { HallData } from '#lobby/base/data/hallData';

/** So long after his registration, whoever hasn't paid in a week is spared the first-charge offer. */
const SETTLED = 7 * DAY;
/** The highest room level of the middle branch, and the highest with a relief. */
export const MIDDLE_ROOMS = 3;

/** What a player is shown first who is short of gold in a room of this level. */
export function rescueOffer(level: number, hasFirstCharge: boolean): 'relief' | 'firstCharge' | 'gift' {
  if (level === 0 && isYoung() && HallData.getBrokenApplyCount() > 0) return 'relief';
  const isLapsed = level === 0 && accountAge() > SETTLED && !HallData.get7DayCharge().n7TotalCnt;
  return hasFirstCharge && level <= MIDDLE_ROOMS && !isLapsed ? 'firstCharge' : 'gift';
}

Hall.add('rescueOffer', rescueOffer);

declare module '#framework/hall' {
  interface HallServices {
    rescueOffer: typeof rescueOffer;
  }
}
