import { TextEncoderGBK } from '#framework/text/gbk';
import * as GameProtocol from '#net/game/gameMessages';
import { RoomModeType } from '#session/rooms/roomCodes';
import { type Answers, on } from '../answers';
import { objection } from './limits';
import { seatAnywhere } from './seating';
import { standUp, visitOf } from './visits';

const { ReqJoinRoom, ReqLeaveRoom, RespEnterFinishRoom, RespJoinRoom, RespLeaveRoom } = GameProtocol;
const { RespPlayerInfo, RespStartGame } = GameProtocol;

const Refusal = { gold: 1, noRoom: 2, seatedElsewhere: 3 } as const;

const refuse = (flag: number, text: string) =>
  new RespJoinRoom({ flag, msg_box: { text: TextEncoderGBK(text) } });

/** The way into a room and out of it. */
export const joining: Answers = [
  on(ReqJoinRoom, ({ hardware_flag, room_id }, { player, world: { rooms } }) => {
    const held = rooms.tableOf(player);
    if (held && held.server !== room_id)
      return refuse(Refusal.seatedElsewhere, '您还在其他游戏房间中，请完成游戏后再试！');
    // The level stands above the kind of client.
    const room = held?.room ?? rooms.find(room_id, hardware_flag >> 8);
    if (!room) return new RespJoinRoom({ flag: Refusal.noRoom });
    const refusal = held ? undefined : objection(room, player);
    if (refusal) return refuse(Refusal.gold, refusal);
    Object.assign(visitOf(player), { room, server: room_id });

    // A simple room seats its players by itself, and knows a table 0.
    const isSimple = room.mode === RoomModeType.RM_ROOM_SIMPLE;
    const nowhere = isSimple ? -1 : 0;
    const table_order = held?.number ?? nowhere;
    const sit_order = held?.seats.indexOf(player) ?? nowhere;
    const { areaid, numid } = player;
    const entered = [
      new RespJoinRoom({ flag: RespJoinRoom.Flag.kSuccess }),
      new RespPlayerInfo({ areaid, numid, table_order, sit_order, state: 0 }),
      new RespEnterFinishRoom(),
    ];
    if (!held && !isSimple) return entered;
    return [...entered, ...(seatAnywhere(player, rooms) ?? [new RespStartGame({ can_start: false })])];
  }),

  on(ReqLeaveRoom, (_, { player, world }) => {
    const hasLeft = standUp(player, world.rooms);
    if (hasLeft) visitOf(player).room = undefined;
    return new RespLeaveRoom({ flag: hasLeft ? 0 : RespLeaveRoom.Flag.kLeaveFail });
  }),
];
