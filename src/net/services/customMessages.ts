import { custom_cli } from '../messages/catalogue/custom_cli';
import { protobufMessages } from '../messages/declare';
import { Processid } from '../messages/Processid';

export const XYID = custom_cli.EXYID;

const message = protobufMessages(custom_cli, Processid.DIVeviduVU);

export class ReqRealName extends message('ReqRealName', XYID.kReqRealName) {
  static readonly ACTIVE_TYPE = custom_cli.ReqRealName.ACTIVE_TYPE;
}
export class RespRealName extends message('RespRealName', XYID.kRespRealName) {
  static readonly FLAG = custom_cli.RespRealName.FLAG;
}

export class ReqConnectMatch extends message('ReqConnectMatch', XYID.kReqConnectMatch) {}
export class RespConnectMatch extends message('RespConnectMatch', XYID.kRespConnectMatch) {
  static readonly FLAG = custom_cli.RespConnectMatch.FLAG;
}
export class ReportMatchInfo extends message('ReportMatchInfo', XYID.kReportMatchInfo) {
  static readonly FLAG = custom_cli.RespConnectMatch.FLAG;
}
