import { ToolProtocol } from '#net/services/ToolProtocol';
import { type Answers, on } from '../../gateway/answers';
import type { Player } from '../../gateway/Player';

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

/** What a request changes, by its type. */
const changes: Record<number, ((player: Player, to: ToolProtocol.ReqPlayerHeadData) => void) | undefined> = {
  2: (player, { sex }) => Object.assign(player, { sex }),
  4: (player, { headid, url }) => Object.assign(player, { headid, headUrl: url }),
  8: (player, { nick }) => Object.assign(player, { nickname: nick }),
  16: (player, { headid, url }) => Object.assign(player, { headid, headUrl: url }),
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
    change?.(player, request);
    const shown = change ? player : (world.players.numbered(request.numid) ?? player);
    const { headid, headUrl, nickname: nick, numid, sex } = shown;
    const url = Buffer.from(headUrl);
    const head = { numid, nick, sex, headid, url, sdurl: url };
    return new RespPlayerHeadData({ askid: request.askid, flag: 0, ...head });
  }),
];
