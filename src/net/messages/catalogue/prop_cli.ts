// Made from protocol/prop_cli.proto by protocol/generate.mjs.
import { enumeration } from '../enumeration';

export const prop_cli = {
  EXYID: enumeration({
    kPass: 0,
    kReqPlayerPropsData: 1,
    kRespPlayerPropsData: 2,
    kReqUseProps: 3,
    kRespUseProps: 4,
  }),
  ReqPlayerPropsData: {},
  RespPlayerPropsData: {},
  ReqUseProps: {},
  RespUseProps: {},
} as const;
