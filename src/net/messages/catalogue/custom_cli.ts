// Made from protocol/custom_cli.proto by protocol/generate.mjs.
import { enumeration } from '../enumeration';

export const custom_cli = {
  EXYID: enumeration({
    kReqRealName: 9,
    kRespRealName: 10,
    kReqConnectMatch: 11,
    kRespConnectMatch: 12,
    kReportMatchInfo: 13,
  }),
  ReqRealName: {
    nAskID: [1, 'int32'],
    nRoomID: [2, 'int32'],
    nGameID: [3, 'int32'],
    nClientType: [4, 'int32'],
    nType: [5, 'int32'],
    ACTIVE_TYPE: enumeration({
      TP_real: 0,
      TP_Join: 1,
      TP_Leave: 2,
    }),
  },
  RespRealName: {
    ucFlag: [1, 'int32'],
    FLAG: enumeration({
      SUCCESS: 0,
    }),
  },
  ReqConnectMatch: {},
  RespConnectMatch: {
    flag: [1, 'int32'],
    data: [2, 'string'],
    FLAG: enumeration({
      SUCCESS: 0,
    }),
  },
  ReportMatchInfo: {
    state: [1, 'int32'],
    rank: [2, 'int32'],
    oldrank: [3, 'int32'],
    score: [4, 'int32'],
    oldscore: [5, 'int32'],
    index: [6, 'int32'],
    total: [7, 'int32'],
    data: [8, 'string'],
  },
} as const;
