import { TextEncoderGBK } from '#framework/text/gbk';
import * as GameProtocol from '#net/game/gameMessages';
import type { Message } from '#net/messages/Message';
import { RoomModeType } from '#session/rooms/roomCodes';
import { type Answers, on } from '../answers';
import { Guesses, TOO_OFTEN } from '../Guesses';
import type { Player } from '../Player';
import { seatInfo } from './arriving';
import { changeSeat, changeTable, objectionToChange } from './changing';
import { objection } from './limits';
import type { Rooms } from './Rooms';
import type { Table } from './Table';
import { openWithComputers, visitOf } from './visits';

const { ReqJoinEmptyTable, ReqPlayerAct, ReqPlayerSet } = GameProtocol;
const { RespJoinEmptyTable, RespPlayerAct, RespStartGame } = GameProtocol;

const { kChange2Start, kChangeSeat, kSitdown } = ReqPlayerAct.Action;

const REFUSED = 1;
const NO_FREE_TABLE = 7;

/** Tells the player's client where he sits, and that the game may open. */
const seatedAt = (table: Table, player: Player): Message[] => [
  seatInfo(table, player),
  new RespStartGame({ can_start: true }),
];

/** The seat that the player still has, or one at a new table with computers in the others. */
export function seatAnywhere(player: Player, rooms: Rooms): Message[] | undefined {
  const table = rooms.tableOf(player) ?? openWithComputers(player);
  return table && seatedAt(table, player);
}

/** Never by table: whoever guesses at one would keep its friends out. */
const guesses = new Guesses<Player>();

/** A seat at a friend's private table, or why there is none. */
function seatAtFriends(table: Table | undefined, number: number, password: string, player: Player) {
  if (!guesses.allows(player)) return TOO_OFTEN;
  if (!table) return `桌子不存在,桌号:${number}`;
  if (player !== table.owner && !table.seats.includes(table.owner)) return '房主不存在';
  if (table.password !== password) return '桌子已设置密码,您输入的密码不对';
  guesses.forget(player);
  if (table.sit(player)) return seatedAt(table, player);
  // Computers take the free seats when the owner starts.
  return table.players.length < table.seats.length ? '对局已开始' : '桌子已坐满';
}

const textOf = (bytes?: Uint8Array) => Buffer.from(bytes ?? []).toString();

function sitDown({ pwd, table_id }: GameProtocol.ReqPlayerAct, player: Player): Message[] | string {
  const { rooms } = player.world;
  const { room, server } = visitOf(player);
  const needsSeat = room && !rooms.tableOf(player);
  if (needsSeat && room.mode === RoomModeType.RM_ROOM_BOX)
    return seatAtFriends(rooms.table(server, table_id), table_id, textOf(pwd), player);
  // Who has lost his seat over his gold is still in the room.
  const refusal = needsSeat ? objection(room, player) : undefined;
  return refusal ?? seatAnywhere(player, rooms) ?? '服务器已经人满为患';
}

/** How a player comes to his seat where the room doesn't give it to him by itself. */
export const seating: Answers = [
  on(ReqPlayerAct, (request, { player }) => {
    const { action, askid, sit_order } = request;
    const granted = new RespPlayerAct({ askid, flag: 0 });
    const refused = (text: string) =>
      new RespPlayerAct({ askid, flag: REFUSED, msg_box: { text: TextEncoderGBK(text) } });
    if (action === kSitdown) {
      const outcome = sitDown(request, player);
      return typeof outcome === 'string' ? refused(outcome) : [granted, ...outcome];
    }
    if (action === kChangeSeat) return changeSeat(player, sit_order) ? granted : refused('现在不能换座位');
    if (action !== kChange2Start) return;
    const refusal = objectionToChange(player);
    if (refusal) return refused(refusal);
    // The client must have the answer before it hears that he has left.
    player.send(granted);
    changeTable(player);
  }),

  on(ReqPlayerSet, ({ data, rule }, { player }) => {
    Object.assign(visitOf(player), { password: textOf(data?.passwd), rule: textOf(rule) });
  }),

  on(ReqJoinEmptyTable, (_, { player, world: { rooms } }) => {
    const { password, room, rule, server } = visitOf(player);
    const mayOpen = room && !objection(room, player) && !rooms.tableOf(player);
    const table = mayOpen ? rooms.open(room, server, player) : undefined;
    if (!table) return new RespJoinEmptyTable({ flag: NO_FREE_TABLE });
    Object.assign(table, { password, rule });
    return [new RespJoinEmptyTable({ flag: 0, table_id: table.number }), ...seatedAt(table, player)];
  }),
];
