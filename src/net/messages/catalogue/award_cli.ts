// Made from protocol/award_cli.proto by protocol/generate.mjs.
import { enumeration } from '../enumeration';

export const award_cli = {
  ClientXYID: enumeration({
    kInvalid: 0,
    kReqJoin: 1,
    kRespJoin: 2,
    kHeartBeat: 3,
    kReqAwardInfo: 4,
    kRespAwardInfo: 5,
    kReqLeave: 6,
    kRespLeave: 7,
  }),
  ReqJoin: {},
  RespJoin: {},
  HeartBeat: {},
  ReqAwardInfo: {},
  RespAwardInfo: {},
  ReqLeave: {},
  RespLeave: {},
} as const;
