import { DAY } from '../../gateway/clock';
import type { Feature } from '../../gateway/Feature';
import type { Player } from '../../gateway/Player';
import { roomTable } from '../../gateway/rooms/roomTable';
import { reply, type Scripts } from '../../gateway/scripts';
import { stateOf } from '../../gateway/stateOf';
import { RELIEF, reliefOf } from '../activities/relief';
import { begunFor, isNewcomer } from '../common/offerTimes';

const visitsOf = stateOf('lobbyVisits', ({ world }: Player) => ({
  lastLoginTime: world.clock.now() - DAY,
  isHaveLoginAward: 0,
}));

const LUCK_AWARD = 3000;
const WEB_GAME = 99001;
/** When the players with an account registered. */
const LONG_AGO = 1719800000;

/** The record with which each lobby starts, and the day's luck award. */
const scripts: Scripts = {
  7757({ parameters, player, world }) {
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
    state.lastLoginTime = world.clock.now();
    return reply('SkLobbyStore', record);
  },
};

export const lobby: Feature = { scripts };
