import { SRS } from '../messages/catalogue/SRS';
import { protobufMessages } from '../messages/declare';
import { Processid } from '../messages/Processid';

export const MSGID = SRS.MSGID;

const message = protobufMessages(SRS, Processid.srs);

// The way to the link's own key.
export class EncryptVer extends message('EncryptVer', MSGID.MSGID_ENCRYPTVER) {}
export class ReqKey extends message('ReqKey', MSGID.MSGID_REQKEY) {}
export class RespKey extends message('RespKey', MSGID.MSGID_RESPKEY) {}

export class HeartBeat extends message('CheckAct', MSGID.MSGID_CHECKACT) {}

// The login.
export class ReqPlayerConnect extends message('PlayerConnect', MSGID.MSGID_PLAYERCONNECT) {}
export class RespPlayerConnect extends message('PlayerData', MSGID.MSGID_PLAYERDATA) {
  static readonly FLAG = SRS.PlayerData.FLAG;
}
export class ReqPlayerPlusData extends message('ReqPlayerPlusData', MSGID.MSGID_REQPLAYERPLUSDATA) {}
export class RespPlayerPlusData extends message('RespPlayerPlusData', MSGID.MSGID_RESPPLAYERPLUSDATA) {}
export class ReportSRSErr extends message('ReportSRSErr', MSGID.MSGID_REPORTSRSERR) {}

// Known to the link server, not used by this client.
export class ReqEAuth extends message('ReqEAuth', MSGID.MSGID_REQEAUTH) {}
export class RespEAuth extends message('RespEAuth', MSGID.MSGID_RESPEAUTH) {}
export class ReqSRSLoad extends message('ReqSRSLoad', MSGID.MSGID_REQSRSLOAD) {}
export class RespSRSLoad extends message('RespSRSLoad', MSGID.MSGID_RESPSRSLOAD) {}
export class ReqProcessApp extends message('ReqProcessApp', MSGID.MSGID_REQPROCESSAPP) {}
export class RespProcessApp extends message('RespProcessApp', MSGID.MSGID_RESPPROCESSAPP) {}
export class ReqSRSAddr extends message('ReqSRSAddr', MSGID.MSGID_REQSRSADDR) {}
export class RespSRSAddr extends message('RespSRSAddr', MSGID.MSGID_RESPSRSADDR) {}
export class ReqProcessData extends message('ReqProcessData', MSGID.MSGID_REQPROCESSDATA) {}
export class RespProcessData extends message('RespProcessData', MSGID.MSGID_RESPPROCESSDATA) {}
export class TestSpeed extends message('TestSpeed', MSGID.MSGID_TESTSPEED) {}
export class UDPCheckAct extends message('UDPCheckAct', MSGID.MSGID_UDPCHECKACT) {}
export class ReqPubKey extends message('ReqPubKey', MSGID.MSGID_REQPUBKEY) {}
export class RespPubKey extends message('RespPubKey', MSGID.MSGID_RESPPUBKEY) {}
export class ReqKey2 extends message('ReqKey2', MSGID.MSGID_REQKEY2) {}
export class RespKey2 extends message('RespKey2', MSGID.MSGID_RESPKEY2) {}
export class ReqSyncData extends message('ReqSyncData', MSGID.MSGID_REQSYNCDATA) {}
export class PTPushMsg extends message('PTPushMsg', MSGID.MSGID_PTPUSHMSG) {}
