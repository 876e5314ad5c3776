import { GameProtocol } from '#net/game/GameProtocol';
import { HallRelayProtocol } from '#net/relay/messages/HallRelayProtocol';
import { type Answers, on } from '../answers';
import { propsOf, spend } from '../lobby/props';
import type { Table } from './Table';
import { tableGames } from './tableGames';
import { standUp } from './visits';

const { ReqPlayerConnect, ReqPlayerLeave, ReqProp, ReqSR, ReqUseProps } = GameProtocol;
const { RespPlayerConnect, RespPlayerLeave, RespPlayerPropsData, RespSR, RespUseProps, RespUserInfo } =
  GameProtocol;

const REFUSED = 1;

/** Who sits in a seat. */
function sitterIn({ seats }: Table, seat: number): GameProtocol.RespUserInfo {
  const { areaid, gold, headid, nickname, numid } = seats[seat]!;
  const ext = Buffer.from(JSON.stringify({ seat, nickname, gold, headid, sdheadurl: '' }));
  return new RespUserInfo({ areaid, numid, ext });
}

/** What every game's table screen asks. The game itself speaks through `Play`. */
export const atTable: Answers = [
  on(ReqPlayerConnect, ({ session_id }, { link, player, world }) => {
    const table = world.rooms.tableOf(player);
    if (!table || Buffer.compare(session_id, player.session)) return new RespPlayerConnect({ flag: REFUSED });
    link.codec.gameId = tableGames.get(table.room.game)?.messages;
    link.send(new RespPlayerConnect({ flag: 0 }));
    for (const [seat, sitter] of table.seats.entries()) if (sitter) link.send(sitterIn(table, seat));
    // At a private table the others have been waiting for him.
    const friends = table.players.filter(other => other !== player);
    for (const friend of friends) friend.send(sitterIn(table, table.seats.indexOf(player)));
    table.begin();
    table.play?.show(player);
  }),

  on(ReqPlayerLeave, ({ type }, { player, world }) => {
    const isForced = type === ReqPlayerLeave.TYPE.kForceLeave;
    return new RespPlayerLeave({ flag: standUp(player, world.rooms, isForced) ? 0 : REFUSED });
  }),

  on(ReqSR, () => new RespSR()),
  // The tables ask in a form of their own.
  on(HallRelayProtocol.ReqSR, () => new RespSR()),
  on(ReqProp, () => new RespPlayerPropsData()),
  on(ReqUseProps, ({ count, props_id }, { player }) => {
    return new RespUseProps({ flag: spend(propsOf(player), props_id, count) ? 0 : REFUSED });
  }),
];
