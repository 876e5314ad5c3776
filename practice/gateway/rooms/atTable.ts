import * as GameProtocol from '#net/game/gameMessages';
import * as HallRelayProtocol from '#net/relay/messages/relayMessages';
import { type Answers, type Caller, on } from '../answers';
import { arrive } from './arriving';
import { standUp } from './visits';

const { ReqPlayerConnect, ReqPlayerLeave, ReqProp, ReqSR, ReqUseProps } = GameProtocol;
const { RespPlayerConnect, RespPlayerLeave, RespPlayerPropsData, RespSR, RespUseProps } = GameProtocol;

const REFUSED = 1;

function showGold(_: unknown, { player, world }: Caller) {
  world.rooms.tableOf(player)?.play?.goldChanged?.(player);
  return new RespSR();
}

/** What every game's table screen asks. The game itself speaks through `Play`. */
export const atTable: Answers = [
  on(ReqPlayerConnect, ({ session_id }, { link, player, world }) => {
    const table = world.rooms.tableOf(player);
    const isHis = world.players.withSession(session_id) === player;
    if (!table || !isHis) return new RespPlayerConnect({ flag: REFUSED });
    link.send(new RespPlayerConnect({ flag: 0 }));
    arrive(table, player);
  }),

  on(ReqPlayerLeave, ({ type }, { player, world }) => {
    const isForced = type === ReqPlayerLeave.TYPE.kForceLeave;
    return new RespPlayerLeave({ flag: standUp(player, world.rooms, isForced) ? 0 : REFUSED });
  }),

  on(ReqSR, showGold),
  // The tables ask in a form of their own.
  on(HallRelayProtocol.ReqSR, showGold),
  // Asked after each purchase, which may have brought a card that counts here.
  on(ReqProp, (_, { player, world }) => {
    world.rooms.tableOf(player)?.play?.propsChanged(player);
    return new RespPlayerPropsData();
  }),
  on(ReqUseProps, (request, { player, world }) => {
    const isUsed = world.rooms.tableOf(player)?.play?.useProp(player, request);
    return new RespUseProps({ flag: isUsed ? 0 : REFUSED });
  }),
];
