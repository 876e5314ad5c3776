import { DAY } from '../../gateway/clock';
import type { Feature } from '../../gateway/Feature';
import type { Player } from '../../gateway/Player';
import { roomTable } from '../../gateway/rooms/roomTable';
import { reply, type Scripts } from '../../gateway/scripts';
import { stateOf } from '../../gateway/stateOf';
import { claimLuckySign, luckySignRecord } from '../activities/loginAwards/luckySign';
import { RELIEF, reliefOf } from '../activities/rescue/relief';
import { registeredAt } from '../common/kinds';
import { purchaseRecord } from '../shop/store/purchaseRecord';

const visitsOf = stateOf('lobbyVisits', ({ world }: Player) => ({
  lastLoginTime: world.clock.now() - DAY,
}));

const WEB_GAME = 99001;

/** The record with which each lobby starts, and the day's luck award. */
const scripts: Scripts = {
  7757({ parameters, player, world }) {
    if (parameters.cmdid === 2) return reply('SkLobbyAwardResp', { cmdid: 2, award: claimLuckySign(player) });
    const state = visitsOf(player);
    const record = {
      ...state,
      registerTime: registeredAt(player),
      gameList: [...roomTable.map(({ game }) => game), WEB_GAME],
      featureConfigInfo: { videoAd: 1, exchange: 1 },
      nFirstLogin: 1,
      nBTotalCount: RELIEF.totalCount,
      nBCurCount: reliefOf(player).curCount,
      ...luckySignRecord(player),
      ...purchaseRecord(player),
    };
    // The client compares days, so it has to learn of the visit before this one.
    state.lastLoginTime = world.clock.now();
    return reply('SkLobbyStore', record);
  },
};

export const lobby: Feature = { scripts };
