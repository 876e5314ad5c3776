import type { Player } from '../../gateway/Player';
import { membersReply, type Scripts } from '../../gateway/scripts';
import { stateOf } from '../../gateway/stateOf';

/** What a player gets who has lost everything, and how often. */
export const RELIEF = { award: 3000, awardNext: 5000, totalCount: 3 };

export const reliefOf = stateOf('relief', (_: Player) => ({ curCount: 0 }));

export const relief: Scripts = {
  7763({ player }) {
    const state = reliefOf(player);
    const isGranted = state.curCount < RELIEF.totalCount;
    if (isGranted) {
      state.curCount++;
      player.gold += RELIEF.award;
    }
    return membersReply('respBankruptcyAward', {
      flag: isGranted ? 0 : 1,
      info: { lv: 0, ...RELIEF, ...state },
    });
  },
};
