import { onePerName } from '#framework/util/onePerName';
import { connect } from '#net/connection/Connect';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { visitState } from '../visit';
import { askUntil } from './askUntil';
import { RoomEventName, RoomMessageCode, raiseRoomEvent } from './roomCodes';
import { RoomData } from './roomData';

const { ReqPlayerPlace } = PlayerPlaceProtocol;
const { EVENT_PLAYER_PLACE } = RoomEventName;

/** Asks whether the player still sits somewhere. */
export class ReqPlayerPlaceComp {
  static readonly new = onePerName(ReqPlayerPlaceComp);

  private readonly waiting = visitState((): { question?: object } => ({}));

  reqPlayerPlace(askid = 0): void {
    const question = {};
    this.waiting.question = question;
    const isOpen = () => this.waiting.question === question;
    const take = (reply: PlayerPlaceProtocol.RespPlayerPlace) => {
      if (!isOpen()) return;
      this.forget();
      this.onRespPlayerPlaceInfo(reply);
    };
    askUntil(
      () => !isOpen() || !connect.socket,
      () => connect.send(new ReqPlayerPlace({ askid, gameid: 0 }), take),
    );
  }

  /** The answer that may still come concerns nobody any more. */
  forget(): void {
    this.waiting.question = undefined;
  }

  onRespPlayerPlaceInfo({ places }: PlayerPlaceProtocol.RespPlayerPlace): void {
    const { appid: appId = 0, gameid: gameId = 0, roomid: roomId = 0 } = places[0] ?? {};
    if (!roomId || !gameId) {
      raiseRoomEvent(EVENT_PLAYER_PLACE, { code: RoomMessageCode.PLAYER_PLACE_NORMAL });
      return;
    }
    RoomData.setIsJoinRoomIng(false);
    if (RoomData.getRoomItemByAppId(appId, roomId, gameId)) {
      const data = { appId, gameId, roomId };
      raiseRoomEvent(EVENT_PLAYER_PLACE, { code: RoomMessageCode.PLAYER_PLACE_IN_ROOM, data });
    } else {
      raiseRoomEvent(EVENT_PLAYER_PLACE, { code: RoomMessageCode.PLAYER_PLACE_IN_OTHERROOM });
    }
  }
}
