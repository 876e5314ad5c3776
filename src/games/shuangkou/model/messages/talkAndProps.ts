import { gameMessage, gbkText, i16, i32, text } from '#net/messages/declare';
import { GL_XYID as XYID } from './logicIds';

/** A quick phrase, by its number on the desktop. */
export class msgQiaoPiHua extends gameMessage(XYID.GLXY_QIAO_PI_HUA, { sSeat: i16, sIndex: i16 }) {}
/** A notice of the server. */
export class msgChatMsg extends gameMessage(XYID.GLXY_CHAT_MSG, { cMsg: gbkText }) {}

// A prop that is paid for as it is thrown.

export class msgReqUseProp extends gameMessage(XYID.GLXY_REQ_USE_PROP, { nPropID: i32, nTargetSeat: i32 }) {}
export class msgRespUseProp extends gameMessage(XYID.GLXY_RESP_USE_PROP, { nPropID: i32, nFlag: i32 }) {
  static readonly ENUM = {
    FLAG: {
      RESP_USE_PROP_SUCCESS: 0,
      RESP_USE_PROP_OUT_OF_LIMIT: 1,
      RESP_USE_PROP_OUT_OF_SR: 2,
      RESP_USE_PROP_INVALID_PROP_ID: 3,
      RESP_USE_PROP_FAILED_TO_COST: 4,
    },
  } as const;
}
export class msgPlayerUseProp extends gameMessage(XYID.GLXY_PLAYER_USE_PROP, {
  nSeat: i32,
  nTargetSeat: i32,
  nPropID: i32,
}) {}

/** A prop from the bag was thrown: `client_param=[[propsid=120267;addcharm=2;propId=120267;toSeat=2;]];`. */
export class msgPlayerUseProps extends gameMessage(XYID.GLXY_PLAYER_USE_PROPS, { seat: i32, info: text }) {}
