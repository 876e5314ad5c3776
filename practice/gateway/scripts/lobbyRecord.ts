import { DAY, now } from '../clock';
import { begunFor, isNewcomer } from '../offerTimes';
import type { Player } from '../Player';
import { roomTable } from '../rooms/roomTable';
import { stateOf } from '../stateOf';
import { RELIEF, reliefOf } from './relief';
import { reply, type Scripts } from './Script';

const visitsOf = stateOf((_: Player) => ({ lastLoginTime: now() - DAY, isHaveLoginAward: 0 }));

const LUCK_AWARD = 3000;
const WEB_GAME = 99001;
/** When the players with an account registered. */
const LONG_AGO = 1719800000;

/** The record with which each lobby starts, and the day's luck award. */
export const lobbyRecord: Scripts = {
  7757({ parameters, player }) {
    const state = visitsOf(player);
    if (parameters.cmdid === 2) {
      if (!state.isHaveLoginAward) player.gold += LUCK_AWARD;
      state.isHaveLoginAward = 1;
      return reply('SkLobbyAwardResp', { cmdid: 2, award: LUCK_AWARD });
    }
    const record = {
      ...state,
      registerTime: isNewcomer(player) ? begunFor(player) : LONG_AGO,
      gameList: [...roomTable.map(({ game }) => game), WEB_GAME],
      featureConfigInfo: { videoAd: 1, exchange: 1 },
      nFirstLogin: 1,
      nBTotalCount: RELIEF.totalCount,
      nBCurCount: reliefOf(player).curCount,
      nBAward: RELIEF.award,
      nNextAward: RELIEF.awardNext,
      nZSCharge: 1,
      nFiveSale: 0,
      awardList: [3000, 5000, 8000],
    };
    // The client compares days, so it has to learn of the visit before this one.
    state.lastLoginTime = now();
    return reply('SkLobbyStore', record);
  },
};
