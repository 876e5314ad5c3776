import { prop_cli } from '../messages/catalogue/prop_cli';
import { protobufMessages } from '../messages/declare';
import { Processid } from '../messages/Processid';

export const XYID = prop_cli.EXYID;

const message = protobufMessages(prop_cli, Processid.prop);

export class ReqPlayerPropsData extends message('ReqPlayerPropsData', XYID.kReqPlayerPropsData) {}
export class RespPlayerPropsData extends message('RespPlayerPropsData', XYID.kRespPlayerPropsData) {}
export class ReqUseProps extends message('ReqUseProps', XYID.kReqUseProps) {}
export class RespUseProps extends message('RespUseProps', XYID.kRespUseProps) {}
