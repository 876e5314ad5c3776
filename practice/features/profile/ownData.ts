import { HEAD_EM, HeadConfig } from '#lobby/base/identity/headConfig';
import * as ToolProtocol from '#net/services/toolMessages';
import { type Answers, on } from '../../gateway/answers';
import type { Player } from '../../gateway/Player';
import { rename } from './identity';

const {
  ReqCurrencyInfo,
  ReqNewPlayerGameData,
  ReqPlayerCnt,
  ReqPlayerGameData,
  ReqPlayerHeadData,
  RespCurrencyInfo,
  RespNewPlayerGameData,
  RespPlayerCnt,
  RespPlayerGameData,
  RespPlayerHeadData,
} = ToolProtocol;

const REFUSED = 1;

/** False refuses the request. */
type Change = (player: Player, to: ToolProtocol.ReqPlayerHeadData) => boolean;

const changeSex: Change = (player, { sex }) => {
  player.sex = sex;
  return true;
};

const changeHead: Change = (player, { headid }) => {
  const isHis = headid === HEAD_EM.AI_HEAD ? !!player.portraitUrl : HeadConfig.headOrder.includes(headid);
  if (isHis) player.headid = headid;
  return isHis;
};

/** By the request's type; any other only reads. A new name costs the same here as on the web. */
const changes: Record<number, Change | undefined> = {
  2: changeSex,
  4: changeHead,
  8: (player, { nick }) => rename(player, nick).code === 0,
  16: changeHead,
};

/** Gold, records and head of the player. */
export const ownData: Answers = [
  on(ReqCurrencyInfo, ({ askid }, { player }) => new RespCurrencyInfo({ askid, purse: player.gold })),
  on(ReqPlayerCnt, ({ askid }) => new RespPlayerCnt({ askid, flag: RespPlayerCnt.FLAG.SUCCESS })),
  on(ReqPlayerGameData, ({ askid }) => new RespPlayerGameData({ askid })),
  on(ReqNewPlayerGameData, ({ askid }, { player: { gold, record } }) => {
    return new RespNewPlayerGameData({ askid, sr: gold, ...record });
  }),

  on(ReqPlayerHeadData, (request, { player, world }) => {
    const change = changes[request.type];
    const flag = change?.(player, request) === false ? REFUSED : 0;
    const shown = change ? player : (world.players.numbered(request.numid) ?? player);
    const { headid, nickname: nick, numid, portraitUrl, sex } = shown;
    const head = { numid, nick, sex, headid, sdurl: Buffer.from(world.currentUrl(portraitUrl)) };
    return new RespPlayerHeadData({ askid: request.askid, flag, ...head });
  }),
];
