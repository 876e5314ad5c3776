// Made from protocol/playerplace_cli.proto by protocol/generate.mjs.
import { enumeration } from '../enumeration';

export const playerplace_cli = {
  EXYID: enumeration({
    kPass: 0,
    kReqPlayerPlace: 1,
    kRespPlayerPlace: 2,
    kReqPlayerCount: 3,
    kRespPlayerCount: 4,
  }),
  ReqPlayerPlace: {
    askid: [1, 'int32'],
    gameid: [2, 'int32'],
  },
  PlaceData: {
    appid: [1, 'int32'],
    gameid: [2, 'int32'],
    roomid: [3, 'int32'],
    isover: [4, 'bool'],
  },
  RespPlayerPlace: {
    askid: [1, 'int32'],
    places: [2, 'PlaceData', 'repeated'],
  },
  ReqPlayerCount: {},
  RespPlayerCount: {},
  PlayerCountData: {},
} as const;
