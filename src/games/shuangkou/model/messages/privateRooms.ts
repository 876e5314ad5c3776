import { entries, gameMessage, gbkText, i32, i64, record, rows } from '#net/messages/declare';
import { GL_XYID as XYID } from './logicIds';
import { SEATS } from './parts';

export class msgBoxRoomHost extends gameMessage(XYID.GLXY_BOX_ROOM_HOST, { nAreadID: i32, nNumid: i32 }) {}
/** The scores of the `nCurRound` hands that have been played. */
export class msgBoxRecordList extends gameMessage(
  XYID.GLXY_BOX_RECORD_LIST,
  { nCurRound: i32, nMaxRound: i32 },
  { boxRecord: entries(record(rows(SEATS, { numid: i32, score: i64 })), 'nCurRound') },
  { nBoxRoomUID: i64 },
) {}

// The vote on dismissing the room.

export class msgReqDismiss extends gameMessage(XYID.GLXY_REQ_DISMISS, { flag: i32 }) {}
export class msgRespDismiss extends gameMessage(XYID.GLXY_RESP_DISMISS, { flag: i32 }) {
  static readonly ENUM = {
    FLAG: { RESP_DISMISS_VERTIFING: 0, RESP_DISMISS_IN_PROGRESS: 1, RESP_DISMISS_ALLOWED: 2 },
  } as const;
}
export class msgQueryDismiss extends gameMessage(XYID.GLXY_QUERY_DISMISS, { flag: i32, name: gbkText }) {}
export class msgVoteOnDismiss extends gameMessage(XYID.GLXY_VOTE_ON_DISMISS, { flag: i32 }) {
  static readonly ENUM = { FLAG: { REFUSE: 0, AGREE: 1 } } as const;
}
export class msgDismissResult extends gameMessage(XYID.GLXY_DISMISS_RESULT, {
  flag: i32,
  rejectPlayerName: gbkText,
}) {
  static readonly ENUM = { FLAG: { DISMISS_NORESP: 0, DISMISS_SUCCESS: 1, DISMISS_FAILED: 2 } } as const;
}
