import type { Sent } from '#framework/format/read';
import type { readLobbyRecord } from '#lobby/base/data/lobbyRecord';
import type { readLuckySign } from '#lobby/base/requests/replies';
import { DAY } from '../../gateway/clock';
import type { Feature } from '../../gateway/Feature';
import type { Player } from '../../gateway/Player';
import { roomTable } from '../../gateway/rooms/roomTable';
import { reply, type Scripts } from '../../gateway/scripts';
import { stateOf } from '../../gateway/stateOf';
import { claimLuckySign, luckySignRecord } from '../activities/loginAwards/luckySign';
import { RELIEFS_A_DAY, reliefOf } from '../activities/rescue/relief';
import { kindOf, registeredAt } from '../common/kinds';
import { purchaseRecord } from '../shop/store/purchaseRecord';

const visitsOf = stateOf('lobbyVisits', (player: Player) => ({
  lastLoginTime: player.world.clock.now() - DAY,
  /** 0 on an account's first visit. */
  nFirstLogin: kindOf(player) === 'new' ? 0 : 1,
}));

const WEB_GAME = 99001;

/** The record with which each lobby starts, and the day's luck award. */
const scripts: Scripts = {
  7757({ parameters, player, world }) {
    if (parameters.cmdid === 2)
      return reply<typeof readLuckySign>('SkLobbyAwardResp', { cmdid: 2, award: claimLuckySign(player) });
    const state = visitsOf(player);
    const record: Sent<typeof readLobbyRecord> = {
      ...state,
      registerTime: registeredAt(player),
      gameList: [...roomTable.map(({ game }) => game), WEB_GAME],
      featureConfigInfo: { videoAd: 1, exchange: 1 },
      nBTotalCount: RELIEFS_A_DAY,
      nBCurCount: reliefOf(player).curCount,
      ...luckySignRecord(player),
      ...purchaseRecord(player),
    };
    const { lobby: link } = player.links;
    // An open lobby asks again, as at midnight.
    if (link?.beginsVisit) {
      link.beginsVisit = false;
      // The client compares days, so it has to learn of the visit before this one.
      state.lastLoginTime = world.clock.now();
      state.nFirstLogin = 1;
    }
    return reply<typeof readLobbyRecord>('SkLobbyStore', record);
  },
};

export const lobby: Feature = { scripts };
