/*
 * Asks the server for the player's seat and turns the answer into a single event on the room bus:
 * no seat, a seat in a listed room, or one in a room that the table lacks. A new question first
 * drops the one before it, through `forget`.
 */
import { onePerName } from '#framework/util/onePerName';
import { connect } from '#net/connection/Connect';
import { PlayerPlaceProtocol } from '#net/services/PlayerPlaceProtocol';
import { insist } from '../links/insist';
import { RoomEventName, RoomMessageCode, raiseRoomEvent } from './roomCodes';
import { RoomData } from './roomData';

const { ReqPlayerPlace } = PlayerPlaceProtocol;
const { EVENT_PLAYER_PLACE } = RoomEventName;

/** Asks whether the player still sits somewhere. */
export class ReqPlayerPlaceComp {
  static readonly new = onePerName(ReqPlayerPlaceComp);

  /** The answer that may still come concerns nobody any more. */
  forget = (): void => {};

  reqPlayerPlace(askid = 0): void {
    this.forget();
    this.forget = insist<[PlayerPlaceProtocol.RespPlayerPlace]>({
      ask: heard => connect.send(new ReqPlayerPlace({ askid, gameid: 0 }), heard),
      answer: reply => this.onRespPlayerPlaceInfo(reply),
    });
  }

  onRespPlayerPlaceInfo({ places }: PlayerPlaceProtocol.RespPlayerPlace): void {
    // Just the first place counts. An empty list falls back to zeros, and a zero room or game id
    // is taken as no seat.
    const { appid: appId = 0, gameid: gameId = 0, roomid: roomId = 0, isover: isOver } = places[0] ?? {};
    if (!roomId || !gameId) {
      raiseRoomEvent(EVENT_PLAYER_PLACE, { code: RoomMessageCode.PLAYER_PLACE_NORMAL });
      return;
    }
    // Without a seat this point isn't reached, and the joining mark stays as it was.
    RoomData.setIsJoinRoomIng(false);
    if (RoomData.getRoomItemByAppId(appId, roomId, gameId)) {
      const data = { appId, gameId, roomId, isOver };
      raiseRoomEvent(EVENT_PLAYER_PLACE, { code: RoomMessageCode.PLAYER_PLACE_IN_ROOM, data });
    } else {
      raiseRoomEvent(EVENT_PLAYER_PLACE, { code: RoomMessageCode.PLAYER_PLACE_IN_OTHERROOM });
    }
  }
}
