import { playerplace_cli } from '../messages/catalogue/playerplace_cli';
import { protobufMessages } from '../messages/declare';
import { Processid } from '../messages/Processid';

export const XYID = playerplace_cli.EXYID;

const message = protobufMessages(playerplace_cli, Processid.playerPlace);

export class ReqPlayerPlace extends message('ReqPlayerPlace', XYID.kReqPlayerPlace) {}
export class RespPlayerPlace extends message('RespPlayerPlace', XYID.kRespPlayerPlace) {}
export class ReqPlayerCount extends message('ReqPlayerCount', XYID.kReqPlayerCount) {}
export class RespPlayerCount extends message('RespPlayerCount', XYID.kRespPlayerCount) {}
