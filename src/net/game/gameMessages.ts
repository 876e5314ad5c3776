import { game_cli } from '../messages/catalogue/game_cli';
import { protobufMessages } from '../messages/declare';
import { Processid } from '../messages/Processid';

export const XYID = game_cli.GameProcessXYId;
export { XYID as xyid };

const message = protobufMessages(game_cli, Processid.game140);

export class HeartBeat extends message('CheckAct', XYID.kCheckAct) {}

/** The carriers of the table games' own messages. */
export class ReqGameCliProtocol extends message('ClientToServerMessage', XYID.kClientToServerMessage) {}
export class RespGameCliProtocol extends message('ServerToClientMessage', XYID.kServerToClientMessage) {}

export class ReqJoinRoom extends message('ReqJoinRoom', XYID.kReqJoinRoom) {}
export class RespJoinRoom extends message('RespJoinRoom', XYID.kRespJoinRoom) {
  static readonly Flag = game_cli.RespJoinRoom.Flag;
}
export class RespPlayerInfo extends message('PlayerInfo', XYID.kPlayerInfo) {}
export class RespEnterFinishRoom extends message('EnterRoomFinish', XYID.kEnterRoomFinish) {}
export class ReqRoomInfo extends message('ReqRoomInfo', XYID.kReqRoomInfo) {}
export class RespRoomInfo extends message('RespRoomInfo', XYID.kRespRoomInfo) {}
export class ReqLeaveRoom extends message('ReqLeaveRoom', XYID.kReqLeaveRoom) {}
export class RespLeaveRoom extends message('RespLeaveRoom', XYID.kRespLeaveRoom) {
  static readonly Flag = game_cli.RespLeaveRoom.Flag;
}

export class ReqPlayerAct extends message('ReqPlayerAct', XYID.kReqPlayerAct) {
  static readonly Action = game_cli.ReqPlayerAct.Action;
}
export class RespPlayerAct extends message('RespPlayerAct', XYID.kRespPlayerAct) {}
export class ReqPlayerSet extends message('PlayerSet', XYID.kPlayerSet) {
  static readonly Data = game_cli.PlayerSet.Data;
}
export class ReqJoinEmptyTable extends message('ReqJoinEmptyTable', XYID.kReqJoinEmptyTable) {}
export class RespJoinEmptyTable extends message('RespJoinEmptyTable', XYID.kRespJoinEmptyTable) {}
export class PlayerStateInfo extends message('PlayerStateInfo', XYID.kPlayerStateInfo) {}
export class TableStateInfo extends message('TableStateInfo', XYID.kTableStateInfo) {}
export class RespStartGame extends message('StartGame', XYID.kStartGame) {}

export class ReqPlayerConnect extends message('PlayerConnect', XYID.kPlayerConnect) {}
export class RespPlayerConnect extends message('RespPlayerConnect', XYID.kRespPlayerConnect) {}
export class ReqPlayerLeave extends message('PlayerLeave', XYID.kPlayerLeave) {
  static readonly TYPE = game_cli.PlayerLeave.Type;
}
export class RespPlayerLeave extends message('RespPlayerLeave', XYID.kRespPlayerLeave) {}
/** The server has taken the player from the table; the text says why. */
export class PlayerLeaveEx_ToClient extends message('MsgBox', XYID.kPlayerLeaveEx_ToClient) {}

export class RespUserInfo extends message('RespUserInfo', XYID.kRespUserInfo) {}
export class RespCheatPlayerCount extends message('RespCheatPlayerCount', XYID.kRespCheatPlayerCount) {}
export class ChatMsg extends message('ChatMsg', XYID.kChatMsg) {
  static readonly channel = game_cli.ChatMsg.Channel;
}

export class ReqSR extends message('ReqSR', XYID.kReqSR, { mode: 1 }) {}
export class RespSR extends message('RespSR', XYID.kRespSR) {}
export class ReqProp extends message('ReqPlayerPropsData', XYID.kReqPlayerPropsData) {
  /** Callers know the field as `mode`. */
  constructor({ mode = 1 } = {}) {
    super({ first: mode });
  }
}
export class RespPlayerPropsData extends message('RespPlayerPropsData', XYID.kRespPlayerPropsData) {}
export class ReqUseProps extends message('ReqUseProps', XYID.kReqUseProps) {}
export class RespUseProps extends message('RespUseProps', XYID.kRespUseProps) {}
export class ReqClientAward extends message('ReqClientAward', XYID.kReqClientAward) {}
