// Made from protocol/grade_rank_cli.proto by protocol/generate.mjs.
import { enumeration } from '../enumeration';

export const grade_rank_cli = {
  GradeRankProcessXYId: enumeration({
    kInvalid: 0,
    kGetHeadPos: 1,
    kHeadPosInfo: 2,
    kReqUploadInfo: 3,
    kRespUploadInfo: 4,
    kReqRankList: 5,
    kRespRankList: 6,
    kReqHeadNickList: 7,
    kRespHeadNickList: 8,
    kGetHistoryRank: 9,
    kHistoryRankInfo: 10,
  }),
  Sex: enumeration({
    kFemale: 0,
    kMale: 1,
  }),
  ReqUploadInfo: {},
  RespUploadInfo: {},
  GetHeadPos: {},
  HeadPosInfo: {},
  ReqRankList: {},
  RespRankList: {},
  ReqHeadNickList: {},
  RespHeadNickList: {},
  GetHistoryRank: {},
  HistoryRankInfo: {},
} as const;
