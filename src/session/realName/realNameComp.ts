import { GameConfig } from '#framework/config/gameConfig';
import { onePerName } from '#framework/util/onePerName';
import { connect } from '#net/connection/Connect';
import { Processid } from '#net/messages/Processid';
import { CustomProtocol } from '#net/services/CustomProtocol';
import { ClientType } from '../login/codes';

const { ReqRealName, XYID } = CustomProtocol;

export type RealNameAnswer = (answer: CustomProtocol.RespRealName) => void;

/** Speaks with the real-name service over the lobby connection, whatever the name. */
export class RealNameComp {
  static readonly new = onePerName(RealNameComp);

  /**
   * Asks whether the player is registered, or reports that he joins or leaves a game. Answers carry no number: the
   * next one goes to everybody who waits. Reports get none, so they must not wait.
   */
  reqRealName(
    askid = 1,
    type: number = ReqRealName.ACTIVE_TYPE.TP_real,
    gameid = GameConfig.lobby_old_id,
    callback?: RealNameAnswer,
  ): void {
    if (callback) connect.once(Processid.DIVeviduVU, XYID.kRespRealName, null, callback);
    connect.send(
      new ReqRealName({
        nAskID: askid,
        nRoomID: 0,
        nGameID: gameid,
        nClientType: ClientType.mobile,
        nType: type,
      }),
    );
  }
}
