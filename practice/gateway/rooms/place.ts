import * as PlayerPlaceProtocol from '#net/services/playerPlaceMessages';
import { type Answers, on } from '../answers';

const { ReqPlayerPlace, RespPlayerPlace } = PlayerPlaceProtocol;

/** Tells where the player sits. */
export const place: Answers = [
  on(ReqPlayerPlace, ({ askid }, { player, world }) => {
    const table = world.rooms.tableOf(player);
    const seat = table && {
      appid: table.server,
      gameid: table.room.game,
      roomid: table.server,
      isover: table.play?.isOver?.(),
    };
    return new RespPlayerPlace({ askid, places: seat ? [seat] : [] });
  }),
];
