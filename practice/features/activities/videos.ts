import { membersReply, type Scripts } from '../../gateway/scripts';

const BONUS = 1000;

/** Gold for a rewarded video that was watched to its end. */
export const videos: Scripts = {
  7755({ player }) {
    player.gold += BONUS;
    return membersReply('respVideoAward', { award: BONUS, awardCnt: 0 });
  },
};
