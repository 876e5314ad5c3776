import { lobby_cli } from '../messages/catalogue/lobby_cli';
import { protobufMessages } from '../messages/declare';
import { Processid } from '../messages/Processid';

export const XYID = lobby_cli.LobbyProcessXYId;

const message = protobufMessages(lobby_cli, Processid.tool);

export class ReqAwardInfo extends message('ReqAwardInfo', XYID.kReqAwardInfo) {}
export class RespAwardInfo extends message('RespAwardInfo', XYID.kRespAwardInfo) {}

export class ReqCurrencyInfo extends message('ReqSR', XYID.kReqSR) {}
export class RespCurrencyInfo extends message('RespSR', XYID.kRespSR) {}

export class ReqFileVer extends message('ReqFileVer', XYID.kReqFileVer) {}
export class RespFileVer extends message('RespFileVer', XYID.kRespFileVer) {}
export class ReqFile extends message('ReqFile', XYID.kReqFile) {}
export class RespFile extends message('RespFile', XYID.kRespFile) {}

export class ReqPlayerCnt extends message('ReqPlayerCnt', XYID.kReqPlayerCnt) {}
export class RespPlayerCnt extends message('RespPlayerCnt', XYID.kRespPlayerCnt) {
  static readonly FLAG = lobby_cli.RespPlayerCnt.FLAG;
}

export class ReqPlayerGameData extends message('ReqPlayerGameData', XYID.kReqPlayerGameData) {}
export class RespPlayerGameData extends message('RespPlayerGameData', XYID.kRespPlayerGameData) {}
export class ReqNewPlayerGameData extends message('ReqNewPlayerGameData', XYID.kReqNewPlayerGameData) {}
export class RespNewPlayerGameData extends message('RespNewPlayerGameData', XYID.kRespNewPlayerGameData) {}

export class ReqNewPlayerPropsData extends message('ReqNewPlayerPropsData', XYID.kReqNewPlayerPropsData) {}
export class RespNewPlayerPropsData extends message('RespNewPlayerPropsData', XYID.kRespNewPlayerPropsData) {
  static readonly FLAG = lobby_cli.RespNewPlayerPropsData.FLAG;
}
export class ReqNewUseProps extends message('ReqNewUseProps', XYID.kReqNewUseProps) {}
export class RespNewUserProps extends message('RespNewUserProps', XYID.kRespNewUseProps) {
  static readonly FLAG = lobby_cli.RespNewUserProps.FLAG;
}

export class ReqPlayerHeadData extends message('ReqPlayerHeadData', XYID.kReqLobbyCustData) {}
/** 0 is a head and a sex of its own, so absent ones read -1. */
export class RespPlayerHeadData extends message('RespPlayerHeadData', XYID.kRespLobbyCustData, {
  headid: -1,
  sex: -1,
}) {}
