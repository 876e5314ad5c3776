import { im_cli } from '../messages/catalogue/im_cli';
import { i32, normalMessages, protobufMessages, text } from '../messages/declare';
import { Processid } from '../messages/Processid';

export const XYID = im_cli.ClientXYID;

export const processid = Processid.im;

const message = protobufMessages(im_cli, processid);
const handWritten = normalMessages(processid);

export class ReqJoin extends message('ReqJoin', XYID.kReqJoin) {}
export class RespJoin extends message('RespJoin', XYID.kRespJoin) {
  static readonly Flag = im_cli.RespJoin.Flag;
}
export class ReqSubscribe extends message('ReqSubscribe', XYID.kReqSubscribe) {}
export class RespSubScribe extends message('RespSubScribe', XYID.kRespSubScribe) {
  static readonly Flag = im_cli.RespSubScribe.Flag;
}
export class HeartBeat extends message('HeartBeat', XYID.kHeartBeat) {}

/** What the service tells the player unasked: news of orders, contests, tasks and his AI head, and the marquee. */
export class PublistIM extends handWritten(XYID.kPublishMsg, { msg: text, msg_ext: text, priority: i32 }) {}

export class ReqSendMsg extends message('ReqSendMsg', XYID.kReqSendMsg) {}
export class RespSendMsg extends message('RespSendMsg', XYID.kRespSendMsg) {
  static readonly Flag = im_cli.RespSendMsg.Flag;
}
export class ReqGetIMMsgList extends message('ReqGetIMMsgList', XYID.kReqGetIMMsgList) {}
export class RespGetIMMsgList extends message('RespGetIMMsgList', XYID.kRespGetIMMsgList) {
  static readonly Flag = im_cli.RespGetIMMsgList.Flag;
  static readonly Type = im_cli.RespGetIMMsgList.Type;
}

// Known to the service, not used by this client.
export class ReqFriendList extends message('ReqFriendList', XYID.kReqFriendList) {}
export class ReqFriendRecommend extends message('ReqFriendRecommend', XYID.kReqFriendRecommend) {}
export class ReqFriendApply extends message('ReqFriendApply', XYID.kReqFriendApply) {}
export class ReqGetFriendApplyList extends message('ReqGetFriendApplyList', XYID.kReqGetFriendApplyList) {}
export class ReqFriendApprove extends message('ReqFriendApprove', XYID.kReqFriendApprove) {}
